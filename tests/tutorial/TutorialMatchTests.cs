/*
 * Plays the first match of a newcomer from the loading of the first scene, and checks which lesson
 * prompts appear, when they give way and where the game goes afterwards. Begin makes a new world
 * and fills the match and player fields, so it has to come before anything that reads Prompt or
 * Controls. Reach then lets the scripted player answer the lessons up to a given prompt and hands
 * over with the keys released. From there a test presses keys itself or just lets time pass. The
 * faceoff test starts from the front end instead and plays a ladder match.
 */
using Blueline.Tools;

namespace Blueline.Tests;

public class TutorialMatchTests
{
    Match match = null!;
    KeyPlayer player = null!;

    HumanGameControls Controls => match.Observers.OfType<HumanGameControls>().Single();
    /// <summary>
    /// Null once the match is destroyed, so code that polls it each frame can run past the end of
    /// the match.
    /// </summary>
    string? Prompt => match.IsDestroyed ? null : Lessons.Shown(Controls);

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void ANewcomerIsTaughtEveryLessonInTurnAndThenFoundsHisClub(int seed)
    {
        Begin(seed);
        var lessons = new List<string>();
        bool wasToldToHoldLonger = false;
        match.ToTheEnd(within: 240, eachFrame: () =>
        {
            wasToldToHoldLonger |= !match.IsDestroyed && Controls.ShowChargeShotTip;
            // A prompt is noted only when it is first seen, so one that comes back doesn't disturb
            // the order.
            if (Prompt is { } prompt && !lessons.Contains(prompt)) lessons.Add(prompt);
            player.Step();
        });

        string[] expected =
        [
            LessonPrompts.Movement, LessonPrompts.Passing, LessonPrompts.MoveUp, LessonPrompts.Shooting, LessonPrompts.ChargeShot,
            LessonPrompts.SpecialCharging, LessonPrompts.Special, LessonPrompts.PokeCheck.Ask, LessonPrompts.PokeCheck.Success,
            LessonPrompts.BodyCheck.Ask, LessonPrompts.BodyCheck.Success, LessonPrompts.MatchComplete,
        ];
        // Intersect keeps the order of lessons and drops prompts that aren't expected, so this
        // checks both that each lesson came and that they came in turn.
        Assert.Equal(expected, lessons.Intersect(expected));
        Assert.False(wasToldToHoldLonger, "He had charged his shot fully.");
        Front.Settle();
        Assert.Equal((MenuNames.ClubEditor, 0), (Front.MenuName, UserStatsAccessor.MatchesCompleted));
    }

    [Fact]
    public void TheShootingPromptGivesUpAfterEightSecondsAndTheNextStandsUntilAGoal()
    {
        Begin().Reach(LessonPrompts.Shooting);
        // The two waits add up to 8.2 seconds and so enclose the limit of eight from both sides.
        match.For(7.8f);
        Assert.Equal(LessonPrompts.Shooting, Prompt);
        match.For(0.4f);
        Assert.Equal(LessonPrompts.ShootAgain, Prompt);
        match.For(40);
        Assert.Equal(LessonPrompts.ShootAgain, Prompt);
        match.Score(match.HumanTeam!.GetActivePlayer(PlayerPosition.Center)!).Until(() => Prompt == LessonPrompts.ChargeShot, 10);
    }

