namespace ZazovaZido;

/// <summary>An offside, and where the puck was last carried before it crossed the line.</summary>
public readonly record struct OffsideInfo(Player CommittingPlayer, Vector2 OffsidePosition);
