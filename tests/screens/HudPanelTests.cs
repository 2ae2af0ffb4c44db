/*
 * Checks the single panels of the match display: line changes, the comparison of teams, period
 * statistics, power signs, the carrier pointer, fading buttons and the power play clock. Each test
 * starts a match, brings about one situation by setting state or raising an event, lets some time
 * pass and reads the panel through Hud or Shown. That passing of time is needed where a panel
 * answers to the match frame by frame, whereas events and direct calls are checked at once.
 */
using Blueline.Tools;
using static Blueline.Tests.Hands;

namespace Blueline.Tests;

public class HudPanelTests
{
    [Fact]
    public void AChangeOfLinesIsNamedForThreeSecondsButATeamWithOneLineHasNone()
    {
        var match = Play.Match(options: HumanAtHome).UntilState(StatePaths.Faceoff).For(0.6f);
        var banner = Hud.InPlay.LineChange;
        Assert.False(banner.Owner.ActiveSelf);
        Hud.Run(banner.TryLineChange());
        match.For(0.6f);
        Assert.Contains("FIRST LINE", Shown);
        Assert.Matches(@"^Average rating \d+$", banner.LineOverallText!.Value);
        // At 0.6 + 2.8 = 3.4 seconds after the request the banner is still up.
        match.For(2.8f);
        Assert.True(banner.Owner.ActiveSelf);
        match.For(0.5f);
        // A second request must not bring the banner back. The first one was readable after 0.6
        // seconds, so a full second is long enough to notice it.
        Hud.Run(banner.TryLineChange());
        match.For(1);
        Assert.False(banner.Owner.ActiveSelf);
    }

    [Fact]
    public void ACutSceneShowsAndHidesTheComparisonOfLines()
    {
        var match = Play.InPlay();
        // This boost is the source of the "+5%" expected below.
        match.AwayTeam.teamData.LineBoosts[0] = 5;
        match.Presenter.GetShowEvent(PanelEvents.LineComparison).Raise(match);
        string[] expected = [match.AwayTeam.teamData.TeamName, MatchHUDLineChange.RatingOf(match.AwayTeam), "+5%"];
        // Except leaves the expected texts that are not on the screen, so a failure names what is
        // missing.
        Assert.Empty(expected.Except(Shown));
        match.Presenter.GetHideEvent(PanelEvents.LineComparison).Raise(match);
        Assert.False(Hud.Lines.Owner.ActiveSelf);
    }

    [Fact]
    public void AClubHasItsLeaguesRatingAndItsPlayersShowTheirShirts()
    {
        var match = Play.InPlay();
        // The kit is switched on a copy, so the entry in the league table keeps its own ActiveKit.
        var club = LeagueTable.Definition.EligibleTeams.Teams[0].Copy();
        club.ActiveKit = club.AwayKit;
        match.AwayTeam.teamData = club;
        // The panel is set up again because the away team's data was replaced after the match had
        // started.
        Hud.Versus.Setup(Hud);
        match.Presenter.GetShowEvent(PanelEvents.TeamAtTeam).Raise(match);
        var card = Hud.Versus.AwayTeamCards[0]!;
        Assert.Equal($"RATING {club.TeamAttributes.Overall:0}", Hud.Versus.AwayTeamOverallNumber!.Value);
        Assert.Equal((true, $"{club.PlayerData[1].ShirtNumber}"), (card.Shirt!.Owner.ActiveInHierarchy, card.ShirtNumber!.Value));
        // The home side is still an ordinary team, whose cards show no shirt.
        Assert.False(Hud.Versus.HomeTeamCards[0]!.Shirt!.Owner.ActiveSelf);
    }

    [Fact]
    public void ACharacterWearsTheColoursOfTheTeamBesideWhichHeIsShown()
    {
        var match = Play.InPlay();
        var (home, away) = (Hud.Versus.HomeTeamCards, Hud.Versus.AwayTeamCards);
        foreach (var (team, cards) in new[] { (match.HomeTeam, home), (match.AwayTeam, away) })
            Assert.All(cards, card => Assert.Equal(team.teamData.GetKit2DMaterial(), card!.Portrait.Recolouring));

        var alone = home[0]!;
        var worn = alone.Portrait.Material;
        alone.Portrait.Wear(match.AwayTeam.teamData.GetKit2DMaterial());
        // New colours change the recolouring but keep the material instance.
        Assert.Same(worn, alone.Portrait.Material);
        // Shown by himself, the character loses the team's colours and falls back to the common
        // portrait material.
        alone.Show(match.HomeTeam.teamData.PlayerData[1]);
        Assert.Equal((UiMaterials.Portrait, null), (alone.Portrait.Material, alone.Portrait.Recolouring));
    }

