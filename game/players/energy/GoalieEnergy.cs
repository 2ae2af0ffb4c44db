namespace ZazovaZido;

/// <summary>A goalie's energy, which is full again at the faceoff after a goal against him.</summary>
public sealed class GoalieEnergy : PlayerEnergy
{
    const float TiredShare = 0.05f, SecondsToTire = 60;

    bool refillAtFaceoff;

    public override float EnergyIncreasePerSecond => IsTiring ? -ScaledHP / SecondsToTire : base.EnergyIncreasePerSecond;

    /// <summary>
    /// From the second overtime on, or a tie between two who can hardly score would go on for half an hour. Who lies on the ice
    /// still recovers, and gets up.
    /// </summary>
    bool IsTiring => Match?.StateManager.timeKeeping is { InOvertime: true, currentPeriodNumber: > 1 }
        && EnergyNormalisedToScaledHP > TiredShare && !Player.stateManager.KnockedOut;

    protected override void RegisterListeners(Match match)
    {
        base.RegisterListeners(match);
        Listen(match.StateManager.goalKeeping.OnGoalScored, OnGoalScored);
    }

    protected override void OnFaceoff()
    {
        base.OnFaceoff();
        if (refillAtFaceoff) AddEnergy(ScaledHP, null, true);
        refillAtFaceoff = false;
    }

    // Whose net it is counts, not who scored: an own goal is a goal against as well.
    void OnGoalScored(ScoredGoalInfo goal) => refillAtFaceoff |= goal.Goal == Player.team.CurrentTeamObjects.goal;
}
