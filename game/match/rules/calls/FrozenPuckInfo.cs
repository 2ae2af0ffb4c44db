namespace ZazovaZido;

/// <summary>A puck that can't be played: under a goalie, or on top of a net with nobody to blame.</summary>
public readonly record struct FrozenPuckInfo(Player? CommittingPlayer, Vector2 FrozenPuckPosition);
