namespace ZazovaZido;

/// <summary>A goalie's energy, which is full again at the faceoff after a goal against him.</summary>
public sealed class GoalieEnergy : PlayerEnergy
{
    bool refillAtFaceoff;

    protected override void RegisterListeners(Match match)
    {
        base.RegisterListeners(match);
        Listen(match.StateManager.GoalKeeping.OnGoalScored, OnGoalScored);
    }

    protected override void OnFaceoff()
    {
        base.OnFaceoff();
        if (refillAtFaceoff) AddEnergy(ScaledHP, null, true);
        refillAtFaceoff = false;
    }

    // The team that is credited counts, not the scorer's: an own goal is a goal against as well.
    void OnGoalScored(ScoredGoalInfo goal) => refillAtFaceoff |= goal.ScoringTeam != Player.team;
}
