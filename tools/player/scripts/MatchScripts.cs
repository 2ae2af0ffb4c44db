namespace Blueline.Tools;

/// <summary>Short cuts to the rarer moments of a match, for tests, bench and pictures.</summary>
static class MatchScripts
{
    /// <summary>Takes the puck from whoever has it and lets it fall behind this team's goal line.</summary>
    public static void DropPuckIntoNet(Team defenders)
    {
        defenders.match.PuckGoesLoose();
        defenders.match.Puck.ResetPuck(defenders.CurrentTeamObjects.goal.Owner.TransformPoint(new(0, 0.1f, -0.5f)));
    }

    /// <summary>From now on every period ends as soon as its clock starts, so that a level match goes to the shootout.</summary>
    public static void SkipToShootout(Match match)
    {
        var clock = match.StateManager.timeKeeping;
        clock.onStartTimer.Add(typeof(MatchScripts), () => clock.remainingTime = 0);
    }

    /// <summary>The referee sees a foul by this player. The whistle comes when his team next has the puck.</summary>
    public static void Foul(Player offender, bool major = false)
    {
        var keepers = offender.Match.StateManager;
        var place = offender.Match.Puck.RinkPosition;
        if (major) keepers.bodyCheckKeeping.OnCheckingFromBehind.Raise(new(offender, place));
        else keepers.pokeCheckKeeping.OnTripping.Raise(new(offender, place));
    }
}
