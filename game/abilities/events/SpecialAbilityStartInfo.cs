namespace ZazovaZido;

/// <summary>Who begins which ability.</summary>
public record SpecialAbilityStartInfo(Player Player, SpecialAbilityData SpecialAbilityData);
