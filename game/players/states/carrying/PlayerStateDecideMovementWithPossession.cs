using RinkZone = ZazovaZido.RinkConstants.RinkZone;

namespace ZazovaZido;

/// <summary>Chooses which way the carrier skates, by his zone and by whether a team-mate is offside.</summary>
public sealed class PlayerStateDecideMovementWithPossession : PlayerStateBase
{
    public enum Decision
    {
        None = -1,
        MoveUp = 5, AvoidOffsideToCenter, AvoidOffsideToSide, WaitForFormation, QuickBreak, MoveRoundGoal, MoveTowardsGoal,
    }

    /// <summary>The line halfway between the middle of the rink and the side boards.</summary>
    internal const float WingLane = 6.5f;

    /// <summary>What the carrier made up his mind to do when he got the puck.</summary>
    public Decision reactiveDecision = Decision.None;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        StateManager.SetMovementMode((int)Decide());
    }

    Decision Decide()
    {
        if (reactiveDecision is Decision.WaitForFormation or Decision.AvoidOffsideToCenter or Decision.AvoidOffsideToSide)
            return reactiveDecision;
        var zone = Player.CurrentRinkZone;
        float offCentre = MathF.Abs(Player.RinkPosition.X);
        if (Team.Offside)
        {
            reactiveDecision = Decision.None;
            if (!zone.InMiddleThird) return Decision.MoveUp;
            return offCentre >= WingLane ? Decision.AvoidOffsideToCenter : Decision.AvoidOffsideToSide;
        }
        if (zone == RinkZone.OffensiveBehindGoal && offCentre < RinkConstants.kGoalSize.X) return Decision.MoveRoundGoal;
        return zone.InAttackingThird ? Decision.MoveTowardsGoal : Decision.MoveUp;
    }
}
