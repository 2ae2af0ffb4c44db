namespace Blueline.Bench;

/// <summary>How soon and how far he comes who starts from somewhere.</summary>
/// <param name="Metres">Along the wish, at each of <see cref="StartTrials.Moments"/>.</param>
/// <param name="Expected">What open ice gives to the same hands, less what boards, nets and bodies take from it.</param>
sealed record Start(string Place, string Way, Device Device, bool WithPuck, int MovesAfter, float[] Metres,
    int ExpectedAfter, float[] Expected, bool LostPuck)
{
    const float WorthCounting = 0.5f;

    /// <summary>Of what he may expect, at the worst moment; none where there is nowhere to go.</summary>
    public float? LeastShare => Shares.Min();
    public float? MostShare => Shares.Max();

    IEnumerable<float?> Shares =>
        Metres.Zip(Expected).Where(one => one.Second > WorthCounting).Select(one => (float?)(one.First / one.Second));
}

/// <summary>
/// Whether a steered skater gets away from everywhere: open ice, boards, nets, and somebody who stands in his way.
/// </summary>
static class Starts
{
    const int WorstRows = 20, FastestRows = 5;
    const float TooLittle = 0.5f, TooMuch = 1.75f;

    public static void Print()
    {
        var starts = HandsReport.Gather<Start>(HandsReport.Places);
        var possible = starts.FindAll(start => start.LeastShare is not null);
        foreach (var place in possible.GroupBy(start => start.Place))
            Figure.Print(place.Key, place.Count(start => start.LeastShare < TooLittle),
                $"of {place.Count()} starts get less than half of what open ice gives, "
                + $"{place.Count(start => start.MostShare > TooMuch)} much more");
        Figure.Print("loses the puck",
            starts.Count(start => start.LostPuck), $"of {starts.Count(start => start.WithPuck)} times");
        foreach (var start in possible.OrderBy(start => start.LeastShare).Take(WorstRows)) Console.WriteLine(Describe(start));
        foreach (var start in possible.OrderByDescending(start => start.MostShare).Take(FastestRows))
            Console.WriteLine(Describe(start));
    }

    public static IEnumerable<Start> Try(int worker)
    {
        var trials = new StartTrials();
        return HandsReport.ShareOf(worker, StartPlace.All).SelectMany(trials.From);
    }

    static string Describe(Start start) =>
        $"  {start.Place}, {start.Way}, {start.Device}, {(start.WithPuck ? "with" : "without")} puck: "
        + $"moves after {start.MovesAfter} frames, not {start.ExpectedAfter}; {List(start.Metres)} m, not {List(start.Expected)}"
        + (start.LostPuck ? "; loses the puck" : "");

    static string List(float[] metres) => string.Join(", ", metres.Select(one => $"{one:0.0}"));
}
