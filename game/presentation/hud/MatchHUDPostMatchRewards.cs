namespace ZazovaZido;

/// <summary>The result at the end of a match, with what each side did in it, or with what was won from a boss.</summary>
public sealed class MatchHUDPostMatchRewards : MatchHUDPanel
{
    public const string ShowTrigger = "Show";

    /// <summary>Holds the result, and below it one of the two panels.</summary>
    public required SceneObject Page;
    public required SceneObject SummaryPanel, BossSummaryPanel, BossRewardsParent, BossNoRewards, ContinueButton;

    /// <summary>For a match that the club plays at home.</summary>
    public required SceneObject GateMoneyLine;

    /// <summary>By the type of the reward.</summary>
    public required IReadOnlyList<Template> RewardTemplates;
    public required Button Continue;
    public required TeamBadge TeamInfoHome, TeamInfoAway;
    public required Text HeaderText, GateMoney;
    public required Comparison Shots, Possession, Checks, Faceoffs;

    /// <summary>One figure of both sides, and a bar that they share by it.</summary>
    public sealed record Comparison(Text Home, Text Away, Image HomeBar, Image AwayBar)
    {
        public void Show(int home, int away, KitData homeKit, KitData awayKit, bool inPercent = false)
        {
            float both = Math.Max(home + away, 1);
            Home.Value = Written(home);
            Away.Value = Written(away);
            HomeBar.FillAmount = home / both;
            AwayBar.FillAmount = away / both;
            HomeBar.Color = BrightColour(homeKit);
            AwayBar.Color = BrightColour(awayKit);
            if (AreAlike(HomeBar.Color, AwayBar.Color))
                AwayBar.Color = AreAlike(HomeBar.Color, Color.White) ? new(0.5f, 0.5f, 0.5f) : Color.White;

            string Written(int figure) => inPercent ? Localisation.Format("Generic/Percent", figure) : $"{figure}";
        }

        // A black kit would vanish in the bar's groove.
        static Color BrightColour(KitData kit) => kit.BaseColourLuminance > 0.2f ? kit.BaseColour : kit.SecondColour;

        static bool AreAlike(Color one, Color other) =>
            MathF.Abs(one.R - other.R) + MathF.Abs(one.G - other.G) + MathF.Abs(one.B - other.B) < 0.4f;
    }

    /// <summary>For a layout that has a skip button: it was pressed since the result appeared.</summary>
    public bool SkipPressed { get; private set; }

    public void OnButtonSkip() => SkipPressed = true;
    public void OnButtonContinue() => Match.StateManager.StateMachine.Skip();

    /// <summary>For the back key: a match that is over can neither be paused nor quit.</summary>
    public void LeaveIfOffered()
    {
        if (ContinueButton.ActiveSelf) OnButtonContinue();
    }

    /// <summary>
    /// Called by the screen's animation, late enough that a key still pressed for play doesn't sweep the result away.
    /// </summary>
    public void SetStateWaitForUserInput() => ContinueButton.SetActive(true);

    public static void AwardReward(GameMode.Reward reward)
    {
        if (!reward.Pay()) Metrics.GenericException("MatchHUDPostMatchRewards.AwardReward currency is null");
    }

    public void ShowRewards(List<GameMode.Reward> rewards)
    {
        BossNoRewards.SetActive(rewards.Count == 0);
        foreach (var reward in rewards) ArcadeRewardInfo.Create(RewardTemplates, reward, BossRewardsParent);
    }

    /// <summary>The loader pays it as it books the result.</summary>
    public void ShowGateMoney(int cash)
    {
        GateMoneyLine.SetActive(cash > 0);
        GateMoney.Value = cash.GetLocalisedString();
    }

    protected override void Connect()
    {
        Listen(Continue.OnClick, OnButtonContinue);
        OnEnter(StatePaths.MatchResults, ShowResult);
        OnExit(StatePaths.MatchResults, () => Page.SetActive(false));
    }

    void ShowResult()
    {
        // Without a human the state is over at once.
        if (Match.HumanTeam is null) return;
        var boss = Match.Observers.OfType<BossMatch>().FirstOrDefault();
        Page.SetActive(true);
        SummaryPanel.SetActive(boss is null);
        BossSummaryPanel.SetActive(boss is not null);
        if (boss is not null) ShowRewards(boss.CollectedRewards);
        ShowGateMoney(MatchLoader.Instance?.GateMoney ?? 0);
        SkipPressed = false;
        Owner.Get<Animator>()!.SetTrigger(ShowTrigger);
        bool humanWon = Match.WinningTeamAtMatchComplete is { humanControl: true };
        HeaderText.Value = Localisation.Get(humanWon ? "ArcadePostMatch/Win" : "ArcadePostMatch/Lose");
        SoundResult(humanWon);
        ShowTeam(TeamInfoHome, Match.HomeTeam);
        ShowTeam(TeamInfoAway, Match.AwayTeam);
        Compare(Shots, team => Total(team, period => period.ShotStats.Count));
        Compare(Possession, Match.MatchStats.GetMatchPossessionPercentage, inPercent: true);
        Compare(Checks,
            team => Total(team, period => period.PlayerStats.Sum(one => one.BodyCheckCount + one.PokeCheckSuccessfulCount)));
        Compare(Faceoffs, team => Total(team, period => period.FaceoffWins));
    }

    void SoundResult(bool humanWon)
    {
        Match.Stadium.crowd?.OnResult(humanWon);
        var organ = Match.Owner.Below<MatchAudio>();
        if (humanWon) organ?.PlayPostMatchWin();
        else organ?.PlayPostMatchLose();
    }

    void ShowTeam(TeamBadge badge, Team team)
    {
        badge.Show(team);
        badge.TeamScore?.Set(Match.FinalScoreOf(team));
    }

    int Total(Team team, Func<MatchStats.TeamPeriodStats, int> count) => Match.MatchStats.AllPeriodsOf(team).Sum(count);

    void Compare(Comparison row, Func<Team, int> count, bool inPercent = false) => row.Show(
        count(Match.HomeTeam), count(Match.AwayTeam),
        Match.HomeTeam.teamData.ActiveKit!, Match.AwayTeam.teamData.ActiveKit!, inPercent);
}
