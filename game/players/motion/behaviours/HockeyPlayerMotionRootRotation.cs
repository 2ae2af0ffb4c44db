namespace ZazovaZido;

/// <summary>Lets its state's animation turn the player, who afterwards stands still with the heading that it gave him.</summary>
public sealed class HockeyPlayerMotionRootRotation : MotionBehaviour
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer) => OnStateMove(animator, state, layer);

    public override void OnStateMove(Animator animator, in StateInfo state, int layer) =>
        MotionOf(animator).disableSetCurrentHeadingThisFrame = true;

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        var manager = ManagerOf(animator);
        if (manager.SpecialAbilityInProgress || manager.player.IsBeaten) return;
        MotionOf(animator).ForceCurrentState(animator.Owner.Forward.RinkHeadingAngle(), 0, 0, 0, AnimationState.Skate);
    }
}
