namespace ZazovaZido;

/// <summary>The flip turn: the animation turns the player round while he glides on, and then forwards is backwards.</summary>
public sealed class HockeyPlayerMotionTurn180 : MotionBehaviour
{
    /// <summary>A flip that ends sooner than this changes nothing.</summary>
    public float MinimumDurationToTrigger;

    float startTime;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        startTime = Time.Now;
        OnStateUpdate(animator, state, layer);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        var motion = MotionOf(animator);
        if (motion.CurrentAnimationState == AnimationState.Turn180) motion.disableSetCurrentHeadingThisFrame = true;
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        var motion = MotionOf(animator);
        if (Time.Now - startTime < MinimumDurationToTrigger || motion.CurrentAnimationState != AnimationState.Turn180) return;
        motion.ForceHeading(animator.Owner.Forward.RinkHeadingAngle());
        motion.ForceTurnFactor(0, 1);
        motion.ForceInvertCurrentVelocity();
        motion.SetAnimationState(AnimationState.Skate);
    }
}
