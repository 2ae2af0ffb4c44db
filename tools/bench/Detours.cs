using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// Newcomers who visit all menus too early and in any order, and start again on the way. Who can't go on ends the run with his
/// seed.
/// </summary>
static class Detours
{
    /// <summary>Each seed gets a process of its own, started with this.</summary>
    public const string WorkerArgument = "--stray";

    const int Matches = 3;

    public sealed record Result(int Presses, int Matches, int Restarts, SortedSet<string> Seen);

    public static void Print(int newcomers = 10)
    {
        var runs = Worker.Gather<Result>(newcomers, WorkerArgument);
        Figure.Print("newcomers who found their way", newcomers, "");
        Figure.Print("pressed in the menus", runs.Sum(run => run.Presses), "times");
        Figure.Print("started on the way", runs.Sum(run => run.Matches), "matches");
        Figure.Print("started the game again", runs.Sum(run => run.Restarts), "times");
        var seen = runs.SelectMany(run => run.Seen).Distinct().Order().ToList();
        Figure.Print("seen", seen.Count, $"screens ({string.Join(", ", seen)})");
    }

    /// <summary>Plays one seed and writes its result.</summary>
    public static void Work(int seed)
    {
        using var folder = new TemporaryFolder();
        var newcomer = new CuriousNewcomer(seed, () =>
        {
            HeadlessMatch.NewWorld(seed, folder.Path);
            FrontEndScripts.Start(HeadlessMatch.StepUntil, newcomer: true,
                prepare: () => FranchiseTeamManager.Instance!.DisableTutorials = false);
            StoreScripts.FillPurse();
        });
        newcomer.Play(Matches);
        var result = new Result(newcomer.Presses, newcomer.Matches, newcomer.Restarts, newcomer.Seen);
        Console.WriteLine(JsonSerializer.Serialize(result));
    }
}
