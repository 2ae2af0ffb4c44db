namespace ZazovaZido;

/// <summary>Sends a player through waypoints; the lists hold one value for each of them.</summary>
public sealed class PlayerPlayablePathBehaviour : PlayerPlayableSkatingBehaviour
{
    public Vector2[] Waypoints = [];
    public float[] Speeds = [], MaxSpeeds = [], MaxRanges = [];
    public float WaypointRange = 1;
    public bool Loop = true;

    /// <summary>Only a path that doesn't loop has an end.</summary>
    public bool SetEndHeading;
    public Vector2 EndHeading;

    protected override void SetOut(PlayerStateManager state)
    {
        if (SetEndHeading && !Loop) state.StartPathMovement(Waypoints, Speeds, MaxSpeeds, MaxRanges, EndHeading, WaypointRange);
        else state.StartPathMovement(Waypoints, Speeds, MaxSpeeds, MaxRanges, Loop, WaypointRange);
    }
}

/// <summary>A player skates along a path.</summary>
public sealed class PlayerPlayablePathClip : PlayerPlayableClip<PlayerPlayablePathBehaviour>;
