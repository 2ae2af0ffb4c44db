using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Blueline.Platform;

/// <summary>The game's icon beside the clock of Windows, which shows what a program without a package has to tell.</summary>
static class TrayIcon
{
    const uint Add = 0, Change = 1, Delete = 2, AskForIcon = 0x7F;
    const uint HasIcon = 2, HasTip = 4, HasInfo = 16;

    static Data? shown;

    public static void Show(string title, string body)
    {
        Remove();
        using var game = Process.GetCurrentProcess();
        nint window = game.MainWindowHandle;
        if (window == 0) return;
        nint icon = SendMessage(window, AskForIcon, 1, 0);
        var data = new Data
        {
            Size = (uint)Marshal.SizeOf<Data>(), Window = window, Flags = HasIcon | HasTip, Icon = icon, Tip = title,
            Info = body, InfoTitle = title,
        };
        if (!Notify(Add, data)) return;
        shown = data;
        _ = Notify(Change, data with { Flags = HasInfo });
    }

    public static void Remove()
    {
        if (shown is { } data) _ = Notify(Delete, data);
        shown = null;
    }

    [DllImport("shell32", EntryPoint = "Shell_NotifyIconW", CharSet = CharSet.Unicode)]
    static extern bool Notify(uint step, in Data data);

    [DllImport("user32", EntryPoint = "SendMessageW")]
    static extern nint SendMessage(nint window, uint message, nint first, nint second);

    /// <summary>NOTIFYICONDATAW as it was before Vista. Longer texts are cut.</summary>
    [StructLayout(LayoutKind.Sequential, CharSet = CharSet.Unicode)]
    struct Data
    {
        public uint Size;
        public nint Window;
        public uint Id, Flags, Message;
        public nint Icon;
        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 128)] public string Tip;
        public uint State, StateMask;
        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 256)] public string Info;
        public uint Version;
        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 64)] public string InfoTitle;
        public uint InfoFlags;
    }
}
