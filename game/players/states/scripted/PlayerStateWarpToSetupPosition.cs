namespace ZazovaZido;

/// <summary>Puts a player on his set-up point at once.</summary>
public sealed class PlayerStateWarpToSetupPosition : PlayerStateSetup
{
    public AnimationState? animationState;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        var (point, facing) = SetupTarget();
        PlayerIK.ResetIK();
        PlayerMovementAI.WarpToTarget(point, facing);
        if (animationState is { } pose) PlayerMotion.SetAnimationState(pose);
        animationState = null;
    }
}
