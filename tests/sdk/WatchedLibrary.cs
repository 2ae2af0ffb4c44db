using System.Runtime.InteropServices;
using Blueline.Platform;
using Nimbar.Native;

namespace Blueline.Tests;

/// <summary>For one test, the platform with a function taken away or replaced.</summary>
sealed class WatchedLibrary : IDisposable
{
    public delegate void Plain();
    public delegate void WithFloat(float value);

    public readonly List<string> LookUps = [];
    public readonly Dictionary<string, Delegate> Replaced = [];
    public string? Lacks;

    public WatchedLibrary() => PluginLibrary.Current = new(Find);

    public void Dispose() => Composition.LoadLibrary();

    nint Find(string name)
    {
        LookUps.Add(name);
        if (name == Lacks) return 0;
        return Replaced.TryGetValue(name, out var standIn) ? Marshal.GetFunctionPointerForDelegate(standIn) : Exports.Find(name);
    }
}
