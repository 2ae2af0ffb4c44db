namespace ZazovaZido;

/// <summary>What all chases share: the human may steer, and the computer can't follow a carrier it doesn't see.</summary>
public abstract class PlayerStateChase : PlayerStateBase
{
    protected const float StickReach = PlayerConstants.POKE_CHECK_DISTANCE;

    protected abstract void Chase();

    protected override void OnAIStateUpdate()
    {
        if (!Team.humanControl && Carrier is { IsInvisible: true }) SetMode(PlayerStateWithoutPossession.MovementDecision.Mark);
        else Chase();
    }

    protected override void OnHumanStateUpdate(HumanController controller)
    {
        if (AsksToMove(controller)) base.OnHumanStateUpdate(controller);
        else OnAIStateUpdate();
    }

    protected void SetMode(PlayerStateWithoutPossession.MovementDecision mode) => StateManager.SetMovementMode((int)mode);
}
