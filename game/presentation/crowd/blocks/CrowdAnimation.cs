namespace ZazovaZido;

/// <summary>Something that a spectator keeps doing, for at least so many seconds and at a speed of his own.</summary>
public sealed record CrowdAnimation(string HoldAnimationName, MinMaxRangeFloat MinimumHoldTime, MinMaxRangeFloat HoldSpeedRange);
