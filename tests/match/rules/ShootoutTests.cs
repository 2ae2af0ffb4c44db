using Blueline.Tools;
using static ZazovaZido.PenaltyMinigameConstants;

namespace Blueline.Tests;

public class ShootoutTests
{
    Match match = null!;

    MatchHUDShootoutMinigame Minigame => Hands.Hud.Shootout;
    MatchStateShootoutInPlay Attempt => (MatchStateShootoutInPlay)match.StateManager.State(StatePaths.ShootoutInPlay);
    Player Taker => match.ShootingTeam!.CurrentShootoutTaker!;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TwoComputerTeamsTakeTurnsWithAllTheirSkatersUntilOneHasWon(int seed)
    {
        Begin(Play.Even, seed);
        List<Player> takers = [Taker];
        Attempt.OnEnterState.Add(this, () => takers.Add(Taker));
        match.OnShootoutMinigameStart.Add(this, _ => Assert.Fail("Nobody is there to play the minigame."));
        match.Until(() => match.StateManager.State(StatePaths.ShootoutCelebrate).Active, within: 300);

        Assert.Equal(takers.Select((_, turn) => match.Teams[turn % 2].players[1 + turn / 2 % 3]), takers);
        Assert.NotNull(match.WinningTeamAtMatchComplete);
        Assert.Equal((0, 0), (match.HomeTeam.score, match.AwayTeam.score));
        match.ToTheEnd(within: 30);
    }

