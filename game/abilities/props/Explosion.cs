namespace ZazovaZido;

/// <summary>A blast ring that grows at a speed, in metres a second, for a duration.</summary>
public sealed record Explosion(Vector2 RinkPosition, float Speed, float Duration, Player? GeneratingPlayer);
