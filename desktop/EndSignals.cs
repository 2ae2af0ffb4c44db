using System.Runtime.InteropServices;

namespace Blueline.Desktop;

/// <summary>
/// Ctrl-C, a closed terminal, and the system when it shuts down: they close the game as its window does, and don't kill it.
/// Windows kills it when it shuts down, which saved games bear.
/// </summary>
sealed class EndSignals : IDisposable
{
    static readonly PosixSignal[] signals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];

    readonly PosixSignalRegistration[] registrations;
    readonly ManualResetEventSlim ended = new();
    volatile bool haveCome;

    public EndSignals() =>
        registrations = [.. signals.Select(signal => PosixSignalRegistration.Create(signal, Hear))];

    public bool HaveCome => haveCome;

    public void Dispose()
    {
        ended.Set();
        foreach (var registration in registrations) registration.Dispose();
    }

    // A second Ctrl-C kills, in case the game hangs. The others come in pairs by themselves, from the shell and from the system.
    void Hear(PosixSignalContext signal)
    {
        signal.Cancel = !haveCome || signal.Signal != PosixSignal.SIGINT;
        haveCome = true;

        // But for Ctrl-C, Windows ends the program as soon as this returns.
        if (OperatingSystem.IsWindows() && signal.Signal != PosixSignal.SIGINT) ended.Wait();
    }
}
