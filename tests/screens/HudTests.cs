/*
 * Checks what the match display tells the player and how its menus answer: messages, clock,
 * penalties, pauses, the question before quitting and the result. Tests of timing use Frozen,
 * which keeps the match from producing messages of its own, together with Say and Said to queue
 * and read known words. The others play to a certain state or raise the event that leads there,
 * and then read Shown, the panels or Time.Scale. A time scale of 0 is their sign that the match is
 * paused.
 */
using Blueline.Tools;
using static Blueline.Tests.Hands;

namespace Blueline.Tests;

public class HudTests
{
    [Fact]
    public void ThreeMessagesOfOneFrameGetFiveSecondsEachAndAPauseHoldsThem()
    {
        var match = Frozen(Play.InPlay());
        Say("one", "two", "three");
        Assert.Equal(["one"], Said(match));
        // Counted in match time, "one" ends at 5 seconds, "two" at about 10 and "three" at about
        // 15. The checks fall at 4.9, 5.1, 9.8, 10.1 and 15.1, and the three seconds of pause add
        // nothing.
        match.For(4.9f);
        Tap(Key.Escape);
        match.For(3);
        Tap(Key.Escape);
        Assert.Equal(["one"], Said(match));
        Assert.Equal(["two"], Said(match, after: 0.2f));
        Assert.Equal(["two"], Said(match, after: 4.7f));
        Assert.Equal(["three"], Said(match, after: 0.3f));
        Assert.Empty(Said(match, after: 5));
    }

    [Fact]
    public void ClearingDropsTheWaitingMessagesAndTheNextShowsAtOnce()
    {
        var match = Frozen(Play.InPlay());
        Say("one", "two");
        match.OnClearMessages.Raise();
        Assert.Empty(Said(match));
        Say("three");
        Assert.Equal(["three"], Said(match));
        // By now "three" has run out, and "two", which was dropped while waiting, must not follow
        // it.
        Assert.Empty(Said(match, after: 5.1f));
    }

