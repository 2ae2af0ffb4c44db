namespace ZazovaZido;

/// <summary>A point of a flight, and the animation triggers for those who make for it forwards and backwards.</summary>
public sealed record DragonPathWaypoint(
    Vector3 Position, string AnimationTriggerName = "", string AnimationTriggerNameReverse = "");
