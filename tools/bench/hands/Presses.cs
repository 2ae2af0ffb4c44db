/*
 * Tells how often a button press does something else or nothing. Try yields one worker's presses,
 * going through every moment for each staging in its share, and Print works on those gathered from
 * the Buttons part. Print first gives a figure for each moment, then the rows that go wrong most
 * often, with what came instead and after how many frames.
 */
namespace Blueline.Bench;

/// <summary>One press around a moment, and what came of it.</summary>
/// <param name="Staging">Where everybody stood; the same number stages the same again.</param>
/// <param name="After">Frames from when it could come until it did.</param>
sealed record Press(int Staging, ButtonMoment Moment, string Button, bool Held, PressTiming Timing, string? Came, int After,
    bool IsWrong);

/// <summary>Whether buttons do what they are pressed for, also too early and too late.</summary>
static class Presses
{
    const int Stagings = 32, WorstRows = 24;

    public static void Print()
    {
        var presses = HandsReport.Gather<Press>(HandsReport.Part.Buttons);
        foreach (var moment in Enum.GetValues<ButtonMoment>())
        {
            var some = presses.FindAll(press => press.Moment == moment);
            int staged = some.DistinctBy(press => press.Staging).Count();
            // A moment that came up in fewer than 16 of the 32 stagings stops the report, since
            // its share would rest on too few.
            if (staged < Stagings / 2) throw new InvalidOperationException($"{moment}: came in {staged} of {Stagings} stagings.");
            Figure.Print($"{moment}: does something else or nothing",
                some.Count(press => press.IsWrong), $"of {some.Count} presses, in {staged} of {Stagings} stagings");
        }
        var rows = presses.GroupBy(press => (press.Moment, press.Button, press.Held, press.Timing));
        // Ranked by share, not by number: 1 wrong of 2 is 0.5 and comes before 4 wrong of 10.
        foreach (var row in rows.OrderByDescending(row => row.Average(press => press.IsWrong ? 1.0 : 0)).Take(WorstRows))
        {
            var (moment, button, held, timing) = row.Key;
            string came = string.Join(", ", row.CountBy(press => press.Came ?? "nothing").OrderByDescending(one => one.Value)
                .Select(one => $"{one.Key} {one.Value}"));
            Figure.Print($"  {moment}, {button} {(held ? "held" : "tapped")}, {timing}", row.Count(press => press.IsWrong),
                $"of {row.Count()}: {came}; after {Frames(row)}");
        }
    }

    public static IEnumerable<Press> Try(int worker)
    {
        var trials = new ButtonTrials();
        return HandsReport.ShareOf(worker, Enumerable.Range(1, Stagings))
            .SelectMany(_ => Enum.GetValues<ButtonMoment>(), (staging, moment) => trials.Around(moment, staging))
            .SelectMany(presses => presses);
    }

    static string Frames(IEnumerable<Press> row)
    {
        // A row in which nothing came leaves no frames, and Average and Max would throw on that;
        // DefaultIfEmpty puts in a single 0.
        var frames = row.Where(press => press.Came is not null).Select(press => press.After).DefaultIfEmpty().ToList();
        return $"{frames.Average():0} frames, at most {frames.Max()}";
    }
}
