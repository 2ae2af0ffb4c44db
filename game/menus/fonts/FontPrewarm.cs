namespace ZazovaZido;

/// <summary>Has letters drawn ahead for the fonts of the texts at and below its object, so that no later frame has to.</summary>
public sealed class FontPrewarm : Component
{
    public string CharactersToPrewarm = "";

    /// <summary>Texts of other sizes are passed over.</summary>
    public int MinimumSizeToPrewarm = 15, MaximumSizeToPrewarm = 60;

    readonly Dictionary<Font, List<float>> fontSizes = [];

    public IReadOnlyDictionary<Font, List<float>> FontSizes => fontSizes;

    /// <summary>For diagnoses: "/" and the names from the root down.</summary>
    public static string GetPath(SceneObject thing) => $"/{thing.Path}";

    // One picture of a letter serves all sizes of its font.
    protected override void Created()
    {
        var texts = Owner.AllBelow<Text>(includeInactive: true)
            .Where(text => text.Size >= MinimumSizeToPrewarm && text.Size <= MaximumSizeToPrewarm);
        foreach (var sizes in texts.GroupBy(text => text.Font, text => text.Size))
        {
            fontSizes[sizes.Key] = [.. sizes.Distinct()];
            sizes.Key.DrawLetters(CharactersToPrewarm);
        }
    }

    protected override void Destroyed() => fontSizes.Clear();
}
