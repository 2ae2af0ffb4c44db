namespace ZazovaZido;

/// <summary>A puck that left the rink, and who carried it last.</summary>
public readonly record struct OutOfBoundsInfo(Player? CommittingPlayer, Vector2 OutOfBoundsPosition);
