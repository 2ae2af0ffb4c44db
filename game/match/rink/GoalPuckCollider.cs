namespace ZazovaZido;

/// <summary>Closes the mouth of a goal to the puck for as long as its goalie is on his feet in front of it.</summary>
public sealed class GoalPuckCollider : Component
{
    /// <summary>Metres a second. What comes slower is no save: it makes no noise and costs no energy.</summary>
    const float SlowestShot = 10;

    Collider collider = null!;
    Goal goal = null!;
    Player? goalie;
    bool goalieKnown;

    public Match? Match
    {
        get;
        set
        {
            StopListening();
            field = value;
            goalie = null;
            goalieKnown = false;
            // A period begins before the teams change ends, so the goalie is looked up only when its clock starts.
            if (value is not null) Listen(value.StateManager.timeKeeping.onStartPeriod, (_, _) => goalieKnown = false);
        }
    }

    protected override void Created()
    {
        goal = Owner.Above<Goal>()!;
        collider = Owner.Get<Collider>()!;
        collider.Enabled = false;
    }

    protected override void PhysicsStep() => OpenOrClose();

    /// <summary>
    /// What it stops is a save of the goalie, who had no time to begin one. An unstoppable shot that fells him flies on.
    /// </summary>
    protected override void ContactBegan(in Contact contact)
    {
        if (goalie?.stateManager is not GoalieStateManager keeper) return;
        if (contact.Other.Owner.Tag != Puck.Tag || Match is not { Puck.Shot.InProgress: true } match) return;
        if (contact.RelativeVelocity.Length() < SlowestShot) return;
        match.Puck.SetVelocity(contact.RelativeVelocity);
        keeper.StopPuck();
        OpenOrClose();
    }

    void OpenOrClose() => collider.Enabled = Match.Exists() && Match.GoaliesCloseGoals && GoalieIn(Match) is { GuardsGoal: true };

    Player? GoalieIn(Match match)
    {
        if (!goalieKnown) goalie = match.FindTeam(goal, signMatches: false).GetActivePlayer(PlayerPosition.GoalieOrExtra);
        goalieKnown = true;
        return goalie;
    }
}
