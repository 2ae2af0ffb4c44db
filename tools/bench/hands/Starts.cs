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
    const int WorstRows = 16;
    const float TooLittle = 0.5f, TooMuch = 1.75f;

    public static void Print()
    {
        var starts = HandsReport.Gather<Start>(HandsReport.Part.Places);
        foreach (var place in StartPlace.All) Print(place, starts.FindAll(start => start.Place == place.Name));
        PrintWorst("the slowest", starts.Where(start => start.LeastShare < 1).OrderBy(start => start.LeastShare));
        PrintWorst("the fastest", starts.Where(start => start.MostShare > TooMuch).OrderByDescending(start => start.MostShare));
    }

    public static IEnumerable<Start> Try(int worker)
    {
        var trials = new StartTrials();
        return HandsReport.ShareOf(worker, StartPlace.All).SelectMany(trials.From);
    }

    static void Print(StartPlace place, List<Start> starts)
    {
        var possible = starts.FindAll(start => start.LeastShare is not null);

        // Who pushes a stick gently speeds up no less at first.
        int fast = place.IsOpen ? 0 : possible.Count(start => start.MostShare > TooMuch);
        int slow = possible.Count(start => start.LeastShare < TooLittle), lost = starts.Count(start => start.LostPuck);
        Figure.Print($"{place.Name}: gets less than half of what open ice gives", slow,
            $"of {possible.Count} times, and much more {fast} times; the puck is lost {lost} times");
    }

    /// <summary>One row for each place and way, with the device that does worst there.</summary>
    static void PrintWorst(string name, IEnumerable<Start> ranked)
    {
        Console.WriteLine($"{name}:");
        foreach (var start in ranked.DistinctBy(start => (start.Place, start.Way)).Take(WorstRows))
            Console.WriteLine(Describe(start));
    }

    static string Describe(Start start) =>
        $"  {start.Place}, {start.Way}, {start.Device}, {(start.WithPuck ? "with" : "without")} puck: "
        + $"moves after {start.MovesAfter} frames, not {start.ExpectedAfter}; {List(start.Metres)} m, not {List(start.Expected)}"
        + (start.LostPuck ? "; loses the puck" : "");

    static string List(float[] metres) => string.Join(", ", metres.Select(one => $"{one:0.0}"));
}
