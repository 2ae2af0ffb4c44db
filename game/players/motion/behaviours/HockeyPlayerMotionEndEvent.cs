namespace ZazovaZido;

/// <summary>
/// Reports that its state has been left, unless the reaction to a new check has cut it short: that one is not over.
/// </summary>
public sealed class HockeyPlayerMotionEndEvent : MotionBehaviour
{
    AnimationState playedFor;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer) =>
        playedFor = (AnimationState)animator.GetInt(HockeyPlayerMotion.STATE_PARAMETER_ID);

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        var now = MotionOf(animator).CurrentAnimationState;
        if (now == playedFor || !now.IsCheckReaction()) MotionOf(animator).OnEndEvent(state.NameHash, state.TagHash);
    }
}
