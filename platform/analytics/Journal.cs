namespace Blueline.Platform;

/// <summary>The latest lines of what a real service would send away. Nothing leaves this computer.</summary>
public sealed class Journal(Machine machine, string name)
{
    public sealed record Line(long Time, string Text);

    public const int MostLines = 200;
    const int LongestLine = 2000;

    readonly Document<List<Line>> lines = machine.PerMachine(name, JournalJson.Default.ListLine);

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<Line> Lines => lines.Value;

    public Line Stamp(string text) => new(machine.Clock.Now, text.Length > LongestLine ? text[..LongestLine] : text);

    public void Note(string text) => Add([Stamp(text)]);

    public void Add(IEnumerable<Line> more)
    {
        var all = lines.Edit();
        all.AddRange(more);
        if (all.Count > MostLines) all.RemoveRange(0, all.Count - MostLines);
    }
}
