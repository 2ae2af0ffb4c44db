using static Blueline.Tests.Drill;

namespace Blueline.Tests;

public class SteeringStateTests
{
    readonly Drill drill = new();

    Player Skater => drill.Centre;

    [Theory]
    [InlineData("nobody")]
    [InlineData("he")]
    [InlineData("a team-mate")]
    [InlineData("an opponent")]
    public void TheHumansStickSteersWhoeverHasThePuck(string carrier)
    {
        var other = new Dictionary<string, Player>
            { ["he"] = Skater, ["a team-mate"] = drill.Left, ["an opponent"] = drill.Opponent };
        if (other.TryGetValue(carrier, out var holder)) drill.Carry(holder, 0, -10);
        if (holder != Skater) holder?.stateManager.StartHumanControl(new HumanController());
        Put(Skater, 8, -5, -90);
        Skater.stateManager.StartHumanControl(drill.Hand);
        JoinIn(Skater);
        drill.Hand.desiredVelocityIntensity = -Vector2.UnitX;
        drill.Hand.desiredSprint = 1;
        drill.Match.For(1.5f);

        Assert.Equal(-Skater.GetSprintSpeed(1), drill.Hand.currentVelocity.X, 0.1f);
        Assert.Equal(holder, drill.Match.PossessionPlayer);
    }

    [Theory]
    [InlineData(true, "Body Check")]
    [InlineData(false, "Poke Check")]
    public void AHeldCheckButtonRunsTheCarrierDownAndThrowsTheCheck(bool body, string check)
    {
        drill.Hand.desiredVelocityIntensity = new(0, -0.3f);
        drill.Carry(drill.Opponent, 0, 0, 180);
        Put(Skater, 3, -14);
        Skater.stateManager.StartHumanControl(new HumanController());
        JoinIn(Skater);
        drill.Match.Until(() =>
        {
            Skater.stateManager.SetBodyCheckChaseState(body);
            Skater.stateManager.SetPokeCheckChaseState(!body);
            return StateOf(Skater) == check;
        }, within: 4);

        Assert.InRange(Vector2.Distance(Skater.RinkPosition, drill.Opponent.RinkPosition), 0, 4.5f);
    }

    [Fact]
    public void AHeldCheckPassesACarrierWhoFleesAndHitsHimFromTheSide()
    {
        var chase = new Drill(prepare: generator =>
        {
            Play.WithoutCalls(generator);
            generator.Rules.checkingFromBehindRule = true;
        });
        var (hunter, carrier) = (chase.Centre, chase.Opponent);
        chase.Carry(carrier, 5, 18, 180);
        chase.Hand.desiredVelocityIntensity = -Vector2.UnitY;
        Put(hunter, 5, 23, 180);
        JoinIn(hunter);
        var hand = new HumanController { ControlledPlayer = hunter };
        bool? fromBehind = null;
        chase.Match.OnBodyCheckHitInRange.Add(this, (checker, victim) =>
            fromBehind = BodyCheckKeeping.IsCheckerBehindCheckee(checker, victim));

        chase.Match.Until(() =>
        {
            hand.SetBodyCheckChaseState(true);
            return fromBehind is not null;
        }, within: 6);

        Assert.False(fromBehind);
        Assert.True(hunter.metrics.BodyCheckMoveTimer > BodyCheckKeeping.CHECK_BODY_TIMER_THRESHOLD_FROMBEHIND);
    }

    [Fact]
    public void AChaserFacesACarrierWhoGetsAwayAlikeAtBothEnds()
    {
        float Facing(Player chaser, Player carrier)
        {
            float end = chaser.team.forwardZValue;
            drill.Carry(carrier, 0, 0);
            chaser.stateManager.SetPlayerChaser(true);
            JoinIn(chaser);
            for (int frame = 0; frame < 60; frame++)
            {
                Put(chaser, 0, 0, 45 - 90 * (1 - end));
                Put(carrier, 6 * end, 3 * end);
                carrier.Motion.ForceCurrentState(90 * end, 11, 0, 0, AnimationState.Skate);
                drill.Match.For(1 / 60f);
            }
            return chaser.Motion.desiredHeadingAngle;
        }

        float home = Facing(Skater, drill.Opponent), away = Facing(drill.Opponent, Skater);
        Assert.Equal(0, Maths.DeltaAngle(home + 180, away), 2f);
    }

    [Theory]
    [InlineData(8, 0, true, "Avoid Offside To Center")]
    [InlineData(5, 0, true, "Avoid Offside To Side")]
    [InlineData(0, -15, true, "Move Up")]
    [InlineData(5, 0, false, "Move Up")]
    [InlineData(5, 12, false, "Move Towards Goal")]
    [InlineData(1, 29.3f, false, "Move Round Goal")]
    public void TheCarrierPicksHisWayByZoneAndOffside(float x, float y, bool mateOffside, string way)
    {
        drill.Match.Rulebook.offsideRule = true;
        if (mateOffside) Put(drill.Left, -8, 15);
        drill.Carry(Skater, x, y, 90);

        Assert.Equal(way, StateOf(Skater));
    }

