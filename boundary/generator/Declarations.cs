using System.Text.RegularExpressions;

namespace Blueline.Boundary;

/// <summary>All that the .api files declare.</summary>
sealed class Declarations
{
    const string LifecycleFile = "plugin.api";

    static readonly Regex Comment = new("#.*");
    static readonly Regex Continuation = new(@"\r?\n +");
    static readonly Regex Heading = new(@"^\[([\w.+]+)\]$");
    static readonly Regex Signature = new(@"^(?:(\d+) )?(.+)\((.*)\)$");

    public List<Function> Functions { get; } = [];
    public List<NativeEvent> Events { get; } = [];

    public Declarations(IEnumerable<AdditionalText> files)
    {
        foreach (var file in files.OrderBy(file => file.Path, StringComparer.Ordinal))
            Read(Path.GetFileName(file.Path), file.GetText()!.ToString());
    }

    void Read(string file, string text)
    {
        string owner = "";
        string joined = Continuation.Replace(Comment.Replace(text, ""), " ");
        foreach (string line in joined.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (Heading.Match(line) is { Success: true } heading) owner = heading.Groups[1].Value;
            else if (Signature.Match(line) is { Success: true } signature) Add(file, owner, signature.Groups);
            else throw new FormatException($"boundary/{file}: \"{line}\" is no class, function or event.");
        }
    }

    void Add(string file, string owner, GroupCollection parts)
    {
        List<Value> values = [.. parts[3].Value.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(Value.Parse)];
        if (parts[1].Success) Events.Add(new(int.Parse(parts[1].Value), parts[2].Value, values));
        else Functions.Add(new(owner, file != LifecycleFile, Value.Parse(parts[2].Value), values));
    }
}
