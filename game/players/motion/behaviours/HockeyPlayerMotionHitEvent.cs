namespace ZazovaZido;

/// <summary>Marks the state at whose start the puck leaves the stick or the check lands.</summary>
public sealed class HockeyPlayerMotionHitEvent : MotionBehaviour
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        // The action has just been given up; the next one must not take this hit for its own.
        if (!MotionOf(animator).ModelIsBehind) MotionOf(animator).OnHitEvent(state.NameHash, state.TagHash);
    }
}