    [Theory]
    [InlineData("keys", true)]
    [InlineData("pad", true)]
    [InlineData("mouse", true)]
    [InlineData("keys", false)]
    [InlineData("mouse", false)]
    public void TheGoalieSavesWhenTheHumanPicksTheAreaOfTheShot(string device, bool right)
    {
        UntilComputerShoots();
        bool saved = false, thud = false;
        match.OnShotSaved.Add(this, (_, _) => saved = true);
        World.Current.OnRendered.Add(this, () => thud |= World.Running<AudioSource>()
            .Any(source => source.Voices.Any(voice => voice.Clip.Name.Contains("hit_by_puck"))));
        var puck = match.For(0.1f).Puck.Position;
        Assert.DoesNotContain(Minigame.MinigamePuckImages, image => image.Owner.ActiveSelf);
        Assert.Equal(puck, match.For(1).Puck.Position);

        int shown = Minigame.MinigamePuckImages.FindIndex(image => image.Owner.ActiveSelf);
        Pick((Location)(right ? shown : (shown + 1) % 5), device);
        match.UntilState(StatePaths.ShootoutEndPlay, within: 0.5f).For(1.5f);
        Assert.Equal((right, right, right ? 0 : 1), (saved, thud, ScoreOf(match.AwayTeam)));

        // Fooled, he has thrown himself to one side.
        Assert.Equal(right, MathF.Abs(match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie)!.RinkPosition.X) < 0.3f);
    }

    [Theory]
    [InlineData("keys", 0.45f, true)]
    [InlineData("keys", 0.65f, false)]
    [InlineData("mouse", 0.65f, true)]
    [InlineData("mouse", 0.85f, false)]
    public void WhoSavesByMouseHasTheTimeThatItsPointerNeeds(string device, float seconds, bool saves)
    {
        UntilComputerShoots();
        if (device == "mouse") Input.Feed.MousePosition = Minigame.MinigamePanelImage.Rect.ScreenCenter;
        match.For(MatchStateShootoutInPlay.kMinigamePrePuckDuration + seconds);
        Pick((Location)Minigame.MinigamePuckImages.FindIndex(image => image.Owner.ActiveSelf), device);
        match.UntilState(StatePaths.ShootoutEndPlay, within: 0.5f);
        Assert.Equal(saves, Minigame.WasSuccessful);
    }

    /// <summary>Nobody lets go of two keys, or of a stick, in a single frame.</summary>
    [Fact]
    public void LettingGoOfALowCornerLeavesItChosen()
    {
        UntilComputerShoots();
        match.For(0.2f);
        Input.Feed.Press(Key.Left);
        Input.Feed.Press(Key.Down);
        match.For(0.1f);
        Input.Feed.Release(Key.Left);
        match.For(0.08f);
        Input.Feed.Release(Key.Down);
        match.For(0.2f);
        var corner = Minigame.MinigameTargetImages[(int)Location.BottomLeft].Rect.ScreenCenter;
        Assert.True(Vector2.Distance(corner, Minigame.MinigameTouchPositionImage.Rect.ScreenCenter) < 1);
    }

    [Fact]
    public void ButtonsPressedOutOfHabitLeaveTheChosenAreaAsItIs()
    {
        UntilComputerShoots();
        match.For(1.1f);
        Pick((Location)Minigame.MinigamePuckImages.FindIndex(image => image.Owner.ActiveSelf), "keys");
        Hands.Tap(Key.Space, Key.Enter, Key.J, Key.Z, Key.PadSouth);
        match.UntilState(StatePaths.ShootoutEndPlay, within: 0.7f);
        Assert.True(Minigame.WasSuccessful);
    }

    [Fact]
    public void ARightPickSavesEvenTheChargedShotThatTakesTheGoaliesLastEnergy()
    {
        UntilComputerShoots();
        match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie)!.energy.SetEnergy(0.1f, null, fromRegen: true);
        match.Puck.Shot.SetUnstoppable(true, Taker, false);
        match.For(1.1f);
        Pick((Location)Minigame.MinigamePuckImages.FindIndex(image => image.Owner.ActiveSelf), "mouse");
        match.UntilState(StatePaths.ShootoutEndPlay, within: 0.5f).For(1.5f);
        Assert.Equal(0, ScoreOf(match.AwayTeam));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ThePickDecidesEvenWhileTheGoalieStillPokesForThePuck(bool right)
    {
        UntilComputerShoots();
        match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie)!.stateManager.StartPokeCheck();
        match.For(1.1f);
        int shown = Minigame.MinigamePuckImages.FindIndex(image => image.Owner.ActiveSelf);
        Pick((Location)(right ? shown : (shown + 1) % 5), "mouse");
        match.UntilState(StatePaths.ShootoutEndPlay, within: 0.5f).For(1.5f);
        Assert.Equal(right ? 0 : 1, ScoreOf(match.AwayTeam));
    }

    [Fact]
    public void APauseHoldsTheMinigameAndNothingPressedInItCounts()
    {
        UntilComputerShoots();
        Hands.Tap(Key.Escape, Key.Down, Key.Up);
        match.For(3);
        Hands.Tap(Key.Escape);
        Assert.True(match.For(1.3f).Path == StatePaths.ShootoutInPlay && Minigame.MinigamePanel.ActiveSelf);
        Assert.False(Minigame.MinigameTouchPositionImage.Owner.ActiveSelf);
    }

    [Theory]
    [InlineData(0.7f, true)]
    [InlineData(0.4f, false)]
    public void WhoStudiesThePuckInAPauseGainsNoTimeByIt(float window, bool saves)
    {
        UntilComputerShoots();
        match.ShootoutMinigameDurationAdjustment = window / match.HumanTeam!.teamDifficultySettings.shootoutMinigameSavingTapDuration;
        match.For(1.1f);
        Hands.Tap(Key.Escape);
        match.For(3);
        Pick((Location)Minigame.MinigamePuckImages.FindIndex(image => image.Owner.ActiveSelf), "keys");
        Hands.Tap(Key.Escape);

        match.UntilState(StatePaths.ShootoutEndPlay, within: 0.7f);
        Assert.Equal(saves, Minigame.WasSuccessful);
    }

    [Fact]
    public void ATurnEndsWhenTheComputersTakerLosesThePuckWithoutAShot()
    {
        Begin(Hands.HumanAtHome);
        Miss();
        match.PuckGoesLoose();
        match.UntilState(StatePaths.ShootoutEndPlay, within: 0.1f);
    }

    [Fact]
    public void AHumanTakerMayTakeHisTimeIsToldWhatToDoAndStillShoots()
    {
        Begin(Hands.HumanAtHome);
        string tip = Localisation.Get("HUD/Shootout_Tip");
        match.For(4);
        Assert.DoesNotContain(tip, Hands.Shown);
        Assert.Same(Taker, match.For(16).PossessionPlayer);
        Assert.Contains(tip, Hands.Shown);

        Hands.Tap(Key.K);

        match.UntilState(StatePaths.ShootoutEndPlay, within: 2).For(0.1f);
        Assert.DoesNotContain(tip, Hands.Shown);
    }

    [Fact]
    public void AGoalieWhoCatchesAShotKeepsThePuckUntilTheNextTurn()
    {
        Begin(Hands.HumanAtHome);
        Hands.Tap(Key.K);
        match.UntilState(StatePaths.ShootoutEndPlay, within: 2);
        var goalie = match.AwayTeam.GetActivePlayer(PlayerPosition.Goalie)!;
        ((GoalieStateManager)goalie.stateManager).OnGoalieForceSave.Raise(true, true);

        match.Until(() => match.PossessionPlayer == goalie, within: 1.5f).Until(() => match.PossessionPlayer != goalie, within: 2);
        Assert.Equal((StatePaths.ShootoutSkateOn, 0), (match.Path, ScoreOf(match.HomeTeam)));
    }

    [Fact]
    public void AGoalieWhoTakesThePuckOffTheTakerHasNobodyToPassTo()
    {
        Begin(Hands.HumanAtHome, seed: 3);
        var goalie = match.AwayTeam.GetActivePlayer(PlayerPosition.Goalie)!;
        ((GoalieStateManager)goalie.stateManager).SetForcePassOut(true);
        Input.Feed.Stick = new(-0.03f, 1);
        match.UntilState(StatePaths.ShootoutEndPlay, within: 5);

        match.Until(() => match.PossessionPlayer == goalie, within: 1).Until(() => match.PossessionPlayer != goalie, within: 2);
        Assert.Equal(StatePaths.ShootoutSkateOn, match.Path);
    }

    [Fact]
    public void AGoalieWhoRushesOutOfHisGoalStopsThereWhenThePuckIsLoose()
    {
        Begin(Play.Even);
        var goalie = match.AwayTeam.GetActivePlayer(PlayerPosition.Goalie)!;
        match.For(0.5f).PuckGoesLoose();
        match.For(0.3f);
        var place = goalie.RinkPosition;
        goalie.Motion.CurrentForwardVelocity = 6;
        match.For(1.2f);
        Assert.Equal(StatePaths.ShootoutEndPlay, match.Path);
        Assert.InRange(Vector2.Distance(place, goalie.RinkPosition), 0.2f, 1.5f);
    }

    [Fact]
    public void WhoHasLeftTheLineUpIsBackForHisTurn()
    {
        Begin(Play.Even);
        var next = match.HomeTeam.players[2].stateManager;
        next.StartReceivePass(Vector2.Zero, 1);
        string place = next.Animator.CurrentPath();
        match.For(0.1f);
        Assert.NotEqual(place, next.Animator.CurrentPath());
        Miss();
        Assert.Equal(place, next.Animator.CurrentPath());
    }

    [Fact]
    public void OneLongFrameGivesADecidedShootoutNoFurtherTurn()
    {
        Begin(Play.Even);
        match.Rulebook = match.Rulebook with { penaltyShootoutShotCount = 1 };
        MatchScripts.DropPuckIntoNet(match.AwayTeam);
        match.For(0.1f);
        Miss();
        match.PuckGoesLoose();
        match.For(1.7f);
        Time.Scale = 30;
        Assert.True(match.For(2 / 60f).StateManager.State(StatePaths.ShootoutCelebrate).Active);
        Assert.Same(match.HomeTeam, match.WinningTeamAtMatchComplete);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheLineComesToTheScorerOrTheGoalieWhoDecidesIt(bool scores)
    {
        Begin(Play.Even);
        match.Rulebook = match.Rulebook with { penaltyShootoutShotCount = 1 };
        if (!scores) MatchScripts.DropPuckIntoNet(match.AwayTeam);
        Miss();
        var hero = scores ? Taker : match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie)!;
        if (scores) MatchScripts.DropPuckIntoNet(match.HomeTeam);
        else match.Launch(new(0, 0, 15), new(0, 0, -15));

        match.UntilState(StatePaths.ShootoutCelebrate, within: 0.3f).For(3);
        Assert.Same(match.Presenter.GoalCamera, Assert.Single(match.Presenter.Mixer.GameCameraMixes).Camera);
        Assert.All(hero.team.ActiveRinkPlayers.Where(player => !player.IsGoalieOrExtra),
            mate => Assert.InRange(Vector2.Distance(mate.RinkPosition, hero.RinkPosition), 0, 4));
        match.ToTheEnd(within: 1.5f);
    }

    [Fact]
    public void APuckCaughtInTheFrameThatDecidesItStaysOutOfTheNet()
    {
        Begin(Play.Even);
        match.Rulebook = match.Rulebook with { penaltyShootoutShotCount = 1 };
        MatchScripts.DropPuckIntoNet(match.AwayTeam);
        Miss();
        float end = match.ShootingTeam!.forwardZValue;
        match.Launch(new(0, 0.1f, 24 * end), new(0, 0, 30 * end)).UntilState(StatePaths.ShootoutEndPlay, within: 0.1f);
        match.PossessionPlayer = match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie);

        match.HomeTeam.CurrentTeamObjects.goal.onPuckEnteredGoal.Add(this, (_, _) => Assert.Fail("The horn sounds."));
        match.UntilState(StatePaths.ShootoutCelebrate, within: 0.1f).For(1);
    }

    [Fact]
    public void AnyKeySkipsTheEnd()
    {
        Begin(Hands.HumanAtHome);
        match.Rulebook = match.Rulebook with { penaltyShootoutShotCount = 1 };
        Miss();
        MatchScripts.DropPuckIntoNet(match.HomeTeam);
        match.UntilState(StatePaths.ShootoutCelebrate, within: 0.3f).For(0.2f);
        Hands.Tap(Key.Enter);
        match.Until(() => match.StateManager.State(StatePaths.MatchResults).Active, within: 0.1f);
    }

    [Fact]
    public void NobodySkatesThroughTheGoalieWithThePuck()
    {
        Begin(Hands.HumanAtHome);
        for (int turn = 0; turn < 2; turn++)
        {
            // The puck is on his right, so this brings it to the middle of the goal.
            Input.Feed.Stick = new(-0.03f, 1);
            match.UntilState(StatePaths.ShootoutEndPlay, within: 5);
            Input.Feed.Stick = Vector2.Zero;
            match.UntilState(StatePaths.ShootoutInPlay);
            Miss();
        }
        Assert.Equal(0, ScoreOf(match.HomeTeam));
    }

    [Fact]
    public void NobodyCarriesThePuckPastTheGoalieBesideThePost()
    {
        Begin(Hands.HumanAtHome);
        var goalie = match.AwayTeam.GetActivePlayer(PlayerPosition.Goalie)!;
        for (int turn = 0; turn < 3; turn++)
        {
            while (match.PossessionPlayer == Taker)
            {
                Assert.InRange(Vector2.Distance(Taker.RinkPosition, goalie.RinkPosition), 0.5f, 60);
                float aside = 0.7f - Taker.RinkPosition.X * Taker.team.forwardZValue;
                Input.Feed.Stick = new(Maths.Clamp(aside, -0.5f, 0.5f), 1);
                match.For(1 / 60f);
            }
            Input.Feed.Stick = Vector2.Zero;
            match.UntilState(StatePaths.ShootoutInPlay);
            Miss();
        }
    }

    [Fact]
    public void APuckInTheTakersOwnNetIsNoGoal()
    {
        Begin(Hands.HumanAtHome);
        MatchScripts.DropPuckIntoNet(match.HomeTeam);
        match.For(0.5f);
        Assert.Equal((0, 0), (ScoreOf(match.HomeTeam), ScoreOf(match.AwayTeam)));
    }

    [Fact]
    public void InSuddenDeathEachTurnMakesTheSaveHarder()
    {
        Begin(Hands.HumanAtHome);
        for (int turn = 1; turn < 5; turn++) Miss();
        Assert.Equal((1, 1), (match.ShootoutMinigameDurationAdjustment, match.ShootoutAIGoalieSavePercentAdjustment));
        for (int turn = 5; turn < 8; turn++) Miss();
        Assert.Equal(0.8836f, match.ShootoutMinigameDurationAdjustment, 0.0001f);
        Assert.Equal(0.87f, match.ShootoutAIGoalieSavePercentAdjustment, 0.0001f);

        match.ShootoutMinigameDurationAdjustment = 0.2f;
        Assert.Equal(1.25f, Attempt.GetMinigameTotalDuration(), 0.0001f);
    }

    [Fact]
    public void EachShotLeavesItsOwnTimeForASave()
    {
        Begin(Hands.HumanAtHome);
        var own = match.HumanTeam!.teamDifficultySettings;
        own.shootoutMinigameSavingSpread = 0.5f;
        List<float> times = [];
        for (int shot = 0; shot < 2; shot++)
        {
            Miss();
            times.Add(Attempt.GetMinigameTotalDuration() - MatchStateShootoutInPlay.kMinigamePrePuckDuration);
            Miss();
        }
        Assert.NotEqual(times[0], times[1]);
        float usual = own.shootoutMinigameSavingTapDuration;
        Assert.All(times, time => Assert.InRange(time, 0.5f * usual, 1.5f * usual));
    }

    [Fact]
    public void AGoaliesChanceGrowsWithHisTimeAndIsCertainAgainstAShotFromAfar()
    {
        Begin(Play.Even);
        var goalie = match.AwayTeam.players[0];
        GoalieSaveChances After(float seconds) => GoalieSaveChances.ComputeSaveAndCatchPercentages(goalie, new(1, 1), seconds);
        Assert.Equal(100, After(0).Save);
        match.Launch(new(0, 0, -0.8f * goalie.RinkPosition.Y), Vector3.Zero).For(1 / 60f);
        Assert.Equal(100, After(0).Save);

        match.Launch(new(0, 0, 0.8f * goalie.RinkPosition.Y), Vector3.Zero).For(1 / 60f);
        float skill = Maths.Lerp(0.5f, 1, goalie.NormalisedSavingAttributeHigh);
        foreach (var (seconds, percent) in new[] { (0f, 60f), (0.19f, 75), (0.3f, 80), (0.4f, 90), (2, 100) })
            Assert.Equal(percent * skill, After(seconds).Save, 0.01f);
        Assert.Equal(0, After(2).Catch);
    }

    [Theory]
    [InlineData(0.9f, 0.9f, Location.TopLeft)]
    [InlineData(0, 0.9f, Location.TopRight)]
    [InlineData(0.33f, 0.5f, Location.BottomLeft)]
    [InlineData(0, 0, Location.BottomCenter)]
    [InlineData(-0.9f, -0.9f, Location.BottomRight)]
    public void TheShootersRightIsTheGoaliesLeft(float x, float y, Location expected) =>
        Assert.Equal(expected, ClosestTo(new(x, y)));

    void Begin(MatchOptions options, int seed = 1)
    {
        match = Play.Match(seed, options);
        MatchScripts.SkipToShootout(match);
        match.UntilState(StatePaths.ShootoutInPlay, within: 90);
    }

    /// <summary>Ends this turn without a shot, and waits for the next.</summary>
    void Miss()
    {
        match.PuckGoesLoose();
        match.UntilState(StatePaths.ShootoutSkateOn).UntilState(StatePaths.ShootoutInPlay);
    }

    void UntilComputerShoots()
    {
        Begin(Hands.HumanAtHome);
        Miss();
        match.Until(() => Minigame.MinigamePanel.ActiveSelf, within: 10);
    }

    void Pick(Location area, string device)
    {
        Key[][] keys = [[Key.Left], [Key.Right], [Key.Left, Key.Down], [Key.Down], [Key.Right, Key.Down]];
        var centre = Minigame.MinigameTargetImages[(int)area].Rect.ScreenCenter;
        if (device == "mouse") Input.Feed.Touch(PointerPhase.Down, centre);
        else if (device == "pad") Input.Feed.Stick = (centre - Minigame.MinigamePanelImage.Rect.ScreenCenter).Normalized();
        else foreach (var key in keys[(int)area]) Input.Feed.Press(key);
    }

    int ScoreOf(Team team) => match.MatchStats.GetShootoutStats(team).Score;
}
