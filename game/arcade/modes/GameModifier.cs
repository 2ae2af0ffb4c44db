namespace ZazovaZido;

/// <summary>A factor that a game mode applies to each of its matches.</summary>
public sealed record GameModifier(ModifierField Modification, float Factor = 1)
{
    public string Term => TermAttribute.GetAttributeTermName(Modification)!;
}
