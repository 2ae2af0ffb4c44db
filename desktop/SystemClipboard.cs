using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>The clipboard that all programs of this computer share.</summary>
sealed class SystemClipboard : Clipboard
{
    public override string Text
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
