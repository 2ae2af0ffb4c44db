/*
 * Plays intros, goal celebrations and match endings in a running match, and checks who is cast in
 * them, which panels come up and what the camera sees. Most tests bring the match to a cut scene
 * by its own states, though a few start one directly. Three helpers carry the checks: one reads
 * the present bindings of a timeline, one records panel events as they come, and one plays on
 * while testing the picture. The recorder has to be attached before the match plays on, since it
 * hears only later events.
 */
using Blueline.Tools;

namespace Blueline.Tests;

public class CutSceneTests
{
    static readonly MatchOptions TwoHumans = new() { AwayTeam = 1, HomeTeamHuman = true, AwayTeamHuman = true };

    [Theory]
    [InlineData("normal", "IntroArena IntroOpposition Line1Players IntroCharacterCardLeftWing IntroCharacterCardRightWing "
        + "IntroCharacterCardCenter TeamAtTeam")]
    [InlineData("tutorial", "TeamAtTeamTutorialWelcome Line1Players TeamAtTeamTutorial")]
    [InlineData("boss", "IntroArena IntroOpposition IntroCharacterCardLeftWing")]
    public void AnIntroShowsEachOfItsPanelsOnceAndTakesItAwayAgain(string kind, string panels)
    {
        var match = Play.Match(prepare: generator =>
        {
            generator.UseTutorialIntro = kind == "tutorial";
            generator.UseBossIntro = kind == "boss";
        });
        var seen = PanelsOf(match);
        Watch(match, until: () => match.Path != StatePaths.Intro, within: 19);
        // Each name becomes a show directly followed by its hide, so the panels may not overlap or
        // come in another order. "IntroArena IntroOpposition" expects +IntroArena, -IntroArena,
        // +IntroOpposition, -IntroOpposition.
        Assert.Equal(panels.Split(' ').SelectMany(panel => (string[])["+" + panel, "-" + panel]), seen);
    }

    [Fact]
    public void EachIntroBindsOneCameraAndOneGoalieOfEachSideAndAllVariationsComeUp()
    {
        var match = Play.Match();
        var intro = match.Stadium.matchTimelines.Intro;
        HashSet<string> everBound = [];
        for (int i = 0; i < 30; i++)
        {
            // The bindings are cleared first because Cast returns whatever is bound. Without this
            // a variation chosen in an earlier round could be counted again beside the new one.
            foreach (var output in intro.Timeline.Asset.Outputs) intro.Timeline.SetBinding(output.SourceTrack, null);
            intro.Setup(match);
            var variations = Cast(intro).Keys.Where(track => track.Contains("Variation")).ToList();
            // Eleven characters are cut off: the space, "Variation" and one digit. "Camera
            // Variation1" leaves "Camera", so the list shows one choice for each role, whichever
            // number was drawn.
            Assert.Equal(["Player Home Goalie", "Player Away Goalie", "Camera"], variations.Select(track => track[..^11]));
            everBound.UnionWith(variations);
        }
        // The union over thirty rounds must reach seven track names, which fails if some variation
        // is never chosen.
        Assert.Equal(7, everBound.Count);
        // These bindings come from the last round, where the named player tracks and the crowd are
        // filled beside the variations.
        Assert.Same(match.AwayTeam.GetActivePlayer(PlayerPosition.LeftWing), Cast(intro)["Player Away LeftWing"]);
        Assert.Same(match.Stadium.crowd, Cast(intro)["Crowd"]);
    }

