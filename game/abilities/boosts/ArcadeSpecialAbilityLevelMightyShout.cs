namespace ZazovaZido;

/// <summary>The shout at one level; its duration is how long a full bar of energy lasts.</summary>
public sealed class ArcadeSpecialAbilityLevelMightyShout : ArcadeSpecialAbilityLevelAttributes;
