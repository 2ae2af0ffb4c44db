namespace ZazovaZido;

// How the score sheet is filled in.
public sealed partial class MatchStats
{
    ShotStat? shotInProgress;
    ShootoutStat? shootoutAttempt;
    int shotIndex;
    bool puckHitPost;

    protected override void Created()
    {
        match = Owner.Get<Match>()!;
        periods = [.. Enumerable.Range(0, PeriodCountIncludingOvertime).Select(_ => new PeriodStats())];
    }

    protected override void Started()
    {
        periods[0].Played = true;
        var keepers = match.StateManager;
        Listen(match.Puck.OnShot, OnPuckShot);

        // A burst from the gun is one shot, whichever of its pucks goes in.
        Listen(match.OnPuckTommyGunFired, (_, _) =>
        {
            if (shotInProgress is null && !Clock.InShootout) RecordCarriersShot();
        });
        Listen(match.Puck.OnChangedPossession, OnChangedPossession);
        Listen(match.Puck.OnHitFrame, (_, _) => puckHitPost = true);
        Listen(keepers.goalKeeping.OnGoalScored, OnGoalScored);
        Listen(keepers.sinBinKeeping.onPlayerDelayPenalty,
            timer => SheetOf(timer.player.team).PenaltyStats.Add(new(timer.player)));
        Listen(Clock.onStartPeriod, (_, _) => CurrentPeriodStats.Played = true);

        var faceoff = (MatchStateFaceoff)keepers.State(StatePaths.Faceoff);
        Listen(faceoff.OnExitState, () => OnFaceOffEnded(faceoff.FaceoffWinningTeam));
        if (keepers.StateMachine[StatePaths.ShootoutSkateOn] is { } skateOn)
            Listen(skateOn.OnExitState, OnShootoutSkateOnExit);

        Listen(match.OnSpecialAbilityStart, ability => LineOf(ability.Player).SpecialAbilityUsedCount++);
        Listen(match.OnPokeCheckSucceeded, (checker, _) => LineOf(checker).PokeCheckSuccessfulCount++);
        Listen(match.OnBodyCheckHitInRange, (checker, _) => LineOf(checker).BodyCheckCount++);
        Listen(match.OnGlassShattered, player => LineOf(player).GlassSmashedCount++);
        Listen(match.OnEnergyEmptied, (_, source) =>
        {
            if (source is not null) LineOf(source).KnockDownCount++;
        });
    }

    protected override void Step()
    {
        if (!Clock.inPlay) return;
        CurrentPeriodStats.Elapsed += Time.Delta;
        if (match.PossessionPlayer is { team: var team })
            SheetOf(team).PossessionDurationRinkZone[(int)match.Puck.GetCurrentRinkZone(team.forwardZValue)] += Time.Delta;
    }

    TeamPeriodStats SheetOf(Team team) => CurrentPeriodTeamStats[GetTeamIndex(team)];

    PlayerStat LineOf(Player player)
    {
        var lines = SheetOf(player.team).PlayerStats;
        foreach (var line in lines)
            if (line.Player == player) return line;
        lines.Add(new(player));
        return lines[^1];
    }

    void OnFaceOffEnded(Team? winners)
    {
        if (winners is null) Log.Info("MatchStats: Face off apparently has no winner.");
        else SheetOf(winners).FaceoffWins++;
    }

    void OnShootoutSkateOnExit()
    {
        GetShootoutStats(match.ShootingTeam!).TurnsTaken++;
        shootoutAttempt = null;
    }

    ShootoutStat RecordShootoutAttempt(bool onTarget)
    {
        var shootout = GetShootoutStats(match.ShootingTeam!);
        shootoutAttempt = new() { ShotOnTarget = onTarget };
        shootout.PlayedShootout = true;
        shootout.ShootoutStat.Add(shootoutAttempt);
        return shootoutAttempt;
    }

    void OnPuckShot(Vector2? target)
    {
        if (Clock.InShootout)
        {
            RecordShootoutAttempt(onTarget: target is not null);
            return;
        }
        RecordCarriersShot();
    }

    void RecordCarriersShot()
    {
        var keeper = match.StateManager.possessionKeeping;
        ReadOnlySpan<Player?> latestFirst =
        [
            keeper.PossessionPlayer, keeper.PreviousPossessionPlayer, keeper.PreviousPreviousPossessionPlayer,
            keeper.EvenMorePreviousPossessionPlayer,
        ];
        var involved = latestFirst[(keeper.PossessionPlayer is null ? 1 : 0)..];
        bool byAbility = involved[0] is { stateManager.SpecialAbilityInProgress: true };
        puckHitPost = false;
        Record(keeper.PossessionTeam ?? match.HomeTeam, new()
        {
            ShotFromPosition = match.Puck.Position,
            ScoringPlayer = involved[0],
            AssistPlayer = involved[1],
            SecondAssistPlayer = involved[2],
            IsUnstoppable = match.Puck.Shot.IsUnstoppable,
            ShotType = byAbility ? PuckShot.ShotTypes.Special : match.Puck.Shot.ShotType,
        });
    }

    void Record(Team team, ShotStat shot)
    {
        var shots = SheetOf(team).ShotStats;
        shotIndex = shots.Count;
        shotInProgress = shot;
        shots.Add(shot);
    }

    void OnChangedPossession(Player? previous, Player? current)
    {
        if (current is null || Clock.InShootout) return;
        if (current.IsGoalieOrExtra) shotInProgress?.OnTarget = true;
        shotInProgress = null;
        shotIndex = -1;
    }

    void OnGoalScored(ScoredGoalInfo goal)
    {
        // A puck that is poked into the net was never shot, and must not be put down to an earlier turn.
        if (Clock.InShootout) (shootoutAttempt ?? RecordShootoutAttempt(onTarget: true)).ShotScored = true;
        else RecordGoal(goal);

        foreach (var team in match.Teams)
            SetWorstGoalDifference(team, Math.Min(GetWorstGoalDifference(team), team.score - team.OpposingTeam.score));
    }

    void RecordGoal(ScoredGoalInfo goal)
    {
        var team = match.FindTeam(goal.Goal, true);
        var crossedAt = match.Puck.Owner.Position;

        // Whoever carries or pokes the puck in has taken neither a wrist nor a slap shot, but the goal is his all the same.
        if (shotInProgress is null && goal is { ScoringPlayer: { } scorer, OwnGoal: false })
            Record(team, new()
            {
                ShotFromPosition = crossedAt,
                ScoringPlayer = scorer,
                ShotType = PuckShot.ShotTypes.Special,
            });
        if (shotInProgress is { } shot)
        {
            shot.OnTarget = true;
            shot.CrossedLinePosition = crossedAt;

            // Of the last carriers at the shot, one may be the scorer himself, and who played a long pass isn't among them.
            shot.AssistPlayer = goal.AssistPlayer;
            shot.SecondAssistPlayer = goal.SecondAssistPlayer;
        }
        SheetOf(team).GoalStats.Add(new(goal.OwnGoal, puckHitPost, crossedAt, shotIndex, goal.ScoringTeamAdvantage));
    }
}