    [Fact]
    public void NoVisitorHidesAnotherInAnyOfTheIntrosCameras()
    {
        var match = Play.Match();
        var intro = match.Stadium.matchTimelines.Intro;
        var cameras = intro.Timeline.Asset.Outputs.Where(output => output.SourceTrack is CameraPlayableTrack).ToList();
        foreach (var chosen in cameras)
        {
            // Only the chosen track keeps a camera, so this pass judges that shot and no other can
            // move the lens.
            foreach (var camera in cameras) intro.Timeline.SetBinding(camera.SourceTrack, camera == chosen ? intro.Camera : null);
            intro.Play();
            // This variable is new in each pass. Handlers left over from earlier passes write to
            // their own copy and cannot disturb this one.
            bool shown = false;
            match.Presenter.GetShowEvent(PanelEvents.IntroOpposition).Add(chosen, _ => shown = true);
            match.Presenter.GetHideEvent(PanelEvents.IntroOpposition).Add(chosen, _ => shown = false);
            // The places are checked from a tenth of a second after the panel appears until its
            // hide event ends the wait.
            match.Until(() => shown, within: 5).For(0.1f).Until(() =>
            {
                if (!shown) return true;
                // The horizontal places of the visiting skaters are sorted from left to right. The
                // pattern wants exactly three of them, clear of the picture's edges and more than
                // a tenth of its width apart: 0.2, 0.45, 0.8 passes, while 0.2, 0.25, 0.8 fails.
                float[] places = [.. match.AwayTeam.players.Where(player => !player.IsGoalieOrExtra)
                    .Select(player => match.Stadium.camera!.WorldToViewport(player.Position + Vector3.UnitY).X).Order()];
                Assert.True(places is [> 0.05f, _, < 0.95f] && places[1] - places[0] > 0.1f && places[2] - places[1] > 0.1f,
                    $"{chosen.StreamName} sees them at {string.Join(", ", places)}.");
                return false;
            }, within: 4);
        }
    }

    [Fact]
    public void ASkipPutsEverybodyOnHisMarkAndTheNextEndsTheIntro()
    {
        var match = Play.Match();
        var seen = PanelsOf(match);
        match.For(0.5f).StateManager.Skip(true);
        // The places are noted right after the skip and compared one frame later. A player who was
        // still on his way, or was thrown elsewhere by the next frame, would be more than 0.2 off.
        var marks = match.Players.ConvertAll(player => player.RinkPosition);
        match.For(1 / 60f);
        Assert.All(match.Players.Zip(marks),
            pair => Assert.InRange(Vector2.Distance(pair.First.RinkPosition, pair.Second), 0, 0.2f));

        match.StateManager.Skip(true);
        match.Until(() => match.Path != StatePaths.Intro, within: 1);
        // The first skip closes the arena panel and goes straight to the last one. The panels
        // between them are not even shown for a moment, or they would stand in this list.
        Assert.Equal("+IntroArena -IntroArena +TeamAtTeam -TeamAtTeam", string.Join(' ', seen));
    }

    [Fact]
    public void TheCardsShowTheSkatersAndTheCloseUpHisOwn()
    {
        var match = Play.Match();
        var hud = World.Find<MatchHUDGame>()!;
        Assert.Equal(["Bonny", "Nico", "Duke"], hud.Versus.AwayTeamCards.Select(card => card!.Text.Value));

        match.Presenter.GetShowEvent(PanelEvents.IntroCharacterCardRightWing).Raise(match);
        Assert.Equal("Bjorn", hud.IntroCharacterCard.CharacterCard.Text.Value);
        // The card came up for the right wing but is taken away by the centre's event, so the same
        // card object must answer to both positions.
        match.Presenter.GetHideEvent(PanelEvents.IntroCharacterCardCenter).Raise(match);
        Assert.False(hud.IntroCharacterCard.Owner.ActiveSelf);
    }

