namespace ZazovaZido;

/// <summary>What a special ability does while it lasts.</summary>
public abstract class SpecialAbilityEffect : Component;
