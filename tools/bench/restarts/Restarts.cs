using System.Diagnostics;
using System.Text.Json;
using Blueline.Platform;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// Random input through the whole game, which is killed again and again and goes on with what it finds saved. A fault ends the
/// run, names the life that repeats it, and leaves the data folder as that life found it.
/// </summary>
static class Restarts
{
    /// <summary>A hundred lives are about two hours.</summary>
    const int LongestLifeSeconds = 144;
    const int LongestDelayMilliseconds = 20;

    readonly record struct Kill(int Second, int DelayMilliseconds);

    public static void Print(int kills = 100)
    {
        var random = new Random(1);
        var folders = Directory.CreateTempSubdirectory("blueline-restarts");
        string folder = folders.CreateSubdirectory("0").FullName;
        // It begins at noon: after midnight, the next life would find the objectives of another day.
        using (var machine = new Machine(folder, Console.Error.WriteLine))
            machine.Steering.MoveClock(TimeSpan.FromDays(1.5) - DateTime.UtcNow.TimeOfDay);
        List<Dictionary<string, string>> stored = [];
        int seconds = 0, matches = 0, players = 0;
        for (int life = 1; life <= kills; life++)
        {
            string next = Copy(folder, Path.Combine(folders.FullName, $"{life}"));
            Kill kill = new(random.Next(LongestLifeSeconds), random.Next(LongestDelayMilliseconds));
            if (Live(next, life, kill, stored) is not { } end)
                throw new InvalidOperationException($"To repeat the fault: bench {Wandering.Argument} {folder} {life}");
            seconds += end.Second;
            matches += end.Matches;
            players += end.ChangesOfPlayer;
            Directory.Delete(folder, recursive: true);
            folder = next;
        }
        folders.Delete(recursive: true);
        Figure.Print("killed and started again", kills, "times");
        Figure.Print("random input without a fault", seconds / 60.0, "minutes");
        Figure.Print("started on the way", matches, "matches");
        Figure.Print("another player signed in", players, "times");
    }

    static string Copy(string folder, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        return to;
    }

    /// <summary>From a start to the kill. None if the game broke off, or didn't find what was stored last.</summary>
    /// <param name="stored">What the last two writes of the life before stored; the last may not have reached the disk.</param>
    static Wandering.Report? Live(string folder, int seed, Kill kill, List<Dictionary<string, string>> stored)
    {
        string[] arguments = [typeof(Restarts).Assembly.Location, Wandering.Argument, folder, $"{seed}"];
        using var game = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        Wandering.Report? last = null;
        bool isKilled = false;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            var report = JsonSerializer.Deserialize<Wandering.Report>(line)!;
            if (last is null && !IsAsStored(report.Holdings!, stored))
            {
                game.Kill();
                return null;
            }
            last = report;
            if (report.Holdings is not null) stored.Add(report.Holdings);
            if (stored.Count > 2) stored.RemoveAt(0);
            if (isKilled || report.Second < kill.Second) continue;
            Thread.Sleep(kill.DelayMilliseconds);
            game.Kill();
            isKilled = true;
        }
        game.WaitForExit();
        return isKilled ? last : null;
    }

    static bool IsAsStored(Dictionary<string, string> found, List<Dictionary<string, string>> stored)
    {
        if (stored.Count == 0 || stored.Exists(state => Holdings.Differences(state, found).Count == 0)) return true;
        Console.Error.WriteLine($"Stored and found again: {string.Join("; ", Holdings.Differences(stored[^1], found))}");
        return false;
    }
}
