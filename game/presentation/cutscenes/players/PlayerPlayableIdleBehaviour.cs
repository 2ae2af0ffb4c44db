namespace ZazovaZido;

/// <summary>Has a player stand about, at a spot if it names one.</summary>
public sealed class PlayerPlayableIdleBehaviour : PlayerPlayableBehaviour
{
    public AvoidanceOption Avoidance = AvoidanceOption.AllNormal;
    public bool SetPositionAndHeading = true;
    public Vector2 Position, Heading;

    /// <summary>Mirrors the spot along the rink and turns him to his own end, or when flipped to the other.</summary>
    public bool AdjustForTeamHeading, FlipAdjustedHeading;

    protected override void Command(Player player)
    {
        if (SetPositionAndHeading) Place(player);
        player.stateManager.Reset();
        player.stateManager.StartIdle(Avoidance);
    }

    void Place(Player player)
    {
        var spot = Position;
        var facing = Heading;
        if (AdjustForTeamHeading)
        {
            spot.Y *= Mirror(player);
            facing = player.team.teamAI.TeamHeading * (FlipAdjustedHeading ? 1 : -1);
        }
        player.movementAI.WarpToTarget(spot, facing);
        Settle(player);
    }
}

/// <summary>A player stands about.</summary>
public sealed class PlayerPlayableIdleClip : PlayerPlayableClip<PlayerPlayableIdleBehaviour>;
