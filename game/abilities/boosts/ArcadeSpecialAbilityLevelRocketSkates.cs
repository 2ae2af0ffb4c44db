namespace ZazovaZido;

/// <summary>The rocket skates at one level; the buff scales his speed.</summary>
public sealed class ArcadeSpecialAbilityLevelRocketSkates : ArcadeSpecialAbilityLevelAttributes;
