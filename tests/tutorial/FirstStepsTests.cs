using Blueline.Tools;
using Nimbar.Cloud;
using static ZazovaZido.TutorialConstants;

namespace Blueline.Tests;

public sealed class FirstStepsTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    static TutorialProgressData Events => FranchiseTeamManager.Instance!.GetFranchise().Tutorials;
    static string? Step => Lessons.Pointer?.Owner.Name;

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(false), InlineData(true)]
    public void ANewcomerIsLedToHisSecondCharacterEvenIfTheGameEndsAtEveryStep(bool restarting)
    {
        var steps = new List<string>();
        var newcomer = Start();
        for (int frames = 0; !Newcomer.IsFree; frames++)
        {
            if (frames > 30_000) Assert.Fail($"Stuck in {Front.MenuName} after {string.Join(' ', steps)}");
            if (Newcomer.RunningMatch is { } match) End(match, won: true);
            else if (Step is not { } step || steps.Contains(step)) newcomer.Step();
            else
            {
                steps.Add(step);
                if (restarting) newcomer = Start();
            }
        }

        string[] expected = ["FirstMatch", "Unlock", "Unlocked", "Mode", "RemovePlayer", "AddPlayer", "SecondMatch", "Upgrade"];
        Assert.Equal(expected, steps.Select(step => step.Split('/')[1]).Intersect(expected));
        var signing = PlayerCollectionController.Instance!.GetCollectionPlayerFromID(7)!;
        PlayerCollectionController.Instance.GetNextLevelCharacterTokensFill(signing, out int spareTokens, out _);
        Assert.Equal((2, 2, 0), (UserStatsAccessor.MatchesWon, signing.ArcadeAttributes.Level, spareTokens));
    }

    [Fact]
    public void WhoeverTapsThreeTimesASecondStillSeesHisClubAndTheFirstStep()
    {
        Front.Start(newcomer: true, prepare: () => FranchiseTeamManager.Instance!.DisableTutorials = false);
        int clubFrames = 0, stepFrames = 0;
        for (int frame = 0; !MatchLoader.Instance!.IsBusy; frame++)
        {
            if (frame % 20 == 0) Input.Feed.Press(Key.Enter);
            else Input.Feed.Release(Key.Enter);
            World.Current.Step();
            if (Front.MenuName == MenuNames.ClubEditor) clubFrames++;
            else if (Step is not null) stepFrames++;
        }
        Assert.InRange(clubFrames, 80, 200);
        Assert.InRange(stepFrames, 42, 120);
    }

    [Fact]
    public void AGameThatEndsWhileTheTurntableSpinsUpAsksForTheSamePressAgain()
    {
        var interruptedAtWins = new HashSet<int>();
        var newcomer = Start();
        for (int frames = 0; !Newcomer.IsFree; frames++)
        {
            if (frames > 30_000) Assert.Fail($"Stuck in {Front.MenuName} at {Step}");
            bool spins = World.Running<UpgradeCeremony>().Any(ceremony => ceremony.IsRunning);
            if (Newcomer.RunningMatch is { } match) End(match, won: true);
            else if (spins && interruptedAtWins.Add(UserStatsAccessor.MatchesWon)) newcomer = Start();
            else newcomer.Step();
        }

        Assert.Equal([1, 2], interruptedAtWins);
        Assert.Equal(2, CharacterScripts.Named("Caveman").ArcadeAttributes.Level);
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2)]
    public void WhoLosesHisFirstMatchMayLookAroundAndWhateverHeWinsAndBuysIsLedOn(int leagueWins)
    {
        var newcomer = Start();
        while (Newcomer.RunningMatch is null) newcomer.Step();
        End(Newcomer.RunningMatch, won: false);
        Front.Settle();
        Assert.Equal(("Steps/FirstWin", false), (Step, UITutorialHighlighter.IsAnyOn));

        for (int win = 0; win < leagueWins; win++) UserStatsAccessor.MatchCompleted(won: true);
        if (leagueWins > 0) Events.AddEvent(kPlayPressed);
        if (leagueWins > 1) SpendEarly();
        for (int frames = 0; !Newcomer.IsFree; frames++)
        {
            if (frames > 30_000) Assert.Fail($"Stuck in {Front.MenuName} at {Step}");
            if (frames % 60 == 0) Assert.DoesNotContain("+0", Hands.Shown);
            if (Newcomer.RunningMatch is { } match) End(match, won: true);
            else newcomer.Step();
        }
    }

    [Fact]
    public void WhoCannotPayForHisFirstSigningIsPraisedForNoneAndSignsOnceHeHasTheCash()
    {
        var steps = new HashSet<string?>();
        var newcomer = Start();
        var cash = EconomyController.Instance!.GetCashCurrency()!;
        for (int frames = 0; !Newcomer.IsFree; frames++)
        {
            if (frames > 30_000) Assert.Fail($"Stuck in {Front.MenuName} at {Step}");
            steps.Add(Step);
            if (Step == "Steps/FirstMatch") cash.DeductCurrency(cash.Balance);
            if (Newcomer.RunningMatch is { } match) End(match, won: true);
            else newcomer.Step();
        }
        Front.Settle();
        Assert.Equal(("Steps/Unlock", null, false), (steps.Last(step => step is not null), Step, UITutorialHighlighter.IsAnyOn));

        var signing = PlayerCollectionController.Instance!.GetCollectionPlayerFromID(7)!;
        Assert.True(PlayerCollectionController.IsLocked(signing));
        Front.Navigation.PopupNavigateBack(closeAll: true);
        Front.Settle();
        Hands.Tap(Key.Escape);
        Front.Settle();
        Assert.Equal((MenuNames.Hub, null), (Front.MenuName, Step));

        cash.AwardCurrency(1000, applyMultiplier: false);
        Front.Open<ArcadePlayerUpgrade>().OnUpgradePressed();
        Front.Settle(8);
        Assert.Equal((false, null), (PlayerCollectionController.IsLocked(signing), Step));
    }

    [Fact]
    public void WhileAStepWaitsKeysAndMouseReachOnlyItsButtonAndTheSettings()
    {
        Start();
        Front.Settle();
        Hands.Tap(Key.Tab, Key.Left, Key.Up, Key.Left);
        foreach (var button in World.Running<Button>().ToList().Where(button => !button.IsSelected))
            Hands.Click(button.Owner.Rect.ScreenCenter);
        Front.Settle();
        Assert.Equal((MenuNames.Hub, null), (Front.MenuName, Front.PopupName));

        Input.Feed.Press(Key.Left);
        Hands.Tap(Key.Enter);
        Assert.True(MatchLoader.Instance!.IsBusy);
    }

    /// <summary>Ann has never typed a name. Ben types hers, and then his own.</summary>
    [Theory]
    [InlineData("Steps/FirstMatch"), InlineData("Steps/Unlock")]
    public void FromEachStepSomebodyElseGetsToHisOwnGameAndTheNewcomerGoesOnWhereSheWas(string step)
    {
        var newcomer = Start();
        GoOnToStep();
        string? ann = CloudServices.CurrentUserID;
        string[] events = [.. Events.EventLog];
        Hands.Tap(Key.Tab, Key.Enter);
        Hands.Click(Localisation.Get("Settings/Account"));
        SignIn("Ann");
        Hands.Click(Localisation.Get("Settings/Players"));
        Hands.Click(Localisation.Get("Identity/SignOut"));
        Hands.Tap(Key.Escape);
        SignIn("Ben");
        Hands.Click(Localisation.Get("Identity/Switch"));
        Hands.Click(Localisation.Get("Identity/Continue"));
        Assert.Contains(Front.AwaitMatch().Observers, observer => observer is TutorialMatch);
        Assert.NotEqual(ann, CloudServices.CurrentUserID);

        Hands.Tap(Key.Escape, Key.Up, Key.Enter, Key.Left, Key.Enter);
        Play.Until(() => FrontEndScripts.IsSettled, within: 10);
        Hands.Click(Localisation.Format("Identity/BackTo", "ANN"));
        Front.Settle(1);
        Assert.Equal(ann, CloudServices.CurrentUserID);
        Assert.Equal(events, Events.EventLog);
        GoOnToStep();

        void GoOnToStep()
        {
            for (int frames = 0; Step != step; frames++)
            {
                if (frames > 10_000) Assert.Fail($"Stuck in {Front.MenuName} at {Step}");
                if (Newcomer.RunningMatch is { } match) End(match, won: true);
                else newcomer.Step();
            }
            Front.Settle();
        }
    }

    [Fact]
    public void TheStepsLightNeverKeepsAPlayerAtALockedCard()
    {
        var newcomer = Start(kFirstMatchTried, kPlayPressed, kCharacterUnlockedPressed, kGameModeViewed, kTeamSelectRemovePlayer);
        Front.Open(MenuNames.TeamSelect);
        for (int frame = 0; frame < 600 && !MatchLoader.Instance!.IsBusy; frame++) newcomer.Step();
        Assert.True(MatchLoader.Instance!.IsBusy);
    }

    [Fact]
    public void AFreePlayerIsShownTheLadderOnce()
    {
        var newcomer = Start(kCharacterUnlockedViewed2, kForceUpgrade);
        Front.Open(MenuNames.LevelProgression);
        Assert.Equal("Steps/Opponent", Step);
        for (int frame = 0; frame < 300 && !MatchLoader.Instance!.IsBusy; frame++) newcomer.Step();
        Assert.True(Events.HasEventFired(kOpponentSelectPlay));
    }

    [Fact]
    public void AToggleStepEndsWhenOneGoesOnAndThenRecordsAndCallsBack()
    {
        Start();
        Toggle chosen = new(), automatic = new();
        var hint = New("Hint").Inactive();
        var step = new MultiToggleTutorial
        {
            IfEvent = [kFranchiseCreated], UnlessEvent = ["done"], EventsToSetOnPress = ["done"], EventsToClear = [kMatchPlayed],
            TriggerToggles = [chosen, automatic], AutoToggle = automatic, ObjectsToShow = [hint],
        };
        World.Spawn(New("Screen", step, hint, New("One", chosen), New("Other", automatic)));
        chosen.IsOn = true;
        int calls = 0;
        step.RunActionWithCallback(() => calls++);
        step.RunAction();
        chosen.IsOn = false;
        Assert.Equal((true, true, false), (step.IsActive(), hint.ActiveSelf, Events.HasEventFired(kMatchPlayed)));

        chosen.IsOn = true;
        Assert.Equal((1, true, false, false), (calls, automatic.IsOn, hint.ActiveSelf, step.ConditionsMet()));
    }

    static void SignIn(string name)
    {
        Hands.Click(Localisation.Get("Settings/Players"));
        Hands.Click(Localisation.Get("Identity/SignIn"));
        Front.Settle();
        Input.Feed.Type(name);
        Hands.Click(Localisation.Get("TestAccount/Use"));
        Front.Settle(1);
    }

    /// <summary>He upgrades a starter, and has the tokens of whom he is to win, but doesn't sign him.</summary>
    static void SpendEarly()
    {
        CharacterScripts.GiveTokensForNextLevel("Viking");
        CharacterScripts.GiveTokensForNextLevel("Caveman");
        PlayerCollectionController.Instance!.SelectedPlayerID = CharacterScripts.Named("Viking").PlayerId;
        Front.Open<ArcadePlayerUpgrade>().OnUpgradePressed();
        Front.Settle(8);
        Assert.Equal(2, CharacterScripts.Named("Viking").ArcadeAttributes.Level);
        Hands.Tap(Key.Escape);
        Front.Settle();
    }

    static void End(Match match, bool won)
    {
        Front.AwaitMatch();
        (won ? match.HumanTeam! : match.AITeam).score = 9;
        Front.ShowResult(match);
        Front.Leave(match.For(1));
    }

    Newcomer Start(params string[] events)
    {
        Front.Start(dataFolder: folder.Path, prepare: () =>
        {
            FranchiseTeamManager.Instance!.DisableTutorials = false;
            foreach (string name in events) Events.AddEvent(name);
        });
        return new(() => World.Current.Step(), Input.Feed.Hold);
    }
}