    [Fact]
    public void ATeamMateWaitsAtTheBlueLineAndComesInAtSpeedBehindThePuck()
    {
        drill.Match.Rulebook.offsideRule = true;
        drill.Carry(Skater, 4, 1);
        Put(drill.Left, -6, 6);
        JoinIn(drill.Left);
        drill.Match.For(1.5f);
        Assert.InRange(drill.Left.Motion.CurrentVelocityVector.Length(), 0, 1);

        drill.Hand.desiredVelocityIntensity = Vector2.UnitY;
        drill.Hand.desiredSprint = 1;
        drill.Match.Until(() =>
        {
            Assert.False(drill.Left.Offside);
            return drill.Left.IsPastBlueLine;
        }, within: 4);
        Assert.InRange(Skater.RinkPosition.Y - drill.Left.RinkPosition.Y, 0, 5);
    }

    [Fact]
    public void ATeamMateWhoIsAheadOfThePlayBacksUpWithoutTurningRound()
    {
        drill.Match.Rulebook.offsideRule = true;
        drill.Carry(Skater, 4, -4);
        var spot = Skater.team.teamAI.GetBlendedFormationPosition(drill.Left.FormationPosition, true, false);
        Put(drill.Left, spot.X, spot.Y + 4);
        JoinIn(drill.Left);
        for (int frame = 0; frame < 60; frame++)
        {
            drill.Match.For(1 / 60f);
            Assert.InRange(drill.Left.RinkForwardHeadingAngle, -90, 90);
        }
    }

    [Fact]
    public void ACarrierWhoWaitsForHisFormationGlidesToAStop()
    {
        drill.Hand.desiredVelocityIntensity = Vector2.UnitX;
        var carrier = drill.Carry(Skater, -8, -20, 90);
        carrier.EndHumanControl();
        carrier.SetCanDecidePass(false);
        var decision = carrier.Animator.Behaviour<PlayerStateDecideMovementWithPossession>()!;
        decision.reactiveDecision = PlayerStateDecideMovementWithPossession.Decision.WaitForFormation;
        drill.Match.Until(() => StateOf(Skater) == "Wait For Formation", within: 0.5f);
        Assert.InRange(Skater.Motion.CurrentVelocityVector.Length(), 4, 11);
        drill.Match.For(2);
        Assert.Equal(("Wait For Formation", 0), (StateOf(Skater), Skater.Motion.CurrentVelocityVector.Length()));
    }

    [Fact]
    public void ASkaterWhoStandsInTheCreaseFacingTheNetGetsOut()
    {
        drill.Carry(drill.Opponent, 7, 0, 180);
        for (int heading = 0; heading < 360; heading += 20)
        {
            Put(Skater, -1.1f, 26.7f, heading);
            JoinIn(Skater);
            drill.Match.Until(() => Skater.RinkPosition.Y < 24, within: 2.5f);
        }
    }

    [Fact]
    public void NobodyOutskatesHisSprintToKeepUpWithAFastPuck()
    {
        var skaters = drill.Match.Players.Where(player => player.IsOutfield).ToList();
        skaters.ForEach(JoinIn);
        for (int frame = 0; frame < 300; frame++)
        {
            drill.Match.Launch(new(0, 3, frame % 100 * 0.4f - 20), new(0, 0, 40)).For(1 / 60f);
            Assert.All(skaters, skater => Assert.InRange(skater.Motion.desiredForwardVelocity, -11, 11));
        }
    }

    [Fact]
    public void APathIsSkatedPointByPointAndEndsInTheGivenHeading()
    {
        Vector2[] points = [new(-6, -10), new(4, -4), new(4, 5)];
        Skater.stateManager.StartPathMovement(points, [4, 4, 0], [6, 6, 4], [0.5f, 0.5f, 1], -Vector2.UnitX, 1);
        foreach (var point in points) drill.Match.Until(() => Vector2.Distance(Skater.RinkPosition, point) < 1.1f, within: 5);
        drill.Match.For(2);

        Assert.Equal(-90, Skater.RinkForwardHeadingAngle, 3f);
        Assert.Equal(0, Skater.Motion.CurrentVelocityVector.Length(), 0.05f);
    }

    [Fact]
    public void ACircleIsJoinedAndThenFollowedClockwise()
    {
        Skater.stateManager.StartCircleMovement(Vector2.Zero, 5, 180, 1, 5);
        foreach (float angle in new[] { 270, 0, 90, 180 })
            drill.Match.Until(() => Vector2.Distance(Skater.RinkPosition, angle.RinkHeadingVector() * 5) < 1,
                angle == 270 ? 6 : 2.5f);
    }

    [Fact]
    public void APlayerSentToTheBenchSkatesThereAndIsHidden()
    {
        var bench = Skater.team.PermanentTeamObjects.regularBench!;
        Skater.stateManager.StartGoToBench(bench, urgent: true);
        drill.Match.For(0.5f);
        Assert.True(Skater.IsVisible);

        drill.Match.Until(() => !Skater.IsVisible, within: 6);
        Assert.InRange(Vector2.Distance(Skater.RinkPosition, bench.EntryExitPointRinkPosition), 0, 0.1f);
    }

    [Fact]
    public void EverybodyFindsHisFaceoffSpotAndStandsStillFacingThePuck()
    {
        var players = drill.Match.Players;
        foreach (var player in players) player.stateManager.StartGoToSetup(Vector2.Zero);

        drill.Match.For(0.1f).Until(() => players.All(player => player.stateManager.IsReadyAtSetupPoint(true)), within: 10);
    }
}