    [Theory]
    [InlineData(0, Match.TeamType.Home, 1), InlineData(0, Match.TeamType.Away, 1)]
    [InlineData(1, Match.TeamType.Home, 2), InlineData(1, Match.TeamType.Away, 2)]
    [InlineData(2, Match.TeamType.Away, 1), InlineData(2, Match.TeamType.Home, 1)]
    public void TheSideThatScoredActsOnTheHomeTracksInViewAtTheEndWhereItScored(int number, Match.TeamType side, int period)
    {
        var match = Play.InPlay(options: TwoHumans);
        // The horn ends the first period, so that the goal is scored after the teams have changed
        // ends.
        if (period == 2) match.SoundHorn().UntilState(StatePaths.InPlay);
        var all = match.Stadium.matchTimelines;
        var celebration = all.PostGoalCelebrations[number];
        // With one celebration left in the list, the match can choose no other, and the numbered
        // one is tested.
        all.PostGoalCelebrations = [celebration];
        var scorers = match.Teams[(int)side];
        var scorer = scorers.players[2];
        match.Score(scorer).UntilState(StatePaths.PostGoalTimelineCelebration);

        // The home tracks are the leading roles and not the home team: when the visitors score,
        // their players are expected here. The scorer, players[2], must come first, before the
        // other two skaters in their team order.
        var stars = Cast(celebration).Where(part => part.Key.StartsWith("Player Home"))
            .Select(part => (Player)part.Value).ToList();
        Assert.Equal([scorer, scorers.players[1], scorers.players[3]], stars);
        // The spotlight belongs to the goal that was scored on, hence the opposing team's objects.
        var spotlight = scorers.OpposingTeam.CurrentTeamObjects.goal.playerSpotlight!;
        Assert.Equal((scorer.Owner, true), (spotlight.Target, spotlight.Owner.ActiveSelf));
        match.For(1 / 60f);
        Watch(match, until: () => !celebration.Playing, within: 6, stars);
        // The match must have left the celebration state by the time the timeline stops, so it
        // does not linger in a state with nothing to show.
        Assert.NotEqual(StatePaths.PostGoalTimelineCelebration, match.Path);
        Assert.False(spotlight.Owner.ActiveSelf);
    }

    [Fact]
    public void AShortHandedSideCelebratesWithoutItsPenalisedMan()
    {
        var match = Play.InPlay(options: TwoHumans);
        var offender = match.HomeTeam.players[1];
        match.PuckGoesLoose();
        MatchScripts.Foul(offender, major: true);
        match.PossessionPlayer = offender;
        // Play has to resume with the offender already in the sin bin, so that his side is
        // short-handed when it scores.
        match.Until(() => offender.sinBinned, within: 5).UntilState(StatePaths.InPlay);
        match.Score(match.HomeTeam.players[2]).UntilState(StatePaths.PostGoalTimelineCelebration);

        // Single also fails when no celebration, or more than one, is playing.
        var cast = Cast(match.Stadium.matchTimelines.PostGoalCelebrations.Single(celebration => celebration.Playing));
        Assert.DoesNotContain(offender, cast.Values);
        // Cast leaves out unbound tracks, so a missing key shows that the absent man's role stays
        // empty and is not given to somebody else.
        Assert.DoesNotContain("Player Home RightWing", cast.Keys);
    }

