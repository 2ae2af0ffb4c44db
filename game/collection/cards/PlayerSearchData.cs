namespace ZazovaZido;

/// <summary>As much of a player as a search needs.</summary>
public sealed record PlayerSearchData(int PlayerId, int TeamId, PlayerPosition Position, float Overall);
