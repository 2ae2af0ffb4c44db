using Blueline.Tools;
using static Blueline.Tests.Drill;
using static ZazovaZido.StopPlayInfo;

namespace Blueline.Tests;

/// <summary>What the referees call, and what they let go. Home attacks along +z.</summary>
public class CallTests
{
    readonly Drill drill = new(prepare: generator => generator.Rules = Rulebooks.League);

    Match Match => drill.Match;
    MatchStateManager Keepers => Match.StateManager;
    Reason? Call => ((MatchStateOutOfPlay)Keepers.State(StatePaths.OutOfPlay)).StopPlayInfo?.StopReason;

    [Theory]
    [InlineData(-10, "an opponent", true)]
    [InlineData(-10, "their goalie", false)]
    [InlineData(-10, "a team-mate", false)]
    [InlineData(2, "an opponent", false)]
    public void IcingIsAPuckFromTheOwnHalfOverTheFarGoalLineThatAnOpposingSkaterFetches(float from, string fetcher, bool called)
    {
        SendDownTheIce(from);
        Match.PossessionPlayer =
            fetcher switch { "an opponent" => drill.Opponent, "their goalie" => drill.Goalie, _ => drill.Left };
        Assert.Equal(called ? Reason.Icing : null, Call);
        if (called) Assert.Equal(RinkConstants.RinkFaceoffLocation.DefensiveRight, Keepers.FaceoffLocation);
    }

    [Fact]
    public void AShortHandedTeamMayIceThePuck()
    {
        Keepers.sinBinKeeping.StartPenalty(new(drill.Right, Reason.Tripping, false) { remainingTime = 120 });
        SendDownTheIce(from: -10);
        Match.PossessionPlayer = drill.Opponent;
        Assert.Null(Call);
    }

    [Theory]
    [InlineData(12, true)]
    [InlineData(6, false)]
    public void CarryingThePuckInBehindATeamMateIsOffside(float mateAt, bool called)
    {
        Put(drill.Left, -6, mateAt);
        drill.Carry(drill.Centre, 4, 4);
        drill.Hand.desiredVelocityIntensity = Vector2.UnitY;
        Match.Until(() => Call is not null || drill.Puck.RinkPosition.Y > 9, within: 3);
        Assert.Equal(called ? Reason.Offside : null, Call);
        if (called) Assert.Equal(RinkConstants.RinkFaceoffLocation.NeutralOffensiveRight, Keepers.FaceoffLocation);
    }

    /// <summary>The line ends at 7.83. Who turns his back on the goal has his skates no deeper for it.</summary>
    [Theory]
    [InlineData(7.7f, 0, false)]
    [InlineData(7.7f, 180, false)]
    [InlineData(8.6f, 0, true)]
    [InlineData(8.6f, 180, true)]
    public void OnlyWhoHasBothSkatesPastTheBlueLineIsOffside(float y, float heading, bool offside)
    {
        Put(drill.Left, -6, y, heading);
        Assert.Equal(offside, drill.Left.Offside);
    }

    [Theory]
    [InlineData(true, "he takes it", true)]
    [InlineData(true, "it goes in", true)]
    [InlineData(true, "an opponent takes it", false)]
    [InlineData(false, "he takes it", false)]
    public void ALoosePuckIsOffsideWhenItComesToATeamThatWasInTheZoneFirst(bool aheadOfPuck, string outcome, bool called)
    {
        Put(drill.Left, -6, 6);
        drill.Carry(drill.Centre, 4, 0);
        if (aheadOfPuck) Put(drill.Left, -6, 10);
        Match.For(0.1f).Launch(new(6, 0, 5), new(0, 0, 15)).For(0.5f);
        Put(drill.Left, -6, 10);
        Assert.True(Match.For(0.1f).Clock.inPlay);

        if (outcome == "it goes in") Match.Launch(new(0, 0.1f, RinkConstants.kGoalLineOffset + 0.5f), Vector3.Zero).For(0.1f);
        else Match.PossessionPlayer = outcome == "he takes it" ? drill.Left : drill.Opponent;
        Assert.Equal((called ? Reason.Offside : null, 0), (Call, Match.HomeTeam.score));
    }

    [Fact]
    public void AGoalieWhoLiesOnThePuckWithAnOpponentOverHimGetsTheWhistle()
    {
        Put(drill.Centre, -1.2f, drill.Goalie.RinkPosition.Y - 0.5f);
        Match.Launch(drill.Goalie.Position - Vector3.UnitZ, Vector3.Zero).UntilState(StatePaths.StopPlayNormal, within: 2);
        Assert.Equal(Reason.FrozenPuck, Call);
        Assert.True(Match.UntilState(StatePaths.Faceoff).Puck.RinkPosition.Y > 20);
    }