    [Fact]
    public void AnOwnGoalCountsForTheOtherSide()
    {
        var match = Play.InPlay(options: TwoHumans);
        // A home player holds the puck before it goes into the net, yet the leading role must go
        // to the visitors, because the cast follows the side that gets the goal.
        match.PossessionPlayer = match.HomeTeam.players[1];
        var celebration = match.PutInNet(match.HomeTeam).Stadium.matchTimelines.PostGoalCelebrations[0];
        // The celebration is started by hand, so its cast can be read at once without waiting for
        // the match to reach that state.
        celebration.Play();
        Assert.Same(match.AwayTeam.players[1], Cast(celebration)["Player Home Center"]);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void TheWinnersCelebrateBehindTheResultThoughTheLosersScoredLast(int lead)
    {
        var match = Play.InPlay(options: new() { AwayTeam = 1, HomeTeamHuman = true });
        // Two horns lead through the first two periods, so the next one ends the match.
        match.SoundHorn().SoundHorn().UntilState(StatePaths.InPlay);
        match.Score(match.HomeTeam.players[1]).UntilState(StatePaths.InPlay);
        // The score is set directly, which leaves the home goal as the last one really scored. A
        // celebration that went by the last scorer would then show the losers.
        match.AwayTeam.score = match.HomeTeam.score + lead;
        Watch(match.SoundHorn(), until: () => match.Path == StatePaths.MatchResults, within: 14);

        float until = Time.Now + 10;
        // The winners must stay in the picture for ten more seconds behind the results. The limit
        // of eleven lets the time condition come true first.
        Watch(match, () => Time.Now > until, within: 11, stars: match.AwayTeam.ActiveRinkPlayers);
        Assert.All(match.AwayTeam.ActiveRinkPlayers,
            winner => Assert.Equal(AnimationState.Celebrate, winner.Motion.CurrentAnimationState));
    }

    [Fact]
    public void TheWinnersOfAShootoutAreAllSeenInTheirEnding()
    {
        var match = Play.Match();
        MatchScripts.SkipToShootout(match);
        match.Until(() => match.StateManager.State(StatePaths.ShootoutCelebrate).Active, within: 400);
        // The ending is played directly from the shootout's celebration state, and a tenth of a
        // second lets it place its cast before visibility is checked.
        match.Stadium.matchTimelines.GetRandomCelebrationMatch(importantWin: false).Play();
        match.For(0.1f);

        var winners = match.WinningTeamAtMatchComplete!.players;
        Assert.All(winners, winner => Assert.True(winner.IsVisible, $"{winner} is hidden."));
        float until = Time.Now + 0.5f;
        Watch(match, () => Time.Now > until, within: 1, stars: winners);
    }

    [Fact]
    public void AShotThatIsUnderWayAllocatesNothing()
    {
        // The first second and a half are left out of the measurement, so that what is allocated
        // while the intro starts does not count.
        var match = Play.Match().For(1.5f);
        long before = GC.GetAllocatedBytesForCurrentThread();
        match.For(1);
        // The counter covers only the current thread, and the comparison is exact: a single small
        // object made in that second fails the test.
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void ASuddenDeathGoalLeadsThroughTheWinnersCutSceneToTheResult()
    {
        var match = Play.InPlay(options: new() { AwayTeam = 1, HomeTeamHuman = true });
        // Three horns with the score still level lead past the third period, where one goal
        // decides the match.
        match.SoundHorn().SoundHorn().SoundHorn().UntilState(StatePaths.InPlay).Score(match.HomeTeam.players[1]);
        var cutScene = match.Stadium.matchTimelines.PostMatchCelebrations[1];
        match.Until(() => cutScene.Playing, within: 30);
        Watch(match, until: () => match.Path == StatePaths.MatchResults, within: 9);
        Assert.False(cutScene.Playing);
    }

    /// <summary>
    /// Gives what each bound track plays on, by the track's name, and drops tracks without a
    /// binding. Two bound tracks of the same name would make ToDictionary throw.
    /// </summary>
    static Dictionary<string, object> Cast(TimelineControlBase cutScene) => cutScene.Timeline.Asset.Outputs
        .Where(output => cutScene.Timeline.GetBinding(output.SourceTrack) is not null)
        .ToDictionary(output => output.StreamName, output => cutScene.Timeline.GetBinding(output.SourceTrack)!);

    /// <summary>
    /// Returns a list that is still empty and fills up while the match plays, so callers must keep
    /// it and read it afterwards. The panel names are read by reflection from the public fields of
    /// PanelEvents, which brings a newly added panel into the record without a change here. A field
    /// there that is not a static string would break the cast.
    /// </summary>
    static List<string> PanelsOf(Match match)
    {
        List<string> seen = [];
        foreach (string panel in typeof(PanelEvents).GetFields().Select(field => (string)field.GetValue(null)!))
        {
            match.Presenter.GetShowEvent(panel).Add(seen, _ => seen.Add("+" + panel));
            match.Presenter.GetHideEvent(panel).Add(seen, _ => seen.Add("-" + panel));
        }
        return seen;
    }

    /// <summary>Plays on, and fails when anybody comes near the lens, or a star leaves the picture.</summary>
    static void Watch(Match match, Func<bool> until, float within, List<Player>? stars = null) => match.Until(() =>
    {
        // The end condition is tested first, so the frame in which the scene ends is no longer
        // judged, as the camera may already have cut elsewhere.
        if (until()) return true;
        var camera = match.Stadium.camera!;
        var lens = camera.Owner.Position;
        foreach (var player in match.StateManager.ActiveRinkPlayers)
            Assert.True(Vector3.Distance(player.Position + Vector3.UnitY, lens) > 2.2f, $"{player} is in the lens at {lens}.");
        // A star must be in front of the lens and nearer than 14, so one who is inside the frame
        // but tiny in the distance fails as well. Without stars only the distance to the lens is
        // tested.
        foreach (var star in stars ?? [])
            Assert.True(camera.WorldToViewport(star.Position + Vector3.UnitY)
                is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 and < 14 },
                $"{star} is not seen from {lens}.");
        return false;
    }, within);
}
