using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>What happened to the player in one league match.</summary>
/// <param name="Calls">Against him, by their kinds.</param>
/// <param name="OtherCalls">Against his opponents.</param>
/// <param name="Losses">How the puck came to his opponents.</param>
/// <param name="FartherSwitches">How often he was given somebody who is farther from the puck.</param>
/// <param name="DeafFrames">In which he held a direction, and nobody moved that way.</param>
/// <param name="Checks">How often he pressed CHECK beside the carrier.</param>
/// <param name="LateChecks">They came when he had long let go.</param>
/// <param name="CloseShots">How those ended that he pressed right before the goal.</param>
/// <param name="WindUps">And those that he wound up for, from anywhere.</param>
sealed record HabitTally(int Scored, int Conceded, int Frames, int ShortFrames, List<string> Calls, List<string> OtherCalls,
    List<string> Losses, int FartherSwitches, int DeafFrames, int Checks, int IgnoredChecks, int LateChecks,
    List<string> CloseShots, List<string> WindUps);

/// <summary>Plays a match of the first league with the founding squad, and counts what a player would complain about.</summary>
sealed class HabitMatch
{
    const int DeafAfter = 30, RecentPress = 12, MostFrames = 60 * 60 * 15;
    const float Moving = 0.5f, Farther = 1, AtTheBoards = 2;

    readonly Match match;
    readonly KeyPlayer player;
    readonly HumanGameControls controls;
    readonly Team own;
    readonly CheckWatch checks;
    readonly ShotWatch closeShots, windUps;
    readonly List<string> calls = [], otherCalls = [], losses = [];
    Player? steered;
    string? leftBy;
    bool isTaken;
    int askedAt, frames, shortFrames, fartherSwitches, deafFrames, held;

    public HabitMatch(int seed)
    {
        HeadlessMatch.NewWorld(seed);
        FrontEndScripts.Start(HeadlessMatch.StepUntil);
        for (int won = 0; won < RungMatches.MatchesOfAVeteran; won++) UserStatsAccessor.MatchCompleted(won: true);
        LeagueScripts.Runner.OnTournamentPlayClicked();
        match = FrontEndScripts.AwaitMatch(HeadlessMatch.StepUntil);
        own = match.HumanTeam!;
        controls = match.Observers.OfType<HumanGameControls>().Single();
        checks = new(match, controls.HumanController);
        closeShots = new(match, controls.HumanController);
        windUps = new(match, controls.HumanController);
        windUps.FollowWindUps();
        player = new(match, seed, Hold);
        FollowCalls(match.StateManager);
        FollowPuck();
    }

    bool InPlay => match.StateManager.timeKeeping is { inPlay: true, InShootout: false };

    public HabitTally Play()
    {
        var result = match.StateManager.State(StatePaths.MatchResults);
        int latest = Time.Frame + MostFrames;
        while (!result.Active)
        {
            if (Time.Frame > latest)
                throw new TimeoutException(
                    $"The match of seed {World.Current.Seed} stays in {match.StateManager.StateMachine.CurrentPath}.");
            player.Step();
            World.Current.Step();
            CountLoss();
            checks.Step();
            closeShots.Step();
            windUps.Step();
            if (InPlay && !match.SpecialAbilityManager.TimeFrozen) Watch();
            else steered = null;
        }
        return new(own.score, own.OpposingTeam.score, frames, shortFrames, calls, otherCalls, losses, fartherSwitches,
            deafFrames, checks.Presses, checks.Ignored, checks.Late, closeShots.Ends, windUps.Ends);
    }

    void Hold(Key key, bool down)
    {
        if (key == Key.J && down) askedAt = Time.Frame;
        if (key == Key.K)
        {
            checks.Hold(down);
            if (down) closeShots.Press();
        }
        Input.Feed.Hold(key, down);
    }

    void FollowCalls(MatchStateManager keepers)
    {
        var outOfPlay = (MatchStateOutOfPlay)keepers.State(StatePaths.OutOfPlay);
        outOfPlay.OnEnterState.Add(this, () =>
        {
            if (outOfPlay.StopPlayInfo is { Penalty: false, TargetPlayer: { } offender } stop) Call(offender, stop.StopReason);
        });
        keepers.sinBinKeeping.onPlayerStartPenalty.Add(this, timer => Call(timer.player, timer.penaltyType));
        keepers.goalKeeping.OnGoalScored.Add(this, goal =>
        {
            if (goal.OwnGoal && goal.ScoringPlayer!.team == own) losses.Add("own goal");
        });
    }

    void Call(Player offender, StopPlayInfo.Reason reason) => (offender.team == own ? calls : otherCalls).Add($"{reason}");

    void FollowPuck()
    {
        match.OnBodyCheckSucceeded.Add(this, (_, victim) => BlameCheck(victim, "body check"));
        match.OnPokeCheckSucceeded.Add(this, (_, victim) => BlameCheck(victim, "poke check"));
        match.Puck.OnChangedPossession.Add(this, (from, to) =>
        {
            if (from?.team == own) leftBy = HowItLeft(from);
            if (to?.team == own) leftBy = null;
            isTaken = to is not null && to.team != own;
        });
    }

    /// <summary>He who pokes has the puck before his check is told.</summary>
    void BlameCheck(Player? victim, string check)
    {
        if (victim?.team == own) leftBy = check;
    }

    /// <summary>A shot is no loss.</summary>
    static string? HowItLeft(Player carrier) => carrier.Motion.CurrentAnimationState switch
    {
        AnimationState.WristShot or AnimationState.SlapShotRelease => null,
        AnimationState.Pass => "pass",
        AnimationState.Clearance => "clearance",
        _ when carrier.IsGoalieOrExtra => "goalie",
        _ when MathF.Abs(carrier.RinkPosition.X) > RinkConstants.kHalfRinkWidth - AtTheBoards
            || MathF.Abs(carrier.RinkPosition.Y) > RinkConstants.kHalfRinkLength - AtTheBoards => "at the boards",
        _ => "in the open",
    };

    void CountLoss()
    {
        if (isTaken && InPlay && leftBy is not null) losses.Add(leftBy);
        if (isTaken || !InPlay) leftBy = null;
        isTaken = false;
    }

    void Watch()
    {
        frames++;
        if (match.StateManager.sinBinKeeping.GetPenalisedPlayerCount(own) > 0) shortFrames++;
        var now = controls.HumanController.ControlledPlayer;
        if (now != steered) held = 0;
        if (now is not null && steered is { CanChase: true } && now != steered && !own.teamAI.possession
            && Time.Frame - askedAt > RecentPress && ToPuck(now) > ToPuck(steered) + Farther) fartherSwitches++;
        steered = now;
        if (now is not null) ListenToStick(now);
    }

    void ListenToStick(Player me)
    {
        var wish = controls.GameControls.ReadJoypad(PanelNames.Movement) * own.forwardZValue;
        bool isIgnored = wish != Vector2.Zero && Vector2.Dot(me.Motion.CurrentVelocityVector, wish) < Moving;
        held = isIgnored ? held + 1 : 0;
        if (held > DeafAfter) deafFrames++;
    }

    float ToPuck(Player one) => Vector2.Distance(one.RinkPosition, match.Puck.RinkPosition);
}