    [Fact]
    public void AGoalieMayKeepThePuckForFiveSeconds()
    {
        drill.Carry(drill.Goalie, 0, 26, 180);
        Assert.True(Match.For(4.5f).Clock.inPlay);
        Match.UntilState(StatePaths.StopPlayNormal, within: 0.4f);
        Assert.Equal(Reason.FrozenPuck, Call);
    }

    /// <summary>The share of many equal contacts that is called, in percent.</summary>
    [Theory]
    [InlineData("poke", 180, 6, 0, 10, 0, 0)]
    [InlineData("poke", 180, 5, 0, 0, 0, 0)]
    [InlineData("poke", 45, 6, 0, 0, 0, 0)]
    [InlineData("body", 180, 8, 1, 0, 0, 0)]
    [InlineData("body", 180, 8, 1.5f, 0, 0, 100)]
    [InlineData("body", 180, 4.43f, 1.5f, 0, 0, 50)]
    [InlineData("body", 0, 6, 2, 0, 12, 0)]
    [InlineData("body", 0, 2, 2, 0, 0, 0)]
    [InlineData("goalie", 0, 0.5f, 0, 0, 100, 0)]
    [InlineData("goalie", 0, 0.3f, 0, 0, 0, 0)]
    public void FoulsAreCalledByAngleSpeedAndRunUp(
        string contact, float bearing, float speed, float runUp, int tripping, int charging, int fromBehind)
    {
        var checker = drill.Centre;
        var victim = contact == "goalie" ? drill.Goalie : drill.Opponent;
        Skate(victim, Vector2.Zero, heading: 0, speed);
        Skate(checker, bearing.RinkHeadingVector(), heading: bearing + 180, speed: 9);
        for (int frame = 0; frame < runUp * 60; frame++) checker.metrics.UpdateBodyCheckMoveTimer();

        int trips = 0, charges = 0, hitsFromBehind = 0;
        Keepers.pokeCheckKeeping.OnTripping.Add(this, _ => trips++);
        Keepers.bodyCheckKeeping.OnCharging.Add(this, _ => charges++);
        Keepers.bodyCheckKeeping.OnCheckingFromBehind.Add(this, _ => hitsFromBehind++);
        for (int i = 0; i < 10000; i++)
        {
            if (contact == "poke") Keepers.pokeCheckKeeping.OnPokeCheckHitInRange(checker, victim);
            else Keepers.bodyCheckKeeping.OnBodyCheckHitInRange(checker, victim);
        }

        foreach (var (expected, calls) in new[] { (tripping, trips), (charging, charges), (fromBehind, hitsFromBehind) })
            Assert.Equal(expected, calls / 100f, expected is 0 or 100 ? 0 : 2.5f);
    }

    /// <summary>A human can't begin one from behind, but he may be given somebody who has.</summary>
    [Theory]
    [InlineData(true, true, false)]
    [InlineData(true, false, false)]
    [InlineData(false, true, true)]
    public void WhoTurnsHisBackToACheckThatAHumanHasBegunDrawsNoCall(bool beginsSteered, bool landsSteered, bool called)
    {
        var (checker, victim) = (drill.Centre, drill.Opponent);
        Skate(victim, Vector2.Zero, heading: 0, speed: 8);
        Skate(checker, -Vector2.UnitY, heading: 0, speed: 9);
        for (int frame = 0; frame < 90; frame++) checker.metrics.UpdateBodyCheckMoveTimer();
        checker.stateManager.StartHumanControl(beginsSteered ? drill.Hand : null);
        Match.OnBodyCheckStarted.Raise(checker);
        checker.stateManager.StartHumanControl(landsSteered ? drill.Hand : null);
        Match.OnBodyCheckHitInRange.Raise(checker, victim);
        Assert.Equal(called ? 1 : 0, Keepers.sinBinKeeping.GetDelayPenalisedPlayerCount(Match.HomeTeam));
    }

    [Fact]
    public void ATeamWithTwoPenaltiesDrawsNoThird()
    {
        MatchScripts.Foul(drill.Left);
        MatchScripts.Foul(drill.Right);
        Skate(drill.Goalie, new(0, 26), heading: 180, speed: 1);
        Match.OnBodyCheckHitInRange.Raise(drill.Centre, drill.Goalie);
        Assert.Equal(2, Keepers.sinBinKeeping.GetDelayPenalisedPlayerCount(Match.HomeTeam));
    }

    static void Skate(Player player, Vector2 place, float heading, float speed)
    {
        Put(player, place.X, place.Y, heading);
        player.Motion.ForceCurrentState(heading, speed, 0, 0, AnimationState.Skate);
    }

    void SendDownTheIce(float from)
    {
        drill.Carry(drill.Centre, 6, from);
        Put(drill.Centre, -6, from);
        Match.Launch(new(6, 0, from + 1), new(0, 0, 25)).Until(() => drill.Puck.RinkPosition.Y > 28, within: 4).For(1 / 30f);
    }
}
