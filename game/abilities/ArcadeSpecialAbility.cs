namespace ZazovaZido;

/// <summary>A special ability of the arcade game.</summary>
public class ArcadeSpecialAbility : SpecialAbilityData;
