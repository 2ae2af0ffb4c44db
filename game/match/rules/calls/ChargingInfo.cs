namespace ZazovaZido;

/// <summary>A check after too long a run-up, and where the puck was.</summary>
public readonly record struct ChargingInfo(Player CommittingPlayer, Vector2 ChargingPosition);
