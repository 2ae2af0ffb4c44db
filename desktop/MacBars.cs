using System.Runtime.InteropServices;

namespace Blueline.Desktop;

/// <summary>The Dock and the menu bar of macOS. Both lie over a window that fills the screen, until the program hides them.</summary>
static class MacBars
{
    const string ObjectiveC = "/usr/lib/libobjc.dylib";
    const nint HideDock = 2, HideMenuBar = 8;

    public static void Show(bool shown)
    {
        nint application = Get(Class("NSApplication"), Selector("sharedApplication"));
        Set(application, Selector("setPresentationOptions:"), shown ? 0 : HideDock | HideMenuBar);
    }

    [DllImport(ObjectiveC, EntryPoint = "objc_getClass")]
    static extern nint Class(string name);

    [DllImport(ObjectiveC, EntryPoint = "sel_registerName")]
    static extern nint Selector(string name);

    [DllImport(ObjectiveC, EntryPoint = "objc_msgSend")]
    static extern nint Get(nint target, nint selector);

    [DllImport(ObjectiveC, EntryPoint = "objc_msgSend")]
    static extern void Set(nint target, nint selector, nint value);
}
