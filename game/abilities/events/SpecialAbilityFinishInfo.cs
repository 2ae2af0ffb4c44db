namespace ZazovaZido;

/// <summary>Whose ability is over.</summary>
public sealed record SpecialAbilityFinishInfo(Player Player, SpecialAbilityData SpecialAbilityData)
    : SpecialAbilityStartInfo(Player, SpecialAbilityData);