    [Fact]
    public void TheSummaryLeavesPeriodsThatAreStillToComeEmpty()
    {
        var match = Play.InPlay();
        var summary = Hud.PeriodStats;
        var home = summary.HomeTeam;
        summary.Setup(Hud);
        // The horn ends the first period, so the goal falls in the second.
        match.SoundHorn().UntilState(StatePaths.InPlay).Score(match.HomeTeam.players[1]);
        Assert.False(summary.TopScore.ActiveSelf);

        summary.Show();
        // The columns are three periods, overtime and the final score. The third period has not
        // begun, so it and all that follows stay empty rather than showing 0.
        Assert.Equal(["0", "1", "", "", ""], Table());
        Assert.Equal(("1", "1", false), (home.TeamScore!.Value, home.EvenStrengthGoals.Value, summary.FinalText.ActiveSelf));

        // Only the type of the period is changed, not the goals. The third period and overtime now
        // read 0 and the final column 1, while the even-strength count drops to 0 because it
        // covers the current period alone.
        match.Clock.currentPeriodType = Rulebook.PeriodType.Overtime;
        summary.Show();
        Assert.Equal(["0", "1", "0", "0", "1"], Table());
        Assert.Equal(("0", true), (home.EvenStrengthGoals.Value, summary.FinalText.ActiveSelf));

        IEnumerable<string> Table() =>
            home.PeriodGoals.Append(home.OvertimeGoals).Append(home.FinalGoals).Select(text => text.Value);
    }

    /// <summary>
    /// A scale of 1 shows nothing, 1.5 a shield with a plus and 0.5 one with a minus. The last row
    /// repeats 1.5 for a flying skater, who shows none of them.
    /// </summary>
    [Theory]
    [InlineData(1, false, false, false, false)]
    [InlineData(1.5f, false, true, true, false)]
    [InlineData(0.5f, false, true, false, true)]
    [InlineData(1.5f, true, false, false, false)]
    public void AChangedPowerHasItsSignUnlessTheSkaterFlies(float scale, bool flies, bool shield, bool plus, bool minus)
    {
        // The shield arrays are indexed by the numeric value of ShieldType.
        const int Attack = (int)PlayerEnergyBar.ShieldType.Attack, Defense = (int)PlayerEnergyBar.ShieldType.Defense;
        var match = Play.InPlay();
        var skater = match.HomeTeam.players[1];
        skater.arcadeAttributes.AddShotPowerModifier(scale);
        skater.specialAbility!.ToInfinityActive = flies;
        match.For(0.02f);
        var bar = BarOf(skater);
        Assert.Equal((shield, plus, minus),
            (bar.Shields[Attack]!.ActiveSelf, bar.ShieldsPlus[Attack]!.ActiveSelf, bar.ShieldsMinus[Attack]!.ActiveSelf));
        // Only the shot power was changed, so the defence shield must stay hidden.
        Assert.False(bar.Shields[Defense]!.ActiveSelf);
    }

    [Fact]
    public void SignsOverACrowdCoverNoneAndThereIsNoneInThePowersCamera()
    {
        var match = Play.InPlay(options: HumanAtHome);
        var crowd = match.AwayTeam.ActiveRinkPlayers.FindAll(player => player.IsOutfield);
        foreach (var skater in crowd) skater.arcadeAttributes.AddModifiers(0.5f, 0.5f, 0.5f, rescaleEnergy: false);
        for (int frame = 0; frame < 60; frame++)
        {
            // Put back before every step, because the skaters would otherwise move off. They stand
            // one unit apart in a line, close enough for their signs to need spreading.
            foreach (var (i, skater) in crowd.Index()) skater.RinkPosition = new(0, 5 + i);
            World.Current.Step();
        }
        foreach (var one in crowd)
            foreach (var other in crowd.Where(other => other != one))
            {
                var apart = Vector2.Abs(SignOf(one).Rect.ScreenCenter - SignOf(other).Rect.ScreenCenter);
                // Two signs are clear of each other if they are far enough apart on one axis,
                // hence the larger of the two differences. The factor allows an overlap of 5% of
                // the width.
                Assert.True(MathF.Max(apart.X, apart.Y) > 0.95f * SignOf(one).Rect.ScreenBounds.Size.X, $"{apart}");
            }

        match.Presenter.Mixer.CutToCamera(match.Presenter.GoalCamera);
        World.Current.Step();
        Assert.DoesNotContain(crowd, skater => SignOf(skater).ActiveSelf);

        static SceneObject SignOf(Player player) => BarOf(player).Signs;
    }

