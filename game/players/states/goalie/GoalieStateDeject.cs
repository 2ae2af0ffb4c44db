namespace ZazovaZido;

/// <summary>A beaten goalie lets his save pose sink as he skates off.</summary>
public sealed class GoalieStateDeject : PlayerStateDeject
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerIK.desiredLeftHandWeight = PlayerIK.desiredRightHandWeight = 0;
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        var motion = (HockeyGoalieMotion)PlayerMotion;
        motion.desiredSaveNormalisedPosition = Maths.MoveTowards(motion.desiredSaveNormalisedPosition, Vector2.Zero, Time.Delta);
        motion.desiredSaveIntensity = Maths.MoveTowards(motion.desiredSaveIntensity, 0, Time.Delta);
    }
}
