namespace ZazovaZido;

/// <summary>Brings a player to his place for a faceoff or a line-up, facing a point of interest.</summary>
public abstract class PlayerStateSetup : PlayerStateBase
{
    public Vector2 interestPoint;

    /// <summary>A skater with a longer reach stands farther back, so that every blade ends at the same place.</summary>
    protected (Vector2 Point, Vector2 Facing) SetupTarget()
    {
        var facing = interestPoint - TeamAI.GetSetupPositionForPlayer(Player.FormationPosition, true);
        if (Player.FormationPosition != PlayerPosition.GoalieOrExtra) facing *= Player.puckBoneAdjustedScaling;
        return (interestPoint - facing, facing);
    }
}
