using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>Twenty minutes of random input in the menus for each seed. A fault ends the run with its seed.</summary>
static class MenuMeddling
{
    const int Minutes = 20;

    public static void Print(int seeds = 1)
    {
        for (int seed = 1; seed <= seeds; seed++)
        {
            HeadlessMatch.NewWorld(seed);
            FrontEndScripts.Start(HeadlessMatch.StepUntil);
            var meddler = new MenuMeddler(seed);
            meddler.Meddle(Minutes * 60);
            Figure.Print($"seed {seed}, random input without a fault", Minutes, "minutes");
            Figure.Print($"seed {seed}, started on the way", meddler.Matches, "matches");
            Figure.Print($"seed {seed}, seen", meddler.Seen.Count, $"screens ({string.Join(", ", meddler.Seen)})");
        }
    }
}
