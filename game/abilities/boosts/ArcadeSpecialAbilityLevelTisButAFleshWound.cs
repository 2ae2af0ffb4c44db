namespace ZazovaZido;

/// <summary>The armour at one level; the buff scales his hit points.</summary>
public sealed class ArcadeSpecialAbilityLevelTisButAFleshWound : ArcadeSpecialAbilityLevelAttributes;
