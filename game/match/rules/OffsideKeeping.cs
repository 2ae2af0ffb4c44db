namespace ZazovaZido;

/// <summary>Follows the puck over the blue lines, which players need to stay onside; he makes no calls yet.</summary>
public sealed class OffsideKeeping : RuleKeeper
{
    // The puck has changed zones only when it is wholly over the line.
    const float Clear = RinkConstants.kBlueLineHalfThickness + RinkConstants.kPuckRadius;

    public readonly Event<OffsideInfo> OnOffside = new();
    public readonly Event OnPuckEnterNeutralZone = new();

    bool puckInNeutralZone;

    float DistanceFromCenter => MathF.Abs(Match.Puck.RinkPosition.Y);

    public bool IsPuckInOffensiveZone(float forwardZ) =>
        !puckInNeutralZone && Maths.Sign(Match.Puck.RinkPosition.Y) == Maths.Sign(forwardZ);

    public void OnPuckEnteredGoal(Puck puck, Goal goal) { }

    protected override void Started() => Listen(Match.StateManager.State(StatePaths.InPlay).OnEnterState,
        () => puckInNeutralZone = DistanceFromCenter < RinkConstants.kBlueLineOffset);

    protected override void Step()
    {
        if (!Clock.inPlay) return;
        bool wasIn = puckInNeutralZone;
        puckInNeutralZone = DistanceFromCenter < RinkConstants.kBlueLineOffset + (wasIn ? Clear : -Clear);
        if (puckInNeutralZone && !wasIn) OnPuckEnterNeutralZone.Raise();
    }
}
