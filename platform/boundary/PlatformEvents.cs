using System.Collections.Concurrent;

namespace Blueline.Platform;

/// <summary>
/// Calls the game back, which hears of it in its next pump. The generator adds a method for each event of
/// boundary/events.api; an event that the game has not asked for is dropped.
/// </summary>
public sealed unsafe partial class PlatformEvents(LocalPlatform platform)
{
    /// <summary>What follows the callback's ID: nothing (V), or bools, ints, longs and pointers.</summary>
    enum Shape { V, B, I, P, II, IP, LL, PB, PI, PL, PP, IPI, PLL, PPP, PII, PIII }

    readonly ConcurrentDictionary<int, int> callbackIDs = [];
    nint[] entryPoints = [];

    [Export("setupDelegates")]
    internal void Connect(nint v, nint b, nint i, nint p, nint ii, nint ip, nint ll, nint pb,
        nint pi, nint pl, nint pp, nint ipi, nint pll, nint ppp, nint pii, nint piii) =>
        entryPoints = [v, b, i, p, ii, ip, ll, pb, pi, pl, pp, ipi, pll, ppp, pii, piii];

    [Export("eventManager_registerEvent")]
    internal void Register(int eventID, int callbackID) => callbackIDs[eventID] = callbackID;

    internal Action<bool> TruthCallback(int id) =>
        truth => ((delegate* unmanaged<int, int, void>)EntryPoint(Shape.B))(id, truth ? 1 : 0);

    internal Action<object?> ObjectCallback(int id) =>
        thing => ((delegate* unmanaged<int, nint, void>)EntryPoint(Shape.P))(id, platform.Handles.Lend(thing));

    nint EntryPoint(Shape shape) => entryPoints[(int)shape];
}
