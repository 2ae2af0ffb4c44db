using System.Diagnostics;
using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>A process can hold one world at a time, so runs that go side by side each start the bench again.</summary>
static class Worker
{
    /// <summary>Before the name of the hands that play, at the end of the arguments.</summary>
    public const string As = "as";

    const int MostAtATime = 8;

    /// <summary>Runs seeds from 1 on side by side, each with the arguments and its number, and reads their results.</summary>
    public static List<T> Gather<T>(int seeds, params string[] arguments) =>
        Gather<T>([.. Enumerable.Range(1, seeds).Select(seed => (string[])[.. arguments, $"{seed}"])]);

    /// <summary>Does these runs side by side, each with its own arguments, and reads their results.</summary>
    public static List<T> Gather<T>(IReadOnlyList<string[]> runs)
    {
        var results = new T[runs.Count];
        Parallel.For(0, runs.Count, new() { MaxDegreeOfParallelism = Math.Min(MostAtATime, Environment.ProcessorCount) },
            index => results[index] = JsonSerializer.Deserialize<T>(Run(runs[index]))!);
        return [.. results];
    }

    /// <summary>What it has printed.</summary>
    static string Run(string[] arguments)
    {
        string[] line = [typeof(Worker).Assembly.Location, .. arguments, As, Hands.ChosenName];
        using var worker = Process.Start(new ProcessStartInfo("dotnet", line) { RedirectStandardOutput = true })!;
        string output = worker.StandardOutput.ReadToEnd();
        worker.WaitForExit();
        return worker.ExitCode == 0
            ? output
            : throw new InvalidOperationException($"The run \"{string.Join(' ', arguments)}\" broke off.");
    }
}
