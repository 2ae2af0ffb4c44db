namespace Blueline.Platform;

/// <summary>The levers by which tests and tools bring about what a real day would. The game never touches them.</summary>
public sealed class Steering(Machine machine)
{
    internal readonly record struct Mishap(bool Fails, double DelaySeconds);

    readonly Dictionary<Steered, Mishap> planned = [];

    /// <summary>Nothing that would need a server gets through. Records and wallets go on working.</summary>
    public bool Offline { get; set; }

    /// <summary>Forwards, this holds over a restart. Backwards it is the computer's clock being set back.</summary>
    public void MoveClock(TimeSpan by) => machine.Clock.Move(by);

    /// <summary>For the rest of this run only <see cref="MoveClock"/> lets time pass.</summary>
    public void StopClock() => machine.Clock.Stop();

    public void FailNext(Steered operation) => planned[operation] = Take(operation) with { Fails = true };

    /// <summary>An answer comes after so many seconds of play; a write holds up its caller, as a slow disk does.</summary>
    public void DelayNext(Steered operation, double seconds) =>
        planned[operation] = Take(operation) with { DelaySeconds = seconds };

    internal Mishap Take(Steered operation) => planned.Remove(operation, out var mishap) ? mishap : default;
}
