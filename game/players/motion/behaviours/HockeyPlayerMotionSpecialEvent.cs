namespace ZazovaZido;

/// <summary>Marks the moments of an ability's animation: it acts, the rink moves again, it is over.</summary>
public sealed class HockeyPlayerMotionSpecialEvent : MotionBehaviour
{
    /// <summary>Whether the moment is the state's start; otherwise it is its end.</summary>
    public bool OnEnter;
    public bool Action, Unfreeze, Finish;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        if (OnEnter) Report(MotionOf(animator), state);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        if (!OnEnter) Report(MotionOf(animator), state);
    }

    void Report(HockeyPlayerMotion motion, in StateInfo state)
    {
        if (!motion.MatchStarted)
        {
            if (Finish) motion.SetAnimationState(AnimationState.Skate);
            return;
        }
        if (Action) motion.OnSpecialActionEvent(state.NameHash, state.TagHash);
        if (Unfreeze) motion.OnSpecialUnfreezeEvent(state.NameHash, state.TagHash);
        if (Finish) motion.OnSpecialFinishEvent(state.NameHash, state.TagHash);
    }
}
