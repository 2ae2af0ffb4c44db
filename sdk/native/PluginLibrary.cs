using System.Runtime.InteropServices;

namespace Nimbar.Native;

/// <summary>The library behind the SDK. Its functions are looked up by name when first called, and kept once found.</summary>
public sealed class PluginLibrary(Func<string, nint> findExport)
{
    public const string Name = "NimbarUnity";

    readonly nint[] slots = new nint[Slots.Count];

    /// <summary>A loaded library belongs to the process, not to a world.</summary>
    public static PluginLibrary Current { get; set; } = new(static _ => 0);

    /// <summary>Takes the library of that name beside the program if there is one, else the given functions.</summary>
    public static void Load(Func<string, nint> otherwise)
    {
        string file = OperatingSystem.IsWindows() ? $"{Name}.dll"
            : OperatingSystem.IsMacOS() ? $"lib{Name}.dylib"
            : $"lib{Name}.so";
        Current = NativeLibrary.TryLoad(Path.Combine(AppContext.BaseDirectory, file), out nint library)
            ? new(name => NativeLibrary.TryGetExport(library, name, out nint address) ? address : 0)
            : new(otherwise);
    }

    internal nint AddressOf(int slot, string name) => slots[slot] != 0 ? slots[slot] : Bind(slot, name);

    nint Bind(int slot, string name)
    {
        slots[slot] = findExport(name);
        if (slots[slot] == 0) throw new NotSupportedException($"Unable to find method for p/invoke: '{name}'");
        return slots[slot];
    }
}