    [Fact]
    public void OnlyOpposingSkatersWonderWhereAnInvisibleCarrierIs()
    {
        var match = Play.InPlay();
        var carrier = match.HomeTeam.players[1];
        match.PossessionPlayer = carrier;
        carrier.specialAbility!.ShinobiSkillsEffectActive = true;
        match.For(0.02f);
        // Index 0 is the goalie, who is left out. As the whole list is compared, an icon over any
        // home player would fail the test too.
        Assert.Equal(match.AwayTeam.players.Skip(1),
            match.Players.Where(player => BarOf(player).InvisiblePossessingOpponentIcon!.ActiveSelf));
    }

    [Fact]
    public void APointerFollowsTheOpposingCarrierUnlessHeIsInvisible()
    {
        var match = Play.InPlay(options: HumanAtHome);
        var pointer = Hud.Owner.Below<PuckCarrierPointer>()!;
        var opponent = match.AwayTeam.players[2];
        Assert.False(PointsAt(match.HomeTeam.players[2]));
        Assert.True(PointsAt(opponent));
        opponent.specialAbility!.ShinobiSkillsEffectActive = true;
        Assert.False(PointsAt(opponent));

        // Gives the puck to the player and lets one short moment pass, so that the pointer can
        // react. It must be both visible and attached to him, since a pointer left on someone else
        // would be wrong.
        bool PointsAt(Player carrier)
        {
            match.PossessionPlayer = carrier;
            match.For(0.02f);
            return pointer.Pointer.ActiveSelf && pointer.Anchor.ObjectToFollow == carrier.Owner;
        }
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void NoButtonStaysSolidOverOnesOwnGoalieOrTheSteeredSkater(bool goalie)
    {
        var match = Play.InPlay(options: HumanAtHome).For(1);
        var human = match.Observers.OfType<HumanGameControls>().Single().HumanController;
        var button = World.Running<FadeOverPlayers>().First(fade => fade.Owner.Name is "Pass" or "Select");
        // With the states switched off and time at a standstill, play cannot carry the player
        // away, yet the world can still be stepped to update camera and fading.
        match.StateManager.Enabled = false;
        Time.Scale = 0;
        // The middle of the screen is the counter-check: a player there must leave the button
        // solid.
        Assert.Equal(1, AlphaWithPlayerAt(World.Current.ScreenSize / 2));
        Assert.InRange(AlphaWithPlayerAt(button.Owner.Rect.ScreenCenter), 0, 0.2f);

        float AlphaWithPlayerAt(Vector2 screenPoint)
        {
            // Frame by frame, because the camera and the choice of skater both answer his move.
            for (int frame = 0; frame < 30; frame++)
            {
                // ViewportRay takes fractions of the screen, hence the division. The player is
                // then put where the ray meets the plane of the ice at height 0, so that he
                // appears under the chosen point.
                var ray = Camera.Main!.ViewportRay(screenPoint / World.Current.ScreenSize);
                ray.Meets(new(Vector3.UnitY, 0), out float distance);
                var player = goalie ? match.HomeTeam.players[0] : human.ControlledPlayer!;
                player.Owner.Position = ray.At(distance);
                World.Current.Step();
            }
            return button.Group.Alpha;
        }
    }

    [Fact]
    public void ThePowerPlayClockRunsWithoutAllocating()
    {
        var match = Play.InPlay(options: HumanAtHome);
        var offender = match.AwayTeam.players[2];
        MatchScripts.Foul(offender, major: true);
        match.PossessionPlayer = offender;
        // The measurement starts only once the offender sits in the box, play is running and the
        // display has had half a second to settle.
        match.Until(() => offender.sinBinned).UntilState(StatePaths.InPlay).For(0.5f);
        var clock = Hud.InPlay.HomeTeamHUD.TeamPowerplayTimeText;
        string earlier = clock.Value;

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 30; frame++) World.Current.Step();
        // The count covers this thread only. Nothing else may stand between the two readings, so
        // the texts are checked afterwards.
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Matches(@"^PP\. \d:\d\d$", clock.Value);
        // Had the text not changed during these frames, the absence of allocations would prove
        // nothing.
        Assert.NotEqual(earlier, clock.Value);
        Assert.False(Hud.InPlay.AwayTeamHUD.Powerplay.ActiveSelf);
    }

    /// <summary>
    /// Single also insists that each player asked about has exactly one bar.
    /// </summary>
    static PlayerEnergyBar BarOf(Player player) => Hud.Owner.AllBelow<PlayerEnergyBar>().Single(bar => bar.Player == player);
}
