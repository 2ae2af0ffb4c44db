using System.Globalization;
using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>
/// The window library lists pads by their exact firmware, and any other stays silent. Linux itself tells which button is which.
/// </summary>
static class PadLayouts
{
    const string Devices = "/sys/class/input";

    /// <summary>Linux's numbers for a pad's buttons and axes.</summary>
    const int FirstButton = 0x100, South = 0x130, East = 0x131, North = 0x133, West = 0x134, LeftBumper = 0x136, RightBumper = 0x137,
        Select = 0x13a, Start = 0x13b, Pen = 0x14b, Up = 0x220, Down = 0x221, Left = 0x222, Right = 0x223,
        AxisZ = 2, AxisRightX = 3, Cross = 0x10;

    /// <summary>The buttons of these makers' pads are numbered by their places, and all others' by the letters on them.</summary>
    static readonly string[] NumberedByPlace = ["054c", "057e"];

    /// <summary>Call it when a pad has come that the library doesn't know.</summary>
    public static void Teach(string name)
    {
        if (!OperatingSystem.IsLinux() || !Directory.Exists(Devices)) return;
        try
        {
            foreach (string device in Directory.GetFileSystemEntries(Devices, "event*"))
                if (Read(device, "name") == name.Trim() && LayoutOf(device) is { } layout) Raylib.SetGamepadMappings(layout);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or FormatException)
        {
            Log.Info($"\"{name}\" stays unknown: {fault.Message}");
        }
    }

    static string Read(string device, string file) => File.ReadAllText($"{device}/device/{file}").Trim();

    static string? LayoutOf(string device)
    {
        ulong[] buttons = Bits(Read(device, "capabilities/key")), axes = Bits(Read(device, "capabilities/abs"));

        // One without a second stick may be known, and rests as if it weren't.
        if (!Has(buttons, South) || !Has(axes, AxisZ) && !Has(axes, AxisRightX)) return null;

        // The buttons beside a drawing tablet are numbered as a pad's, and what would be its stick rests in a corner.
        if (Has(buttons, Pen)) return null;

        string vendor = Read(device, "id/vendor");
        var (left, top) = NumberedByPlace.Contains(vendor) ? (West, North) : (North, West);
        string layout = Has(axes, Cross) ? "dpup:h0.1,dpright:h0.2,dpdown:h0.4,dpleft:h0.8," : "";
        foreach (var (part, button) in (ReadOnlySpan<(string, int)>)
            [("a", South), ("b", East), ("x", left), ("y", top), ("leftshoulder", LeftBumper), ("rightshoulder", RightBumper),
            ("back", Select), ("start", Start), ("dpup", Up), ("dpdown", Down), ("dpleft", Left), ("dpright", Right)])
        {
            if (!Has(buttons, button)) continue;
            int index = Enumerable.Range(FirstButton, button - FirstButton).Count(before => Has(buttons, before));
            layout += $"{part}:b{index},";
        }

        string[] id = [Read(device, "id/bustype"), vendor, Read(device, "id/product"), Read(device, "id/version")];
        return $"{string.Concat(id.Select(number => $"{number[2..]}{number[..2]}0000"))},Pad,{layout}leftx:a0,lefty:a1,platform:Linux,";
    }

    /// <summary>Linux writes the highest word first.</summary>
    static ulong[] Bits(string words) =>
        [.. words.Split(' ').Reverse().Select(word => ulong.Parse(word, NumberStyles.HexNumber, CultureInfo.InvariantCulture))];

    static bool Has(ulong[] bits, int number) => number / 64 < bits.Length && (bits[number / 64] >> number % 64 & 1) != 0;
}
