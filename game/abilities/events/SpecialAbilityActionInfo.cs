namespace ZazovaZido;

/// <summary>Whose ability takes effect.</summary>
public sealed record SpecialAbilityActionInfo(Player Player, SpecialAbilityData SpecialAbilityData)
    : SpecialAbilityStartInfo(Player, SpecialAbilityData);
