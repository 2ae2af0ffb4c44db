namespace ZazovaZido;

/// <summary>A shot fired by an ability.</summary>
public sealed record SpecialAbilityShotInfo(Player Player, float ShotPowerMultiplier, bool Unstoppable);
