namespace Blueline.Bench;

/// <summary>Prints figures beside what they should be, and remembers those that aren't.</summary>
sealed class Aims
{
    const double SureOf95Percent = 1.96;

    readonly List<string> missed = [];

    public void AtLeast(string name, double value, double least, string unit) =>
        Print(name, $"{least} or more", value, unit, value >= least);

    public void AtMost(string name, double value, double most, string unit) =>
        Print(name, $"{most} or less", value, unit, value <= most);

    public void Between(string name, double value, double least, double most, string unit) =>
        Print(name, $"{least} to {most}", value, unit, value >= least && value <= most);

    /// <summary>Judges the mean of a sample. Only what chance can't explain is a miss.</summary>
    public void AtLeast(string name, IReadOnlyCollection<double> sample, double least, string unit) =>
        Print(name, $"{least} or more", sample, unit, least, double.PositiveInfinity);

    /// <inheritdoc cref="AtLeast(string, IReadOnlyCollection{double}, double, string)"/>
    public void AtMost(string name, IReadOnlyCollection<double> sample, double most, string unit) =>
        Print(name, $"{most} or less", sample, unit, double.NegativeInfinity, most);

    /// <inheritdoc cref="AtLeast(string, IReadOnlyCollection{double}, double, string)"/>
    public void Between(string name, IReadOnlyCollection<double> sample, double least, double most, string unit) =>
        Print(name, $"{least} to {most}", sample, unit, least, most);

    public void FailIfMissed()
    {
        if (missed.Count > 0) throw new InvalidOperationException($"Aims were missed: {string.Join("; ", missed)}.");
    }

    /// <summary>By how much chance alone may have moved the mean.</summary>
    public static double Margin(IReadOnlyCollection<double> sample)
    {
        double mean = sample.Average(), variance = sample.Sum(value => Math.Pow(value - mean, 2)) / (sample.Count - 1);
        return SureOf95Percent * Math.Sqrt(variance / sample.Count);
    }

    void Print(string name, string aim, IReadOnlyCollection<double> sample, string unit, double least, double most)
    {
        double mean = sample.Average(), margin = Margin(sample);
        bool isMissed = mean + margin < least || mean - margin > most;
        Print(name, aim, mean, $"± {margin:0.#} {unit}", !isMissed);
    }

    void Print(string name, string aim, double value, string unit, bool isMet)
    {
        Figure.Print($"{name} (aim: {aim})", value, isMet ? unit : $"{unit} MISSED");
        if (!isMet) missed.Add(name);
    }
}
