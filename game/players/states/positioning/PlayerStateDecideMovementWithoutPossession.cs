using Carrying = ZazovaZido.PlayerStateDecideMovementWithPossession.Decision;
using MovementDecision = ZazovaZido.PlayerStateWithoutPossession.MovementDecision;
using Supporting = ZazovaZido.PlayerStateDecideMovementTeamPossession.Decision;

namespace ZazovaZido;

/// <summary>Chooses between marking, going for a loose puck and going for the carrier.</summary>
public sealed class PlayerStateDecideMovementWithoutPossession : PlayerStateMachineBase
{
    const float BreakawayRange = 10;

    public override void OnStateMachineEnter(Animator animator)
    {
        base.OnStateMachineEnter(animator);
        OnAIStateUpdate();
    }

    protected override void OnAIStateUpdate() => StateManager.SetMovementMode((int)Decide());

    MovementDecision Decide()
    {
        if (Player.IsOut) return MovementDecision.None;
        bool leads = StateManager.GetPlayerChaser() || StateManager.IsSteered;
        if (Carrier is { } carrier)
            return leads && !MustCoverThePass(carrier) ? MovementDecision.ChasePlayer : MovementDecision.Mark;
        return (leads ? !Player.Offside : PuckIsWithinEasyReach()) ? MovementDecision.ChasePuck : MovementDecision.Mark;
    }

    /// <summary>On a two-man break near the goal the defender takes the free man and leaves the shooter to the goalie.</summary>
    bool MustCoverThePass(Player carrier)
    {
        if ((Carrying)carrier.stateManager.GetMovementMode() != Carrying.QuickBreak) return false;
        if (Vector2.Distance(carrier.RinkPosition, OwnGoal) > BreakawayRange) return false;
        foreach (var marked in PlayerAttitude.markedPlayers.AsSpan(0, PlayerAttitude.activeMarkedPlayerCount))
            if ((Supporting)marked.markedPlayer.stateManager.GetMovementMode() == Supporting.QuickBreak) return true;
        return false;
    }

    bool PuckIsWithinEasyReach()
    {
        Puck.GetPuckPositionIntersectionForPlayer(Player, out float seconds, Player.GetNonSprintSpeed(1), 0);
        return seconds <= PlayerConstants.MARKING_PLAYER_INTERCEPT_DURATION_MAXIMUM;
    }
}
