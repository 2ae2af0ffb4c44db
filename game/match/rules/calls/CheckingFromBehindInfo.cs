namespace ZazovaZido;

/// <summary>A check into an opponent's back, and where the puck was.</summary>
public readonly record struct CheckingFromBehindInfo(Player CommittingPlayer, Vector2 CheckingFromBehindPosition);
