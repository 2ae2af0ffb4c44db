namespace Blueline.Bench;

/// <summary>Plays a match to its end and counts what happened in it.</summary>
sealed class MatchTally
{
    Match match;
    readonly HashSet<Player> skatersWithPuck = [];
    readonly List<StopPlayInfo.Reason> calls = [];
    Team? passingTeam;
    float untouchedSeconds, homeSeconds, awaySeconds, lastLook = Time.Now;

    public int HomeGoals, AwayGoals, Shots, Saves, Smothers, Passes, PassesReceived, BodyChecks, PokeChecks, Knockouts;
    public int ShootoutTurns, ShootoutGoals;
    public int PanesBroken;
    public float LongestUntouched;

    public MatchTally(HeadlessMatch played)
    {
        match = played.Match;
        match.OnPlayerShotHitEventStart.Add(this, _ => Shots++);
        match.OnShotSaved.Add(this, (goalie, _) => CountSave(goalie));
        match.OnBodyCheckHitInRange.Add(this, (_, _) => BodyChecks++);
        match.OnPokeCheckHitInRange.Add(this, (_, _) => PokeChecks++);
        match.OnEnergyEmptied.Add(this, (player, _) => Knockouts += player.IsOutfield ? 1 : 0);
        match.Puck.OnChangedPossession.Add(this, CountPass);
        match.Puck.OnShotReflected.Add(this, () => untouchedSeconds = 0);
        FollowReferees(match.StateManager);
        match.OnGlassShattered.Add(this, _ => PanesBroken++);
        match.Puck.OnSmashThroughGlass.Add(this, (_, _) => PanesBroken++);
        for (; !played.IsOver; played.Step()) Watch(played.InPlay);

        // Hundreds of tallies are kept, and a match takes 10 MB.
        SkatersWhoHadThePuck = skatersWithPuck.Count;
        skatersWithPuck.Clear();
        passingTeam = null;
        match = null!;
    }

    public int Goals => HomeGoals + AwayGoals;
    public float HomePossessionPercent => 100 * homeSeconds / (homeSeconds + awaySeconds);
    public int SkatersWhoHadThePuck { get; }

    public int Calls(params StopPlayInfo.Reason[] reasons) => calls.Count(reasons.Contains);

    void FollowReferees(MatchStateManager keepers)
    {
        var outOfPlay = (MatchStateOutOfPlay)keepers.State(StatePaths.OutOfPlay);
        outOfPlay.OnEnterState.Add(this, () =>
        {
            if (outOfPlay.StopPlayInfo is { Penalty: false } stop) calls.Add(stop.StopReason);
        });
        keepers.sinBinKeeping.onConvertDelayPenalties.Add(this, timer => calls.Add(timer.penaltyType));
        keepers.State(StatePaths.ShootoutInPlay).OnEnterState.Add(this, () => ShootoutTurns++);
        keepers.goalKeeping.OnGoalScored.Add(this, _ => ShootoutGoals += keepers.timeKeeping.InShootout ? 1 : 0);
    }

    void CountSave(Player goalie)
    {
        untouchedSeconds = 0;
        if (match.PossessionPlayer == goalie) Smothers++;
        else Saves++;
    }

    void CountPass(Player? from, Player? to)
    {
        if (to is null)
        {
            if (from?.Motion.CurrentAnimationState != AnimationState.Pass) return;
            passingTeam = from.team;
            Passes++;
            return;
        }
        if (to.team == passingTeam && to == to.team.teamAI.ExpectedNextPossessionPlayer) PassesReceived++;
        if (to.IsOutfield) skatersWithPuck.Add(to);
        passingTeam = null;
    }

    void Watch(bool inPlay)
    {
        float passed = Time.Now - lastLook;
        lastLook = Time.Now;
        HomeGoals = match.HomeTeam.score;
        AwayGoals = match.AwayTeam.score;
        untouchedSeconds = inPlay && match.PossessionPlayer is null ? untouchedSeconds + passed : 0;
        LongestUntouched = MathF.Max(LongestUntouched, untouchedSeconds);
        if (inPlay && match.HomeTeam.teamAI.possession) homeSeconds += passed;
        if (inPlay && match.AwayTeam.teamAI.possession) awaySeconds += passed;
    }
}
