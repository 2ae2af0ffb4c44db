namespace ZazovaZido;

/// <summary>
/// Skates to where a pass will arrive. Where offside is called, he waits short of the blue line until the puck has crossed it.
/// </summary>
public class PlayerStatePrepareReceivePass : PlayerStateBase
{
    const float LongestWait = 4, HoldShortOfLine = 1;

    public Vector2 targetPosition;
    public float targetTime = float.PositiveInfinity;
    public float timeLeniancy = 0.2f;

    float entrySpeed, entryHeading;
    bool mustWaitForPuck;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        entrySpeed = PlayerMotion.CurrentVelocityVector.Length();
        entryHeading = PlayerMotion.CurrentHeadingAngle;
        targetTime = MathF.Min(targetTime, Time.Now + LongestWait);
        PlayerMotion.SetAnimationState(AnimationState.Skate);
        mustWaitForPuck =
            Match.Rulebook.offsideRule && targetPosition.Y * AttackSign > RinkConstants.kBlueLineOffset;
        UpdateExpectPuck(animator);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        // The puck comes no nearer meanwhile.
        if (TimeIsFrozen) StateManager.DelayReceivedPass(Time.Delta);
        UpdateExpectPuck(animator);
    }

    void UpdateExpectPuck(Animator animator)
    {
        if (!mustWaitForPuck || !Player.Offside && Puck.GetCurrentRinkZone(AttackSign).InAttackingThird)
            GoTo(targetPosition, entryHeading, entrySpeed);
        else
            GoTo(targetPosition with { Y = AttackSign * (RinkConstants.kBlueLineOffset - HoldShortOfLine) },
                TeamAI.TeamHeading.RinkHeadingAngle(), 0);

        // When somebody else got there first the wait is over, and the puck stays his.
        if (Carrier is { } carrier)
        {
            if (carrier != Player) animator.SetTrigger(PlayerStateManager.READY_PARAMETER_ID);
        }
        else if (Time.Now >= targetTime + timeLeniancy) Match.PuckGoesLoose();
    }

    void GoTo(Vector2 point, float facing, float arrivalSpeed) =>
        PlayerMovementAI.GoToTarget2D(point, facing, arrivalSpeed, Player.GetSprintSpeed(1), 1, AvoidanceOption.None,
            allowRange: 0.1f, lookahead: 1);
}