    [Fact]
    public void WhoAnswersNoPromptAndNeverChecksIsLetOffAfterThreeTriesAtEachCheck()
    {
        Begin().Reach(LessonPrompts.Special);
        // Added only after the special lesson is reached, so abilities used on the way there don't
        // count.
        match.OnSpecialAbilityStart.Add(this, _ => Assert.Fail("His team-mates leave the checks to him."));
        // The null at the start gives the first comparison something to look at. A prompt is added
        // only when it changes, so the list counts appearances and not frames.
        var shown = new List<string?> { null };
        match.ToTheEnd(within: 400, eachFrame: () =>
        {
            if (Prompt != shown[^1]) shown.Add(Prompt);
            // Or a team-mate would make the check for him.
            if (Prompt == LessonPrompts.PokeCheck.Hold || Prompt == LessonPrompts.BodyCheck.Hold)
                match.PossessionPlayer = match.HumanTeam!.GetActivePlayer(PlayerPosition.Center);
        });
        // Three asks go with two failure cards, because the third failed try ends the lesson
        // without showing one.
        foreach (var check in (LessonPrompts.Check[])[LessonPrompts.PokeCheck, LessonPrompts.BodyCheck])
            Assert.Equal((3, 2), (shown.Count(prompt => prompt == check.Ask), shown.Count(prompt => prompt == check.Failure)));
        Assert.Contains(LessonPrompts.MatchComplete, shown);
    }

    [Fact]
    public void WhoHoldsTheCheckBeforeHeIsAskedToAndSteersElsewhereHasOnlyToReadTheCard()
    {
        Begin().Reach(LessonPrompts.SpecialInPlay);
        // Both keys stay down to the end of the test, so the check is already held when the prompt
        // asks for it.
        Input.Feed.Press(Key.L);
        Input.Feed.Press(Key.Down);
        match.Until(() => Prompt == LessonPrompts.PokeCheck.Ask, within: 20);
        match.Until(() => Prompt == LessonPrompts.PokeCheck.Success, within: 6);
    }

    /// <summary>
    /// The seed drives the world, the player and the random keys. Its parity chooses how the game
    /// is paused: even seeds press Escape, odd ones make the application lose its focus.
    /// </summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void FumblingAndPausingInEveryLessonLeaveTheMatchToBeFinished(int seed)
    {
        Key[] keys = [Key.Left, Key.Right, Key.Up, Key.Down, Key.J, Key.K, Key.L, Key.I];
        var random = new Random(seed);
        var fumbled = new HashSet<string>();
        var shownMeanwhile = new HashSet<string?>();
        Begin(seed);
        while (!match.IsDestroyed)
        {
            // Stops a match that hangs in a lesson, which would otherwise keep this loop running
            // forever, and tells where it hung.
            Assert.True(Time.RealNow < 900, $"Stuck in {match.Path} at {Prompt} after {string.Join(' ', fumbled)}");
            // Add is true only the first time, so each prompt is fumbled once and then answered
            // properly by the player. The last card is left out.
            if (Prompt is { } prompt and not LessonPrompts.MatchComplete && fumbled.Add(prompt)) Fumble();
            else player.Step();
            World.Current.Step();
        }
        // The prompt may have come and gone during an earlier fumble, so both sets are searched.
        Assert.Contains(LessonPrompts.BodyCheck.Ask, fumbled.Union(shownMeanwhile));

        void Fumble()
        {
            player.LetGo();
            if (seed % 2 == 0) Hands.Tap(Key.Escape);
            else LookAway();
            match.For(1);
            Hands.Tap(Key.Escape);
            for (int press = 0; press < 12; press++)
            {
                var key = keys[random.Next(keys.Length)];
                Input.Feed.Press(key);
                // Holds the key for up to a second. The world is stepped here frame by frame, not
                // with For, so that no prompt shown meanwhile is missed.
                for (float end = Time.RealNow + random.NextSingle(); Time.RealNow < end; World.Current.Step())
                    shownMeanwhile.Add(Prompt);
                Input.Feed.Release(key);
            }
        }
    }

    [Fact]
    public void ALessonWaitsThroughALongPauseAndGivesUpOnlyInPlay()
    {
        Begin().Reach(LessonPrompts.Passing);
        Hands.Tap(Key.Escape);
        // A minute in the pause must not count. With 19 seconds of play the lesson still stands,
        // and it gives up within the next two.
        match.For(60);
        Hands.Tap(Key.Escape);
        match.For(19);
        Assert.Equal(LessonPrompts.Passing, Prompt);
        match.Until(() => Prompt != LessonPrompts.Passing, within: 2);
    }

