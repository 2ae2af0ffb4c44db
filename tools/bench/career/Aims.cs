namespace Blueline.Bench;

/// <summary>Prints figures beside what they should be, and remembers those that aren't.</summary>
sealed class Aims
{
    readonly List<string> missed = [];

    public void AtLeast(string name, double value, double least, string unit) =>
        Print(name, $"{least} or more", value, unit, value >= least);

    public void AtMost(string name, double value, double most, string unit) =>
        Print(name, $"{most} or less", value, unit, value <= most);

    public void Between(string name, double value, double least, double most, string unit) =>
        Print(name, $"{least} to {most}", value, unit, value >= least && value <= most);

    public void FailIfMissed()
    {
        if (missed.Count > 0) throw new InvalidOperationException($"Aims were missed: {string.Join("; ", missed)}.");
    }

    void Print(string name, string aim, double value, string unit, bool isMet)
    {
        Figure.Print($"{name} (aim: {aim})", value, isMet ? unit : $"{unit} MISSED");
        if (!isMet) missed.Add(name);
    }
}
