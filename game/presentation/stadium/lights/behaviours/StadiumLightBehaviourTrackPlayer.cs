namespace ZazovaZido;

/// <summary>Keeps its light on the player whom it first finds in a position.</summary>
public sealed class StadiumLightBehaviourTrackPlayer : StadiumLightBehaviourBase
{
    /// <summary>Else he is of the computer's team.</summary>
    public bool HumanTeam;
    public PlayerPosition PlayerPosition;

    Player? player;

    public override void UpdateBehaviour()
    {
        base.UpdateBehaviour();
        if (!player.Exists() && Light.Match is { IsDestroyed: false } match)
            player = (HumanTeam ? match.HumanTeam : match.AITeam)?.GetFormationPlayer(PlayerPosition);
        if (player.Exists()) Light.SetRotationToTargetPosition(player.Owner.Position);
    }
}
