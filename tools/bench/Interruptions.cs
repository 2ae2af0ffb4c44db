using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>Matches that are paused, skipped and quit at random. A stall or a logged error ends the run with its seed.</summary>
static class Interruptions
{
    const int MatchesInARow = 4;

    public static void Print(int matches)
    {
        List<Meddler> runs = [];
        for (int seed = 1; (seed - 1) * MatchesInARow < matches; seed++)
        {
            HeadlessMatch.NewWorld(seed).Scenes.Load(MatchContent.BareFrontScene);
            runs.Add(new(seed));
            for (int i = 0; i < MatchesInARow; i++) runs[^1].PlayMatch();
        }

        Figure.Print("played without a stall", runs.Count * MatchesInARow, "matches");
        PrintByState("paused", runs.SelectMany(run => run.Pauses));
        PrintByState("skip pressed", runs.SelectMany(run => run.Skips));
        PrintByState("quit", runs.SelectMany(run => run.Quits));
    }

    static void PrintByState(string what, IEnumerable<string> states)
    {
        foreach (var (state, times) in states.CountBy(state => state).OrderBy(entry => entry.Key))
            Figure.Print($"{what} in {state}", times, "times");
    }
}
