/*
 * Plays body checks in a match that Duel sets up around a checker and a puck carrier, and reads
 * energy, animation, possession and events after simulated time. BodyCheck on the duel carries out
 * a check, while other tests place the two with Put, start the check themselves or set the energy
 * first to decide between a stagger and a knock-out. Match.For runs a fixed time and Match.Until
 * runs to a condition within a limit. xUnit builds a new instance for each test, so each has its
 * own match.
 */
namespace Blueline.Tests;

public class BodyCheckTests
{
    readonly Duel duel = new();

    Match Match => duel.Match;
    Player Checker => duel.Checker;
    Player Carrier => duel.Carrier;

    [Fact]
    public void AFreshCarrierLosesEnergyButNotThePuckAndTheCheckerBouncesOff()
    {
        CheckFailedInfo? failure = null;
        Match.OnBodyCheckFailed.Add(this, info => failure = info);
        duel.BodyCheck();

        // The check takes the checker's power off the carrier's full energy, to within half a
        // point. As he has energy left, it fails by Decision and not by range.
        Assert.Equal(Carrier.playerData.HP - Checker.playerData.BodyCheckPower, Carrier.Energy, 0.5f);
        Assert.Equal(new CheckFailedInfo(Checker, CheckFailedInfo.FailedReason.Decision), failure);
        Match.For(2 / 60f);
        Assert.Equal(AnimationState.BodyCheckedKeep, Carrier.Motion.CurrentAnimationState);
        // A negative forward velocity means that he slides backwards.
        Assert.True(Checker.Motion.CurrentForwardVelocity < 0);

        Match.Until(() => Carrier.stateManager.IsAnimationStateSafe && Checker.stateManager.IsAnimationStateSafe, within: 1);
        Assert.Same(Carrier, Match.PossessionPlayer);
    }

    /// <summary>
    /// Chances of 0 and 1 take the luck out of it. Being felled costs the puck, but it is not a
    /// knock-out: he must be up again within 2 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void ACarrierWithEnergyLeftMayBeFelledWhereTheRulesAllowIt(float chance, bool felled)
    {
        Match.Rulebook = Match.Rulebook with { bodyCheckFellingChance = chance };
        duel.BodyCheck();

        Assert.Equal(felled, Match.PossessionPlayer is null);
        Assert.False(Carrier.stateManager.KnockedOut);
        Match.Until(() => Carrier.stateManager.IsAnimationStateSafe, within: 2);
    }

    /// <summary>An objective tells the player that this is how glass breaks.</summary>
    [Theory]
    [InlineData(12.2f, true)]
    [InlineData(9, false)]
    public void ACheckAtTheBoardsBreaksTheGlassThoughNobodyFalls(float x, bool breaks)
    {
        Player? culprit = null;
        Match.OnGlassShattered.Add(this, player => culprit = player);
        // The distance from the middle decides: at 12.2 he is against the boards, at 9 too far
        // from them.
        Duel.Put(Carrier, new(x, 4), -90);
        duel.BodyCheck();
        Match.For(0.4f);
        Assert.Equal((breaks, false), (culprit == Checker, Carrier.stateManager.KnockedOut));
    }

    [Fact]
    public void AnEmptiedSkaterFallsLosesThePuckAndStandsUpAfterSixSeconds()
    {
        var stars = Carrier.energy.DazedStarsEffect!.Owner;
        // So little is left that the check empties him, which turns a stagger into a knock-out.
        Carrier.energy.SetEnergy(5, null, false);
        duel.BodyCheck();
        float fell = Time.Now;

        Assert.Null(Match.Puck.PossessionPlayer);
        // The puck flies off to either side, so only the size of its sideways speed is checked.
        Assert.InRange(MathF.Abs(Match.Puck.GetVelocity().X), 15, 20);
        // Lays the puck at rest away from the two, then looks 3 seconds on, halfway through the
        // time he stays down.
        Match.Launch(new(10, 0, 10), Vector3.Zero).For(3);
        Assert.Equal(AnimationState.SmashChecked, Carrier.Motion.CurrentAnimationState);
        Assert.True(stars.ActiveSelf);

        Match.Until(() => !Carrier.stateManager.KnockedOut, within: 4);
        Assert.Equal(6, Time.Now - fell, 0.1f);
        // He stops counting as knocked out before the animator is back in play, so getting up has
        // a limit of its own.
        Match.Until(() => Carrier.stateManager.Animator.CurrentPath().StartsWith("Play"), within: 1.3f);
        Assert.True(Carrier.stateManager.IsAnimationStateSafe);
        Assert.False(stars.ActiveSelf);
    }

    [Fact]
    public void WhoIsKnockedOutAgainAsHeRisesHasStarsAgain()
    {
        Match.Launch(new(10, 0, 10), Vector3.Zero);
        Carrier.energy.TakeDamage(1000, Checker);
        Match.For(0.2f);
        // Energy lets him rise, and 0.2 seconds later he is struck again. The end of the first
        // knock-out must not put out the stars of the second.
        Carrier.energy.SetEnergy(100, null, false);
        Match.For(0.2f);
        Carrier.energy.TakeDamage(1000, Checker);
        Match.For(1);
        Assert.True(Carrier.energy.DazedStarsEffect!.Owner.ActiveSelf);
    }

