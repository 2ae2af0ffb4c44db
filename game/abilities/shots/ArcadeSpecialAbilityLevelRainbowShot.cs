namespace ZazovaZido;

/// <summary>The rainbow shot at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelRainbowShot : ArcadeSpecialAbilityLevelShot;
