namespace ZazovaZido;

/// <summary>Who begins which ability.</summary>
public record SpecialAbilityStartInfo(Player Player, SpecialAbilityData SpecialAbilityData);

/// <summary>Whose ability takes effect.</summary>
public sealed record SpecialAbilityActionInfo(Player Player, SpecialAbilityData SpecialAbilityData)
    : SpecialAbilityStartInfo(Player, SpecialAbilityData);

/// <summary>Whose ability is over.</summary>
public sealed record SpecialAbilityFinishInfo(Player Player, SpecialAbilityData SpecialAbilityData)
    : SpecialAbilityStartInfo(Player, SpecialAbilityData);

/// <summary>A shot fired by an ability.</summary>
public sealed record SpecialAbilityShotInfo(Player Player, float ShotPowerMultiplier, bool Unstoppable);
