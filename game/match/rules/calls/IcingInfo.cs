namespace ZazovaZido;

/// <summary>An icing: who last carried the puck, and where.</summary>
public readonly record struct IcingInfo(Player CommittingPlayer, Vector2 MarkerPosition);
