namespace ZazovaZido;

/// <summary>Skates to within a stick's length of where the loose puck can be met.</summary>
public sealed class PlayerStateChasePuck : PlayerStateChase
{
    const float SustainedShare = 0.7f;

    public float chaseRange;

    /// <summary>Plans with the speed he will reach, not with the one he has.</summary>
    public bool futureSpeed = true;

    AbilityTiming abilityTiming;

    protected override void OnHumanStateUpdate(HumanController controller)
    {
        if (Match.BossShootout) Drive(controller);
        else base.OnHumanStateUpdate(controller);
    }

    protected override void Chase()
    {
        bool isChaser = StateManager.GetPlayerChaser();
        if (isChaser && Carrier is null) SetMode(PlayerStateWithoutPossession.MovementDecision.ChasePuck);
        if (isChaser && !Team.humanControl && abilityTiming.Opportunity(Player) > AbilityTiming.Threshold)
        {
            AbilityTiming.Use(Player);
            return;
        }
        float topSpeed = futureSpeed ? Player.GetSprintSpeed(1) : PlayerMotion.CurrentVelocityVector.Length();
        var meeting = Puck.GetPuckPositionIntersectionForPlayer(Player, futureSpeed ? SustainedShare * topSpeed : topSpeed, 0);
        if (!meeting.IsFinite()) meeting = Puck.RinkPosition + Puck.GetRinkVelocity() * 0.5f;
        var direction = (meeting - Player.RinkPosition).Normalized();
        // No stick reaches through a net: he skates round it, up to the puck.
        float reach = Puck.HasClearWayTo(Player.Position) ? StickReach : 0;
        PlayerMovementAI.GoToTarget2D(meeting - direction * reach, direction,
            MathF.Max(Puck.GetVelocity().Length(), 1), topSpeed, 1, AvoidanceOption.AllNormalExceptPlayers, chaseRange, 1);
    }
}
