namespace ZazovaZido;

/// <summary>
/// Sends the player back to skating, unless an ability holds him or he has begun something new in this very frame.
/// </summary>
public sealed class HockeyPlayerMotionEndAction : MotionBehaviour
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        var manager = ManagerOf(animator);
        if (manager.SpecialAbilityInProgress || manager.SpecialAbilityAffectedInProgress || MotionOf(animator).ModelIsBehind)
            return;
        MotionOf(animator).SetAnimationState(AnimationState.Skate);
    }
}
