namespace ZazovaZido;

/// <summary>The howitzer shot at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelHowitzer : ArcadeSpecialAbilityLevelShot;
