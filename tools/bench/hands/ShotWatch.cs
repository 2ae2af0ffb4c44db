namespace Blueline.Bench;

/// <summary>Follows each shot that is pressed close before the goal to its end.</summary>
sealed class ShotWatch
{
    const float CloseUp = 6, EndsWithin = 2;

    readonly Match match;
    readonly HumanController hand;
    readonly Player goalie;
    float pressedAt;
    bool isFollowed, hasLeft;

    public ShotWatch(Match match, HumanController hand)
    {
        this.match = match;
        this.hand = hand;
        goalie = match.AITeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;
        match.Puck.OnShot.Add(this, _ => hasLeft = true);
        match.StateManager.goalKeeping.OnGoalScored.Add(this, _ => End("goal"));
        match.OnHitByPuckShot.Add(this, (struck, _) => End(struck == goalie ? "costs the goalie energy" : "hits a skater"));
    }

    public List<string> Ends { get; } = [];

    Player? Shooter => match.PossessionPlayer is { } carrier && carrier == hand.ControlledPlayer ? carrier : null;

    public void Press()
    {
        if (isFollowed || Shooter is not { } shooter) return;
        var goal = new Vector2(0, shooter.team.forwardZValue * RinkConstants.kGoalLineOffset);
        if (Vector2.Distance(shooter.RinkPosition, goal) > CloseUp) return;
        isFollowed = true;
        hasLeft = false;
        pressedAt = Time.Now;
    }

    /// <summary>Call it in every frame.</summary>
    public void Step()
    {
        if (!isFollowed) return;
        if (!hasLeft && match.PossessionPlayer is { } taker && taker.team != goalie.team.OpposingTeam)
            End(taker == goalie ? "the goalie takes the puck first" : "an opponent takes the puck first");
        else if (Time.Now - pressedAt > EndsWithin) End(hasLeft ? "brings nothing" : "doesn't come");
    }

    void End(string how)
    {
        if (isFollowed) Ends.Add(how);
        isFollowed = false;
    }
}