    [Fact]
    public void AKnockOutInAnyFrameOfAStaggerKeepsHimDownAndLetsHimUpAgain()
    {
        Match.Launch(new(10, 0, 10), Vector3.Zero);
        // Tries 35 moments, from 1 frame to 35 at 60 a second, so that the knock-out meets the
        // stagger in each of its phases.
        for (int frames = 1; frames < 36; frames++)
        {
            Carrier.energy.SetEnergy(100, null, false);
            Carrier.stateManager.StartBodyChecked(Checker, keepPuck: true, 0);
            Match.For(frames / 60f);
            Carrier.energy.SubtractEnergy(1000, 0.2f, Checker, false);

            Match.For(0.5f);
            // The frame number stands on both sides only so that a failure names the moment at
            // which it happened.
            Assert.Equal((frames, "Depossess"), (frames, Carrier.stateManager.Animator.CurrentPath()));
            Carrier.energy.SetEnergy(100, null, false);
            // The rounds together take long, and the match must not end in the middle of them.
            Match.Clock.remainingTime += 100;
            Match.Until(() => Carrier.stateManager.Animator.CurrentPath() != "Depossess", within: 2);
        }
    }

    [Fact]
    public void ACheckIntoThinAirIsOutOfRange()
    {
        CheckFailedInfo? failure = null;
        Match.OnBodyCheckFailed.Add(this, info => failure = info);
        Checker.stateManager.StartBodyCheck();
        Match.Until(() => failure is not null, within: 0.5f);

        Assert.Equal(CheckFailedInfo.FailedReason.OutOfRange, failure!.Value.Reason);
        Assert.Equal(1, Carrier.EnergyNormalisedToScaledHP);
    }

    [Fact]
    public void AnImmuneCarrierFeelsNothing()
    {
        Carrier.immuneToChecks = true;
        // Even a check that is forced to succeed must not get past the immunity.
        Checker.stateManager.SetForceGuaranteeBodyCheck(true);
        duel.BodyCheck();

        Assert.Equal(1, Carrier.EnergyNormalisedToScaledHP);
        Assert.Same(Carrier, Match.For(0.3f).PossessionPlayer);
    }

    [Fact]
    public void AGoalieIsOnlyThrownOutOfHisGoalByTheCheckThatEmptiesHim()
    {
        var goalie = duel.Goalie;
        duel.BodyCheck(goalie);
        Assert.InRange(goalie.EnergyNormalisedToScaledHP, 0.1f, 0.9f);
        Assert.False(goalie.stateManager.SmashChecked);

        Match.For(1);
        // With 1 point left the next check empties him, and only then is he thrown 3 to 7 units to
        // either side.
        goalie.energy.SetEnergy(1, null, false);
        duel.BodyCheck(goalie);
        Match.For(1.3f);
        Assert.InRange(MathF.Abs(goalie.RinkPosition.X), 3, 7);
    }

    [Fact]
    public void APlayerWhoLeavesTheIceIsInNobodysRange()
    {
        Duel.Put(Checker, new(0, 1.1f), 180);
        Match.For(0.05f);
        Assert.Equal([Carrier], Checker.stateManager.playersInBodyCheckRange);

        // No time runs between this call and the asserts, so both lists must be cleared at once
        // and not in the next frame.
        Carrier.SetVisible(false);
        Assert.Empty(Checker.stateManager.playersInBodyCheckRange);
        Assert.Empty(Carrier.stateManager.playersInBodyCheckRange);
    }

    [Fact]
    public void FallingAndGettingUpAllocatesNothingAfterTheFirstTime()
    {
        Match.Launch(new(10, 0, 10), Vector3.Zero).Puck.Frozen = true;
        // The others stand still, so that only the fall and the getting up are measured.
        foreach (var other in Match.Players) other.Motion.Enabled = other == Checker || other == Carrier;
        long allocated = 0;
        // Each round overwrites the figure, so the assert sees the last one only. The earlier
        // rounds may allocate while things are set up for the first time.
        for (int round = 0; round < 8; round++)
        {
            Match.Clock.remainingTime += 100;
            Duel.Put(Carrier, Vector2.Zero, 0);
            Duel.Put(Checker, new(0, 1.1f), 180);
            Carrier.energy.SetEnergy(1, null, false);
            // Starts at minus the count so far. Adding the later count leaves the bytes of this
            // round.
            allocated = -GC.GetAllocatedBytesForCurrentThread();
            Checker.stateManager.StartBodyCheck();
            Match.For(1);
            // Noted here but asserted after the measurement, so that the assert cannot add to it.
            bool fell = Carrier.stateManager.KnockedOut;
            Carrier.energy.SetEnergy(100, null, false);
            Match.For(2);
            allocated += GC.GetAllocatedBytesForCurrentThread();
            Assert.True(fell);
        }
        Assert.Equal(0, allocated);
    }

    /// <summary>
    /// The carrier faces along y. The first checker meets him from the front, the second from
    /// behind, and the third stands beside him and heads past him, so each gets a different fall.
    /// </summary>
    [Theory]
    [InlineData(0, 1.1f, 180, 201)]
    [InlineData(0, -1.1f, 0, 101)]
    [InlineData(1, 0.5f, 0, 1)]
    public void TheFallDependsOnWhereTheHitComesFromAndHowSquarely(float x, float y, float heading, float fall)
    {
        Duel.Put(Carrier, Vector2.Zero, 0);
        Duel.Put(Checker, new(x, y), heading);
        Checker.Motion.CurrentForwardVelocity = 6;
        Assert.Equal(fall, PlayerStateBodyCheck.GetActionDirectionCheckee(true, Checker, Carrier));
    }
}
