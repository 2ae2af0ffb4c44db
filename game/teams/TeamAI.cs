namespace ZazovaZido;

/// <summary>The decision maker of a team, the human's too: its tactic, its formation, and who goes for the puck.</summary>
public sealed partial class TeamAI : Component
{
    public enum Tactic { Normal, FullDefense, DesperateOffense }

    const float LastMinute = 60, LongestShift = 30, PullGoalieSecondsLeft = 20;
    const float LastMinuteAggression = 0.8f;

    public required Team team;
    public Tactic tactic;
    public float chaseDelay;
    public float checkDelay;
    public bool training;

    /// <summary>The team has the puck; written by the possession keeper.</summary>
    public bool possession;

    /// <summary>What the score asks for. A penalty overrules it as long as it lasts.</summary>
    Tactic tacticForScore;

    public Player? ExpectedNextPossessionPlayer { get; set; }

    /// <summary>The game time at which the expectation lapses.</summary>
    public float ExpectedNextPossessionPlayerTime { get; set; }

    public Vector2 TeamHeading => new(0, team.forwardZValue);
    public TeamAI OpposingTeamAI => team.OpposingTeam.teamAI;

    public int ForwardPlayerCount => team.ActiveRinkPlayers.Count
        - (team.GetFormationPlayer(PlayerPosition.GoalieOrExtra) is { IsGoalieOrExtra: true } ? 1 : 0);

    public Player NearestPlayerToPuck =>
        NearestSkaterToPuck(static _ => true) ?? throw new InvalidOperationException($"{Owner.Name} has no skater.");

    /// <summary>When nobody can chase, the nearest of all.</summary>
    public Player NearestPlayerFitToChase => NearestSkaterToPuck(static player => player.CanChase) ?? NearestPlayerToPuck;

    /// <summary>When all skaters are behind their goal line, the nearest of them.</summary>
    public Player NearestPlayerToPuckNotBehindOwnGoalLine =>
        NearestSkaterToPuck(static player => player.CurrentRinkZone != RinkConstants.RinkZone.DefensiveBehindGoal)
            ?? NearestPlayerToPuck;

    protected override StepOrder Order => StepOrder.Teams;

    Puck Puck => team.match.Puck;
    TimeKeeping Clock => team.match.StateManager.timeKeeping;
    RinkConstants.RinkZone PuckZone => Puck.GetCurrentRinkZone(team.forwardZValue);

    protected override void Started()
    {
        team ??= Owner.Get<Team>()!;

        // A match that begins at a faceoff has chosen its spots before the team is started.
        if (setupSpots is null)
            CurrentSetupPositionName = $"5{RinkConstants.GetId(RinkConstants.RinkFaceoffLocation.Center, team.forwardZValue)}";
    }

    protected override void Step()
    {
        DecideLine();
        if (!DebugConstants.kDisableAIDecidePullGoalie) DecidePullGoalie();
        DecideFormation();
        DecideFormationPositionSwaps();
        DecideChaser(false, Time.Delta);
    }

    protected override void LateStep()
    {
        // While a super power freezes time, a pass comes no nearer.
        if (team.match.SpecialAbilityManager.TimeFrozen) ExpectedNextPossessionPlayerTime += Time.Delta;
        if (Time.Now > ExpectedNextPossessionPlayerTime)
        {
            ExpectedNextPossessionPlayer = null;
            ExpectedNextPossessionPlayerTime = 0;
        }
    }

    public static void DoActionOnPlayers(List<Player> players, Action<PlayerStateManager> action)
    {
        foreach (var player in players) action(player.stateManager);
    }

    public static void DoActionOnPlayers(List<Player> players, Action<TeamAI, PlayerStateManager> action)
    {
        foreach (var player in players) action(player.team.teamAI, player.stateManager);
    }

    public static void DoActionOnPlayersWithRandomTime(List<Player> players,
        Action<PlayerStateManager> action, float maximumRandomDuration)
    {
        foreach (var player in players) player.stateManager.DoActionAfterRandomTime(action, maximumRandomDuration);
    }

    public static void DoActionOnPlayersWithRandomTime(
        List<Player> players, Action<TeamAI, PlayerStateManager> action, float maximumRandomDuration) =>
        DoActionOnPlayersWithRandomTime(players, manager => action(manager.player.team.teamAI, manager), maximumRandomDuration);

    void DecideLine()
    {
        FranchiseLineStrategy.Instruct(team);
        DecideTactics();
        if (team.currentAdvantage != Rulebook.AdvantageType.NoAdvantage || Clock.RemainingMatchRealtime < LastMinute)
            team.PrepareLineChange();
        else if (team.CurrentLineRealtimeDuration > LongestShift)
            team.PrepareLineCycle();
    }

    void DecideTactics()
    {
        if (Clock.currentPeriodType == Rulebook.PeriodType.Shootout) return;
        bool lastMinute = Clock.RemainingMatchRealtime <= LastMinute;
        int advantage = (int)team.currentAdvantage, lead = team.score - team.OpposingTeam.score;

        // A late equaliser changes nothing: who needed it presses on. The shell of a penalty kill ends with the penalty.
        if (!lastMinute) tacticForScore = Tactic.Normal;
        else if (lead != 0) tacticForScore = lead < 0 ? Tactic.DesperateOffense : Tactic.FullDefense;
        tactic = advantage switch { < 0 => Tactic.FullDefense, > 0 => Tactic.Normal, _ => tacticForScore };

        float aggression = advantage > 0 ? 1 : AggressionOfTactic();
        if (lastMinute) aggression = MathF.Min(aggression, LastMinuteAggression);
        team.teamAttitude.defenseAggressionLevel = aggression + team.teamDifficultySettings.defenceAggressionAdjustment;
    }

    float AggressionOfTactic() => (tactic, team.CurrentLineData.PressureFormation) switch
    {
        (Tactic.FullDefense, _) => 0,
        (Tactic.DesperateOffense, _) => 1,
        (_, FormationConstants.Formation.Defensive) => 0.35f,
        (_, FormationConstants.Formation.Attacking) => 0.6f,
        _ => 0.5f,
    };

    void DecidePullGoalie()
    {
        if (!Clock.inPlay) team.PullGoalie = false;
        if (!Clock.inPlay || team.PullGoalie) return;
        int delayed = (int)team.delayAdvantage;
        bool lastChance = !team.humanControl && team.OpposingTeam.score - team.score is 1 or 2
            && Clock.RemainingMatchRealtime <= PullGoalieSecondsLeft && delayed >= 0
            && PuckZone >= RinkConstants.RinkZone.NeutralOffensive;
        if (delayed > 0 || (lastChance && possession)) team.PullGoalie = true;
    }

    Player? NearestSkaterToPuck(Func<Player, bool> isEligible)
    {
        Player? nearest = null;
        float least = float.PositiveInfinity;
        foreach (var player in team.ActiveRinkPlayers)
        {
            if (player.IsGoalieOrExtra || !isEligible(player)) continue;
            float distance = Vector3.DistanceSquared(player.Position, Puck.Position);
            if (distance < least)
            {
                nearest = player;
                least = distance;
            }
        }
        return nearest;
    }
}
