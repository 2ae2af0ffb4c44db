using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// Matches of all kinds that are played by random input, paused, skipped and quit. A stall, a disorder or a logged error ends
/// the run with its seed.
/// </summary>
static class Interruptions
{
    /// <summary>Each seed gets a process of its own, started with this.</summary>
    public const string WorkerArgument = "--interrupt";

    const int MatchesOfAnyTeams = 4;

    /// <param name="Kinds">Of every match that was played.</param>
    public sealed record Result(List<string> Kinds, List<string> Pauses, List<string> Skips, List<string> Quits);

    static int MatchesASeed => MatchesOfAnyTeams + MatchStarts.FromMenus.Length;

    public static void Print(int matches = 100)
    {
        var runs = Worker.Gather<Result>((matches + MatchesASeed - 1) / MatchesASeed, WorkerArgument);
        PrintCounts("played without a fault:", "matches", runs.SelectMany(run => run.Kinds));
        PrintCounts("paused in", "times", runs.SelectMany(run => run.Pauses));
        PrintCounts("skip pressed in", "times", runs.SelectMany(run => run.Skips));
        PrintCounts("quit in", "times", runs.SelectMany(run => run.Quits));
    }

    /// <summary>Plays one seed and writes its result.</summary>
    public static void Work(int seed)
    {
        var meddler = new Meddler(seed);
        List<string> kinds = [];
        HeadlessMatch.NewWorld(seed).Scenes.Load(MatchContent.BareLoaderScene);
        for (int match = 0; match < MatchesOfAnyTeams; match++)
        {
            meddler.PlayMatch();
            kinds.Add("exhibition");
        }

        HeadlessMatch.NewWorld(seed);
        FrontEndScripts.Start(HeadlessMatch.StepUntil);
        foreach (var (kind, ask) in MatchStarts.FromMenus)
        {
            kinds.Add(kind);
            meddler.PlayFromMenus(ask);
        }
        Console.WriteLine(JsonSerializer.Serialize(new Result(kinds, meddler.Pauses, meddler.Skips, meddler.Quits)));
    }

    static void PrintCounts(string what, string unit, IEnumerable<string> things)
    {
        var counts = things.CountBy(thing => thing).OrderBy(entry => entry.Key).ToList();
        Figure.Print($"{what} all", counts.Sum(entry => entry.Value), unit);
        foreach (var (thing, times) in counts) Figure.Print($"{what} {thing}", times, unit);
    }
}
