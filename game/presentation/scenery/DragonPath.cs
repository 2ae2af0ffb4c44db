namespace ZazovaZido;

/// <summary>A way through the sky for one dragon at a time.</summary>
public sealed class DragonPath
{
    public required DragonPathWaypoint[] DragonPathWaypoints
    {
        get;
        init => field = value.Length >= 2 ? value : throw new ContentException("A dragon's path needs at least two waypoints.");
    }

    /// <summary>None while the path is free.</summary>
    public Dragon? CurrentDragon;
}

/// <summary>A point of a flight, and the animation triggers for those who make for it forwards and backwards.</summary>
public sealed record DragonPathWaypoint(
    Vector3 Position, string AnimationTriggerName = "", string AnimationTriggerNameReverse = "");