    [Fact]
    public void WhoQuitsWhileHisPowerChargesIsNotSentBackAndSpoilsNobodysCooldown()
    {
        Begin().Reach(LessonPrompts.SpecialCharging);
        var ability = match.PossessionPlayer!.specialAbility!;
        // The tutorial's cooldown of 10 must apply to this ability alone. The arcade level it
        // refers to has to keep its own longer one, which other matches would read.
        Assert.Equal(10, ability.CooldownDuration);
        Assert.True(ability.ArcadeSpecialAbilityLevel!.CooldownDuration > 10);

        match.OnExitRequest.Raise();
        Front.Settle();
        Assert.Equal(MenuNames.ClubEditor, Front.MenuName);
    }

    [Fact]
    public void TheFaceoffIsTaughtInTheFirstMatchAndAgainAfterThreeMistimedInARow()
    {
        Front.Start(() => MatchLoader.Instance!.TutorialRecapPrefab = new(TutorialContent.Recap));
        match = Front.PlayLadder().UntilState(StatePaths.Faceoff, within: 60);
        var faceoff = (MatchStateFaceoff)match.StateManager.State(StatePaths.Faceoff);
        match.For(0.5f);
        Hands.Tap(Key.Space);
        // The early tap brings up the prompt but doesn't lose the faceoff: three seconds later a
        // second tap still wins it.
        match.Until(() => Prompt == LessonPrompts.Faceoff, 2).For(3);
        Hands.Tap(Key.Space);
        Assert.Same(match.HumanTeam, faceoff.FaceoffWinningTeam);

        // The first three rounds pass without a key and are lost late, with no prompt. In the
        // fourth the key is already down when the puck lands, and the prompt must be back.
        for (int missed = 0; missed <= 3; missed++)
        {
            match.UntilState(StatePaths.InPlay).StateManager.StopPlayManual();
            match.UntilState(StatePaths.Faceoff);
            if (missed == 3) Input.Feed.Press(Key.Space);
            match.Until(() => faceoff.HitGround).For(0.1f);
            Assert.Equal(missed == 3 ? LessonPrompts.Faceoff : null, Prompt);
        }
        var counts = match.Observers.OfType<MetricsMatchObserver>().Single();
        // The fourth faceoff isn't decided yet, so it is missing from the late losses. The prompt
        // counts once, although it has been shown twice by now.
        Assert.Equal((3, 1), (counts.UserFaceoffLostLateCount, counts.TutorialTriggeredFaceoffCount));

        // He held the key too early. He gets the time to let go of it, and learns that holding doesn't win.
        match.Until(() => faceoff.FaceoffWinningTeam == match.AITeam, within: 4.5f);
        Assert.Equal((null, 1), (Prompt, counts.UserFaceoffLostEarlyCount));
    }

    static void LookAway()
    {
        World.Current.ApplicationPaused = true;
        // The step in between lets the game notice the pause before it is taken back.
        World.Current.Step();
        World.Current.ApplicationPaused = false;
    }

    TutorialMatchTests Begin(int seed = 1)
    {
        Play.NewWorld(seed);
        World.Current.Scenes.Load(SceneNames.PreFrontEnd);
        Play.Until(() => Newcomer.RunningMatch is not null, 20);
        match = Newcomer.RunningMatch!;
        player = new(match, seed);
        return this;
    }

    /// <summary>
    /// Prompt is read after each step of the player, so the wait ends in the frame where the prompt
    /// appears. Letting go of the keys keeps the player's last input out of the test that follows.
    /// </summary>
    void Reach(string prompt)
    {
        match.Until(() =>
        {
            player.Step();
            return Prompt == prompt;
        }, within: 200, prompt);
        player.LetGo();
    }
}
