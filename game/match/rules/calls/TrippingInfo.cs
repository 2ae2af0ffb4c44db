namespace ZazovaZido;

/// <summary>A trip with the stick, and where the puck was.</summary>
public readonly record struct TrippingInfo(Player CommittingPlayer, Vector2 TrippingPosition);
