namespace ZazovaZido;

/// <summary>The words for a character's class, origin, rarity, personality, country and kind of ability.</summary>
public static class CharacterKeywords
{
    public static string TermOf(Enum? keyword) => $"ArcadeCharacterInfo/Keyword{keyword}";
}
