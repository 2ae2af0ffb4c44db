namespace ZazovaZido;

/// <summary>The rewind at one level, which changes nothing but the cooldown.</summary>
public sealed class ArcadeSpecialAbilityLevelBackToTheFaceOff;
