using System.Diagnostics;

namespace Blueline.Bench;

/// <summary>A process can hold one world at a time, so runs that go side by side each start the bench again.</summary>
static class Worker
{
    /// <summary>What it has printed.</summary>
    public static string Run(params string[] arguments)
    {
        string[] line = [typeof(Worker).Assembly.Location, .. arguments];
        using var worker = Process.Start(new ProcessStartInfo("dotnet", line) { RedirectStandardOutput = true })!;
        string output = worker.StandardOutput.ReadToEnd();
        worker.WaitForExit();
        return worker.ExitCode == 0
            ? output
            : throw new InvalidOperationException($"The run \"{string.Join(' ', arguments)}\" broke off.");
    }
}
