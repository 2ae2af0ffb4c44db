namespace ZazovaZido;

/// <summary>Score, clock and period; it also turns goals, whistles and mistimed faceoffs into messages.</summary>
public sealed partial class MatchHUDInPlay : MatchHUDPanel
{
    /// <summary>How long the user's own turn in a shootout lasts before he is told what to do.</summary>
    const float SecondsToShootoutTip = 6;

    public required TeamHUD HomeTeamHUD, AwayTeamHUD;
    public required Text Period;
    public required Text[] Times;
    public required SceneObject SuddenDeath, PullGoalieButton, FaceOffTapTip;
    public required MatchHUDLineChange LineChange;

    /// <summary>Two layouts of the panel; a boss match switches from the first to the second.</summary>
    public required SceneObject NormalMode, BossMode;
    public SceneObject? Shootout, FaceOffTip, ShootoutTip;
    public bool SkipPostMatch;
    public float FaceOffOutcomeMinimumMessageDuration = 1;

    float writtenTime, shootoutTipDue = float.PositiveInfinity;

    /// <summary>One side's half of the scoreboard.</summary>
    public sealed class TeamHUD : TeamBadge
    {
        public required SceneObject GoaliePulled, DelayedPenalty, Powerplay;
        public required Text TeamPowerplayTimeText;
        public required Image TeamKitImage;

        public Team Team { get; private set; } = null!;

        internal void Follow(Team team)
        {
            Team = team;
            Show(team);
            ShowShirt(TeamKitImage, team.teamData);
            WriteScore();
        }

        internal void WriteScore() => TeamScore?.Set(Team.match.RunningScoreOf(Team));

        internal void Update()
        {
            var sinBin = Team.match.StateManager.sinBinKeeping;
            GoaliePulled.SetActive(Team.PullGoalie);

            // A goal or the end of a period settles a penalty too, so the call alone doesn't tell.
            DelayedPenalty.SetActive(sinBin.GetDelayPenalisedPlayerCount(Team) > 0);
            Powerplay.SetActive(Team.currentAdvantage > 0);
            if (!Powerplay.ActiveSelf) return;
            float left = sinBin.GetRemainingPenaltyTime(Team.OpposingTeam);
            Span<char> line = stackalloc char[40];
            line.TryWrite($"PP. {StringHelpers.WriteTime(left, stackalloc char[32])}", out int length);
            TeamPowerplayTimeText.Set(line[..length]);
        }
    }

    bool IsOvertime => Clock.currentPeriodType == Rulebook.PeriodType.Overtime;

    public void OnPauseButton() => Match.OnPauseRequest.Raise();
    public void OnExitButton() => Match.OnExitRequest.Raise();
    public void OnPullGoalieButton() => Match.HumanTeam?.PullGoalie = true;
    public void ExitMatch() => World.Find<MatchGenerator>()?.EndMatch(Match.MatchEndReason.Quit, unloadScene: false);

    protected override void Connect()
    {
        FollowPeriods();
        FollowFaceoffs();
        OnEnter(StatePaths.OutOfPlay, PlayStopped);
        Listen(Match.StateManager.sinBinKeeping.onPlayerStartPenalty, PenaltyStarted);
        HomeTeamHUD.Follow(Match.HomeTeam);
        AwayTeamHUD.Follow(Match.AwayTeam);
        if (SkipPostMatch) OnEnter(StatePaths.MatchResults, () => Match.StateManager.StateMachine.Skip());
        LineChange.Setup(Root);
    }

    protected override void Started() => Listen(Match.StateManager.goalKeeping.OnGoalScored, GoalScored);

    protected override void Step()
    {
        WriteClock();
        HomeTeamHUD.Update();
        AwayTeamHUD.Update();
        PullGoalieButton.SetActive(Clock.inPlay && Clock.currentPeriodType == Rulebook.PeriodType.Regulation
            && !DebugConstants.kDisableHumanPullGoalieButton);
        FaceOffTapTip.SetActive(AwaitsTap);
        ShootoutTip?.SetActive(Time.Now >= shootoutTipDue);
        TellOtherPenalties();
    }

    void FollowPeriods()
    {
        OnEnter(StatePaths.StartPeriod, WritePeriod);
        OnEnter(StatePaths.PrepareFaceoff, () =>
        {
            Show();
            if (!IsOvertime) SuddenDeath.SetActive(false);
        });
        OnEnter(StatePaths.Replay, Hide);
        OnEnter(StatePaths.Rewind, Hide);
        OnEnter(StatePaths.InPlay, WritePeriod);
        OnEnter(StatePaths.InPlay, Show);
        OnExit(StatePaths.Period, Hide);
        OnEnter(StatePaths.Shootout, Show);
        OnExit(StatePaths.Shootout, Hide);
        OnEnter(StatePaths.Shootout, BeginShootout);
        OnEnter(StatePaths.ShootoutInPlay, () =>
        {
            if (Match.ShootingTeam is { humanControl: true }) shootoutTipDue = Time.Now + SecondsToShootoutTip;
        });
        OnExit(StatePaths.ShootoutInPlay, () => shootoutTipDue = float.PositiveInfinity);
        OnEnter(StatePaths.PostMatch, Hide);
    }

    void WritePeriod()
    {
        Period.Value = Clock.CurrentPeriodName;
        Shootout?.SetActive(false);
        SuddenDeath.SetActive(IsOvertime);
    }

    void BeginShootout()
    {
        Period.Value = "";
        Shootout?.SetActive(true);
        SuddenDeath.SetActive(false);
    }

    void WriteClock()
    {
        if (Clock.remainingTime == writtenTime) return;
        writtenTime = Clock.remainingTime;
        var time = StringHelpers.WriteTime(writtenTime, stackalloc char[32]);
        foreach (var text in Times) text.Set(time);
    }

    void WriteScores()
    {
        HomeTeamHUD.WriteScore();
        AwayTeamHUD.WriteScore();
    }
}
