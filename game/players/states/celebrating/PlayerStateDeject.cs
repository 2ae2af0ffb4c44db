namespace ZazovaZido;

/// <summary>Skates off slowly after a goal against, eyes on the ice.</summary>
public class PlayerStateDeject : PlayerStateBase
{
    const float GoalieCorner = 5, LookAhead = 2;

    public float Speed = 2;

    float startTime;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        startTime = Time.Now;
        PlayerMotion.SetAnimationState(AnimationState.Skate);
        PlayerMotion.SetDejected(true);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        var here = PlayerMovementAI.RinkPosition;
        var (target, allowRange) = Player.FormationPosition == PlayerPosition.GoalieOrExtra
            ? (here with { X = GoalieCorner * Maths.Sign(here.X) }, 1)
            : (here with { Y = 0 }, 2);
        PlayerMovementAI.GoToTarget(target, 0, Speed, AvoidanceOption.AllNormalExceptPlayers, allowRange, 1);
        PlayerIK.desiredLookAt = Player.Position + Player.Forward * LookAhead;
        PlayerIK.desiredLookAtWeight = Maths.SmoothStep(0, 1, Time.Now - startTime);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        PlayerMotion.SetAnimationState(AnimationState.Skate);
        PlayerMotion.SetDejected(false);
        PlayerIK.desiredLookAt = Vector3.Zero;
        PlayerIK.desiredLookAtWeight = 0;
    }
}
