namespace ZazovaZido;

/// <summary>A parrot fetches the puck; no shot hurts its owner meanwhile.</summary>
public sealed class ArcadeSpecialAbilityPrettyPollyStrikesAgain : ArcadeSpecialAbility;
