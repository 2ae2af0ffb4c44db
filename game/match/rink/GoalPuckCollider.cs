namespace ZazovaZido;

/// <summary>Closes the mouth of a goal to the puck for as long as its goalie is on his feet in front of it.</summary>
public sealed class GoalPuckCollider : Component
{
    const float GuardedHalfWidth = 2;

    Collider collider = null!;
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
        collider = Owner.Get<Collider>()!;
        collider.Enabled = false;
    }

    protected override void PhysicsStep() =>
        collider.Enabled = Match.Exists() && Match.StateManager.timeKeeping.inPlay && IsGuarded(Match);

    bool IsGuarded(Match match)
    {
        if (!goalieKnown)
        {
            bool homeAttacksHere = Maths.Sign(Owner.Position.Z) == Maths.Sign(match.HomeTeam.teamAI.TeamHeading.Y);
            goalie = (homeAttacksHere ? match.AwayTeam : match.HomeTeam).GetActivePlayer(PlayerPosition.GoalieOrExtra);
            goalieKnown = true;
        }
        return goalie is { stateManager: { SmashChecked: false, KnockedOut: false } }
            && MathF.Abs(goalie.RinkPosition.X) < GuardedHalfWidth
            && goalie.Motion.CurrentAnimationState != AnimationState.SmashChecked;
    }
}
