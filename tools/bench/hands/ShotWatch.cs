/*
 * Sorts each followed shot of the steered player under one ending and collects these in Ends.
 * Press or the event of a wind-up begins to follow, the match's events report shots, goals and
 * hits, and Step looks for what no event tells, such as a shot that goes wide or never comes. They
 * share isFollowed, which admits one shot at a time from Follow to End.
 */
namespace Blueline.Bench;

/// <summary>Follows shots to their ends, one at a time.</summary>
sealed class ShotWatch
{
    const float CloseUp = 6, EndsWithin = 2;

    readonly Match match;
    readonly HumanController hand;
    readonly Player goalie;
    /// <summary>
    /// The last sign of progress: the press, a frame of the wind-up, or the shot itself. EndsWithin
    /// counts from here.
    /// </summary>
    float since;
    bool isFollowed, hasLeft, fromBehind;

    public ShotWatch(Match match, HumanController hand)
    {
        this.match = match;
        this.hand = hand;
        goalie = match.AITeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;
        match.Puck.OnShot.Add(this, _ =>
        {
            hasLeft = true;
            fromBehind = IsPastGoalLine;
            since = Time.Now;
        });
        match.StateManager.goalKeeping.OnGoalScored.Add(this, _ => End("goal"));
        match.OnHitByPuckShot.Add(this, (struck, _) => End(struck == goalie ? "costs the goalie energy" : "hits a skater"));
    }

    public List<string> Ends { get; } = [];

    Player? Shooter => match.PossessionPlayer is { } carrier && carrier == hand.ControlledPlayer ? carrier : null;
    bool IsPastGoalLine => match.Puck.RinkPosition.Y * match.HumanTeam!.forwardZValue > RinkConstants.kGoalLineOffset;
    bool IsBesideGoal => MathF.Abs(match.Puck.RinkPosition.X) > RinkConstants.kGoalSize.X / 2;

    /// <summary>Call it when he presses SHOOT. Only what is pressed close before the goal is followed.</summary>
    public void Press()
    {
        if (Shooter is not { } shooter) return;
        var goal = new Vector2(0, shooter.team.forwardZValue * RinkConstants.kGoalLineOffset);
        if (Vector2.Distance(shooter.RinkPosition, goal) <= CloseUp) Follow();
    }

    public void FollowWindUps() => match.OnSlapShotStateEnter.Add(this, shooter =>
    {
        if (shooter == hand.ControlledPlayer) Follow();
    });

    /// <summary>Call it in every frame.</summary>
    public void Step()
    {
        if (!isFollowed) return;
        if (Shooter is { Motion.CurrentAnimationState: AnimationState.SlapShot }) since = Time.Now;
        // A loose puck, or one that a mate has, ends nothing yet.
        if (!hasLeft && match.PossessionPlayer is { } taker && taker.team != goalie.team.OpposingTeam)
            End(taker == goalie ? "the goalie takes the puck first" : "an opponent takes the puck first");
        else if (hasLeft && fromBehind) End("is shot from behind the net");
        else if (hasLeft && IsPastGoalLine && IsBesideGoal) End("goes wide");
        else if (Time.Now - since > EndsWithin) End(hasLeft ? "brings nothing" : "doesn't come");
    }

    void Follow()
    {
        // A second press meanwhile changes nothing, not even the time. fromBehind needs no reset
        // below, as it is read only once hasLeft is set, and the shot sets both.
        if (isFollowed) return;
        isFollowed = true;
        hasLeft = false;
        since = Time.Now;
    }

    void End(string how)
    {
        // Events also come when nothing is followed. The first ending counts: a puck that hits the
        // goalie and then goes in adds no goal.
        if (isFollowed) Ends.Add(how);
        isFollowed = false;
    }
}
