using System.Text.Json;

namespace Blueline.Bench;

/// <summary>
/// What a press of each power is worth to somebody at the keys: the same seconds of a match are played with it and without.
/// </summary>
static class PowerWorth
{
    /// <summary>Each power at each level gets a process of its own, started with this.</summary>
    public const string WorkerArgument = "--power-worth";

    /// <param name="With">The goals of both sides after the press.</param>
    /// <param name="Without">And when he didn't press.</param>
    public sealed record Pair(PowerTrials.Goals With, PowerTrials.Goals Without)
    {
        public double Gain => With.Scored - With.Conceded - Without.Scored + Without.Conceded;
    }

    public sealed record Row(float Cooldown, List<Pair> Pairs);

    public static void Print(
        int trials = 40, int[]? levels = null, PowerLadder ladder = PowerLadder.Last, params string[] powers)
    {
        var order = new PowerOrder(trials, levels, ladder, powers);
        foreach (var (name, row) in order.Run<Row>(WorkerArgument, _ => true)) Print(name, row);
    }

    public static void Work(string power, int level, PowerLadder ladder, int trials)
    {
        var staged = new PowerTrials(new PowerMatch(power, level, ladder));
        var pairs = Enumerable.Range(1, trials).Select(staged.Play).OfType<Pair>().ToList();
        Console.WriteLine(JsonSerializer.Serialize(new Row(staged.Cooldown, pairs)));
    }

    static void Print(string name, Row row)
    {
        double Mean(Func<Pair, double> value) => row.Pairs.Average(value);

        double gain = Mean(pair => pair.Gain), margin = Aims.Margin([.. row.Pairs.Select(pair => pair.Gain)]);
        Figure.Print(name, gain, $"goals a use ± {margin:0.##}, {gain * 60 / row.Cooldown:0.##} a minute; "
            + $"scored {Mean(pair => pair.With.Scored):0.##} and not {Mean(pair => pair.Without.Scored):0.##}, "
            + $"conceded {Mean(pair => pair.With.Conceded):0.##} and not {Mean(pair => pair.Without.Conceded):0.##}, "
            + $"{row.Pairs.Count} uses");
    }
}
