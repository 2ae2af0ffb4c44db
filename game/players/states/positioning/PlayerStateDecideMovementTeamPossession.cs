using Carrying = ZazovaZido.PlayerStateDecideMovementWithPossession.Decision;

namespace ZazovaZido;

/// <summary>Chooses how a skater supports the team-mate who has the puck.</summary>
public sealed class PlayerStateDecideMovementTeamPossession : PlayerStateBase
{
    public enum Decision { None = -1, FollowFormation, FindSpace, QuickBreak }

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        OnAIStateUpdate();
    }

    protected override void OnAIStateUpdate() => StateManager.SetMovementMode((int)Decide());

    Decision Decide()
    {
        if (Player.IsOut) return Decision.None;
        bool isForward = Player.FormationPosition is PlayerPosition.Center or PlayerPosition.LeftWing or PlayerPosition.RightWing;
        if (!isForward || Carrier is not { } carrier) return Decision.FollowFormation;
        return (Carrying)carrier.stateManager.GetMovementMode() switch
        {
            Carrying.MoveUp or Carrying.AvoidOffsideToCenter or Carrying.AvoidOffsideToSide or Carrying.MoveRoundGoal =>
                Decision.FindSpace,
            Carrying.QuickBreak => Decision.QuickBreak,
            _ => Decision.FollowFormation,
        };
    }
}