    [Fact]
    public void TheClockShowsTenthsInTheLastMinute()
    {
        var match = Frozen(Play.InPlay());
        // 754.9 seconds are 12 minutes and 34 seconds, with the fraction dropped. Exactly 60 still
        // reads as minutes, anything below shows tenths, and a negative time is held at 0.0.
        foreach (var (seconds, text) in ((float, string)[])[(754.9f, "12:34"), (60, "1:00"), (59.3f, "59.3"), (-1, "0.0")])
        {
            match.Clock.remainingTime = seconds;
            match.For(0.02f);
            Assert.Contains(text, Shown);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGoalNamesTheTeamThatGetsItAndItsScorerUnlessItIsAnOwnGoal(bool own)
    {
        var match = Play.InPlay();
        // The puck goes into the away net in both rows, so the home team gets the goal even when
        // an away player had it last.
        var player = (own ? match.AwayTeam : match.HomeTeam).players[1];
        match.PossessionPlayer = player;
        match.PutInNet(match.AwayTeam);
        // Only the messenger's own texts are read, since the team's name may also stand elsewhere
        // on the display.
        var banner = Hud.Messenger.Owner.AllBelow<Text>().ConvertAll(text => text.Value);
        Assert.Contains("GOAL!", banner);
        Assert.Contains(match.HomeTeam.teamData.TeamName, banner);
        // Exactly one of the two appears: the scorer's first name or the words "Own goal".
        Assert.Equal((!own, own), (banner.Contains(player.playerData.FirstName), banner.Contains("Own goal")));
        Assert.Equal(("1", "0"), (Hud.InPlay.HomeTeamHUD.TeamScore!.Value, Hud.InPlay.AwayTeamHUD.TeamScore!.Value));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PenaltiesThatBeginAfterAGoalOrAnotherWhistleAreAllToldAsTheOffendersLeave(bool goal)
    {
        var match = Play.InPlay(prepare: generator =>
        {
            Play.WithoutCalls(generator);
            // The row with a goal passes through the replay, which must therefore be enabled
            // before it can be reached and skipped.
            generator.ReplayEnabled = true;
        }).For(1);
        // The side that was fouled has the puck, so the penalties wait for the next whistle, which
        // is the goal or the frozen puck.
        match.PossessionPlayer = match.HomeTeam.players[1];
        MatchScripts.Foul(match.AwayTeam.players[1], major: true);
        MatchScripts.Foul(match.AwayTeam.players[2]);
        if (goal) match.Score(match.HomeTeam.players[1]).UntilState(StatePaths.Replay).StateManager.Skip(canTransition: true);
        else match.StateManager.StopPlayFrozenPuck(default);

        match.UntilState(StatePaths.PrepareFaceoff).For(0.1f);
        Assert.Contains("CHECK FROM BEHIND", Shown);
        // The messages take turns: the second offence is read five seconds after the first.
        match.For(5);
        Assert.Contains("TRIPPING", Shown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHumanWhoSleepsThroughAFaceoffIsCalledAndThenToldSo(bool afterPenalties)
    {
        var match = Play.Match(options: HumanAtHome, prepare: Play.WithoutCalls);
        if (afterPenalties)
        {
            match.UntilState(StatePaths.InPlay).PossessionPlayer = match.HomeTeam.players[1];
            MatchScripts.Foul(match.AwayTeam.players[1]);
            MatchScripts.Foul(match.AwayTeam.players[2]);
            match.StateManager.StopPlayFrozenPuck(default);
        }
        // The call must come first and the verdict within three seconds of it. The short wait
        // afterwards lets the call disappear.
        match.Until(() => Shown.Contains("NOW!")).Until(() => Shown.Contains("TOO LATE!"), within: 3).For(0.05f);
        Assert.DoesNotContain("NOW!", Shown);
    }

    [Fact]
    public void EscapeGoesBackOneStepAtATime()
    {
        Play.InPlay(options: HumanAtHome);
        // Escape opens the pause, and Up and Enter lead to the question, which takes the place of
        // the menu.
        Tap(Key.Escape, Key.Up, Key.Enter);
        Assert.Equal((false, true, 0), State());
        // Losing the window while the question is open must neither close it nor put the menu on
        // top.
        World.Current.ApplicationPaused = true;
        Assert.Equal((false, true, 0), State());
        Tap(Key.Escape);
        Assert.Equal((true, false, 0), State());
        Tap(Key.Escape);
        Assert.Equal((false, false, 1), State());

        static (bool Menu, bool Question, float Speed) State() =>
            (Hud.Pause.ContentPanel.ActiveSelf, Hud.ConfirmQuit.ContentPanel.ActiveSelf, Time.Scale);
    }

    [Fact]
    public void TheWinnersOfAShootoutAreShownOneGoalAheadBeforeTheResultIsBookedAndAfterwards()
    {
        var match = Play.InPlay(options: HumanAtHome);
        match.MatchStats.GetShootoutStats(match.HomeTeam).ShootoutStat.Add(new() { ShotScored = true });
        // 0 stands for the moment before the shootout's goal is added to the score and 1 for the
        // moment after. Both must read 1 to 0, so the goal may be neither missing nor counted
        // twice.
        foreach (int goals in (int[])[0, 1])
        {
            match.HomeTeam.score = goals;
            match.StateManager.State(StatePaths.MatchResults).OnEnterState.Raise();
            var result = Hud.PostMatchRewards;
            Assert.Equal(("1", "0"), (result.TeamInfoHome.TeamScore!.Value, result.TeamInfoAway.TeamScore!.Value));
        }
    }

    [Fact]
    public void ThePadsWayBackLeavesTheResult()
    {
        var match = Play.InPlay(options: HumanAtHome);
        match.HumanTeam!.score++;
        Front.ShowResult(match);
        // The way out appears only after a while, so the key has to wait for the button.
        match.Until(() => Hud.PostMatchRewards.ContinueButton.ActiveSelf, within: 10);
        Tap(Key.PadEast);
        Assert.NotEqual(StatePaths.MatchResults, match.Path);
    }

    /// <summary>The first wins of a career are free.</summary>
    [Theory, InlineData(0, "Generic/AreYouSure"), InlineData(20, "Generic/AreYouSureEnergy")]
    public void TheQuestionBeforeQuittingNamesTheEnergyThatTheMatchHasCost(int wins, string loss)
    {
        Front.Start();
        // Twenty recorded wins put the career past its free ones, so that row expects the wording
        // about energy.
        for (int win = 0; win < wins; win++) UserStatsAccessor.MatchCompleted(won: true);
        var mode = PlayerCollectionController.Instance!.ActiveGameMode!;
        mode.GenerateProgressionTree();
        mode.ChooseLadderOpponent(0);
        World.Find<GameModeController>()!.GoIntoGame(bossMatch: false);
        Front.AwaitMatch().OnPauseRequest.Raise();
        Click("QUIT MATCH");
        Assert.Contains(Localisation.Get(loss), Shown);
    }

    [Theory]
    [InlineData("Pause/FocusLost")]
    [InlineData("Pause/PadUnplugged")]
    public void AnInterruptionPausesTheMatchAndSaysWhy(string reason)
    {
        var match = Play.InPlay(options: HumanAtHome);
        Input.Feed.HasPadInHand = true;
        match.For(0.1f);
        Input.Feed.HasPadInHand = false;
        match.For(0.1f);
        // A pad that was plugged in but never touched may vanish without stopping play.
        Assert.Equal(1, Time.Scale);

        Input.Feed.HasPadInHand = true;
        // One press makes the pad the device in use, so losing it now does pause the match.
        Tap(Key.PadSelect);
        if (reason == "Pause/FocusLost") World.Current.ApplicationPaused = true;
        else Input.Feed.HasPadInHand = false;
        match.For(0.1f);
        Assert.Equal(0, Time.Scale);
        Assert.Contains(Localisation.Get(reason), Shown);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void AMatchThatLoadsBehindAnotherWindowWaitsForThePlayer(bool leftAsItAppears)
    {
        Front.Start();
        LadderScripts.AskForMatch();
        // In one row the window is left while the match is still loading, in the other as soon as
        // the Match object exists.
        if (leftAsItAppears) Play.Until(() => World.Find<Match>() is not null, within: 5);
        World.Current.ApplicationPaused = true;
        Play.Until(() => Shown.Contains(Localisation.Get("Pause/FocusLost")), within: 5);
        World.Find<Match>()!.For(1);
        Assert.Equal(0, Time.Scale);
        Assert.DoesNotContain(Localisation.Get("Generic/Loading"), Shown);
        // Coming back does not resume the match by itself; the player closes the pause with
        // Escape.
        World.Current.ApplicationPaused = false;
        Tap(Key.Escape);
        WaitForMatch();
    }

    [Fact]
    public void TheSettingsOfThePauseActAtOnceAndInTheNextMatch()
    {
        var match = Play.InPlay(options: HumanAtHome);
        Tap(Key.Escape);
        Click("HIGH");
        // Moves down to the next setting and switches the visual assist off.
        Tap(Key.Down, Key.Right);
        Assert.Equal(MatchPresenter.FollowType.High, match.Presenter.CameraFollowType);
        Assert.False(UserSettingsAccessor.EnableVisualAssist);
        Click("QUIT MATCH");
        Click("YES");

        // A second match from a new loader shows that the choices were stored and not merely
        // applied to the first.
        var next = Play.Loader().Start(HumanAtHome);
        Assert.Equal(MatchPresenter.FollowType.High, next.Presenter.CameraFollowType);
        Assert.True(Hud.Pause.High.IsOn && Hud.Pause.VisualAssistOff.IsOn);
    }

    [Fact]
    public void InPlayTheGoaliesShowTheirEnergyAndASkaterOnlyAfterAHit()
    {
        var match = Play.InPlay().For(0.05f);
        var bars = Hud.Owner.AllBelow<PlayerEnergyBar>();
        Assert.Equal([true, true], bars.Where(bar => bar.Visible).Select(bar => bar.Player.IsGoalieOrExtra));
        var skater = bars.First(bar => bar.Player.IsOutfield);
        // The event is raised by hand, so the bar appears because of the report, with no hit
        // needed.
        match.OnEnergyChangedNotFromRegen.Raise(skater.Player);
        match.For(0.05f);
        Assert.True(skater.Visible);
        match.SoundHorn().For(0.05f);
        Assert.DoesNotContain(bars, bar => bar.Visible);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(4)]
    public void WhoeverWatchesTwoComputersIsShownTheFinalScore(int lead)
    {
        var match = Play.InPlay().SoundHorn();
        Assert.DoesNotContain("FINAL SCORE", Shown);
        // Two horns have led into the third period, so the next one ends regulation. With a lead
        // that decides the match, while a level score needs the overtime goal below.
        match.SoundHorn().UntilState(StatePaths.InPlay).HomeTeam.score = lead;
        match.SoundHorn();
        if (lead == 0) match.UntilState(StatePaths.InPlay).Score(match.HomeTeam.players[1]);

        int frames = 0;
        // Frames in which the goal banner is also up do not count, so the final score must have
        // the screen to itself for at least 2.4 seconds at sixty frames a second.
        match.ToTheEnd(() => frames += Shown.Contains("FINAL SCORE") && !Shown.Contains("GOAL!") ? 1 : 0, within: 30);
        Assert.InRange(frames / 60f, 2.4f, 12);
    }

    /// <summary>Nothing happens on the ice that could bring a message of its own.</summary>
    static Match Frozen(Match match)
    {
        // Without states there are no whistles or faceoffs, and without teams nobody touches the
        // puck.
        match.StateManager.Enabled = false;
        foreach (var team in match.Teams) team.Owner.SetActive(false);
        return match.Launch(Vector3.Zero, Vector3.Zero);
    }

    static void Say(params string[] words)
    {
        // All words are queued without a step between them, as if they had been reported in the
        // same frame.
        foreach (string word in words)
            Hud.Messenger.ShowMessage(new MatchHUDMessageSimple { MessageType = "Faceoff", Duration = 5, MessageText = word });
    }

    static IEnumerable<string> Said(Match match, float after = 0)
    {
        match.For(after);
        // Only the three test words are kept, so other texts on the display cannot disturb the
        // comparison.
        return Shown.Intersect(["one", "two", "three"]);
    }
}
