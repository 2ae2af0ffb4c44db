namespace ZazovaZido;

/// <summary>A goalie's energy, which is full again at the faceoff after a goal against him.</summary>
public sealed class GoalieEnergy : PlayerEnergy
{
    bool refillAtFaceoff;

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
