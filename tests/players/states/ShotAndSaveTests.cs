using static Blueline.Tests.Drill;

namespace Blueline.Tests;

public class ShotAndSaveTests
{
    readonly Drill drill = new();
    int saves;

    public ShotAndSaveTests()
    {
        drill.Match.HomeTeam.teamDifficultySettings.shotErrorRangeScale = 0;
        drill.Match.OnShotSaved.Add(this, (_, _) => saves++);
    }

    Player Goalie => drill.Goalie;

    [Fact]
    public void AShotRisesToTheCornerThatTheHumanAimsAt()
    {
        drill.Hand.desiredShotAim = new(1, 1);
        drill.Carry(drill.Centre, -3, 8).StartWristShot(1);
        drill.UntilPuckLeaves();

        var from = drill.Puck.Position;
        var velocity = drill.Puck.GetVelocity();
        float seconds = (27.165f - from.Z) / velocity.Z;
        var atGoalLine = from + velocity * seconds + Physics.Gravity * seconds * seconds / 2;
        Assert.Equal(0.7f, atGoalLine.X, 0.01f);
        Assert.Equal(1.0275f, atGoalLine.Y, 0.01f);
    }

    [Fact]
    public void AFullChargeOutlastsALongFrame()
    {
        var shooter = drill.Carry(drill.Centre, 0, 8);
        shooter.StartSlapShot();
        drill.Match.For(1.1f);
        World.Current.Step(0.1f);
        shooter.ReleaseSlapShot(1);
        drill.UntilPuckLeaves();

        Assert.Equal(PuckShot.ShotTypes.Charged, drill.Puck.Shot.ShotType);
    }

    [Fact]
    public void AStumbleLowersTheStickOfAWindUpForAMomentOnly()
    {
        var shooter = drill.Carry(drill.Centre, 0, 8);
        shooter.StartSlapShot();
        drill.Match.For(0.2f);
        shooter.Stagger();
        drill.Match.For(0.7f);

        Assert.Equal(AnimationState.SlapShot, drill.Centre.Motion.CurrentAnimationState);
    }

    [Theory]
    [InlineData(15.5f, AnimationState.Crouch)]
    [InlineData(16.5f, AnimationState.Skate)]
    [InlineData(8.5f, AnimationState.Crouch)]
    [InlineData(7.5f, AnimationState.Butterfly)]
    public void TheGoalieGoesLowerAsThePuckComesNearer(float distance, AnimationState stance)
    {
        for (int frame = 0; frame < 40; frame++)
            drill.Match.Launch(Goalie.Position - Vector3.UnitZ * distance, Vector3.Zero).For(1 / 60f);

        Assert.Equal(stance, Goalie.Motion.CurrentAnimationState);
    }

    [Theory]
    [InlineData(0, 12)]
    [InlineData(-7, 18)]
    [InlineData(4, 23)]
    public void AnOrdinaryShotIsSavedFromAFullPoseAndGoesAwayFromTheGoal(float x, float y)
    {
        var shooter = drill.Carry(drill.Centre, x, y);
        drill.Match.For(1);
        shooter.StartWristShot(0.5f);
        drill.Match.Until(() => saves > 0, within: 1);

        Assert.Equal(1, ((HockeyGoalieMotion)Goalie.Motion).desiredSaveIntensity);
        Assert.InRange(Goalie.EnergyNormalisedToScaledHP, 0.1f, 0.9f);
        Assert.True(drill.Puck.GetVelocity().Length() < 12);
        drill.Match.For(1);
        Assert.Equal(0, drill.Match.HomeTeam.score);
        Assert.NotEqual(AnimationState.GoalieSave, Goalie.Motion.CurrentAnimationState);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(0.4f, 2.5f)]
    [InlineData(-0.4f, 3)]
    public void WhoSkatesUpToTheGoalieBeforeHeShootsWearsHimDownToo(float x, float distance)
    {
        var shooter = drill.Carry(drill.Centre, x, 12);
        drill.Hand.active = true;
        drill.Hand.desiredVelocityIntensity = Vector2.UnitY;
        drill.Match.Until(() => Vector2.Distance(drill.Centre.RinkPosition, Goalie.RinkPosition) < distance, within: 3);
        shooter.StartWristShot(0.5f);
        drill.Match.Until(() => saves > 0, within: 1);

        Assert.InRange(Goalie.EnergyNormalisedToScaledHP, 0.1f, 0.9f);
        Assert.Equal(0, drill.Match.For(1).HomeTeam.score);
    }

    [Fact]
    public void APuckThatSlidesDeadStraightAtTheGoalIsSavedToo()
    {
        drill.Match.Launch(new(0, 0, 15), new(0, 0, 20)).Until(() => saves > 0, within: 1);

        Assert.True(drill.Puck.GetVelocity().Z < 0);
    }

    [Theory]
    [InlineData(1.5f)]
    [InlineData(-1.5f)]
    public void AGoalieBesideHisGoalThrowsHimselfAtAShotIntoItsOpenSide(float x)
    {
        Put(Goalie, x, 26.4f, 180);
        drill.Match.Launch(new(0, 0.1f, 17), new(0, 1, 40)).Until(() => saves > 0, within: 0.3f);

        Assert.InRange(MathF.Abs(Goalie.RinkPosition.X), 0, 1.1f);
        Assert.Equal(0, drill.Match.For(1).HomeTeam.score);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0.3f, 1)]
    public void AChargedShotOnlyGoesInWhenItTakesTheGoaliesLastEnergy(float energy, int goals)
    {
        var shooter = drill.Carry(drill.Centre, 2, 18);
        shooter.StartSlapShot();
        drill.Match.For(1.2f);
        Goalie.energy.SetEnergy(energy * Goalie.energy.ScaledHP, null, true);
        shooter.ReleaseSlapShot(1);
        drill.Match.Until(() => saves > 0, within: 1).For(0.3f);

        Assert.Equal(goals, drill.Match.HomeTeam.score);
        Assert.Equal(goals == 1, Goalie.Motion.CurrentAnimationState == AnimationState.SmashChecked);
        var hands = Goalie.stateManager.playerIK;
        drill.Match.Until(() => hands.desiredLeftHandWeight + hands.desiredRightHandWeight == 0, within: 0.5f);
    }

    [Fact]
    public void TheGoalieSmothersAPuckAtHisFeetAndPassesItOut()
    {
        Put(drill.Opponent, 8, 15);
        drill.Match.Launch(Goalie.Position - Vector3.UnitZ, Vector3.Zero)
            .Until(() => drill.Match.PossessionPlayer == Goalie, within: 1);
        Assert.Equal(AnimationState.GoalieSmotherPuck, Goalie.Motion.CurrentAnimationState);

        drill.Match.Until(() => StateOf(Goalie) == "Pass", within: 1.5f);
        drill.Match.Until(() => drill.Match.PossessionPlayer is { IsOutfield: true, team.IsHome: false }, within: 3);
    }

    [Theory, InlineData(0, true), InlineData(1.6f, false)]
    public void TheGoalieFallsOnNoPuckThatIsOutOfHisReach(float x, bool falls)
    {
        Goalie.Motion.Enabled = false;
        Put(Goalie, x, 26.6f, 180);
        drill.Match.Launch(new(-1.2f, 0, 26), Vector3.Zero).For(0.5f);

        Assert.Equal(falls, drill.Match.PossessionPlayer == Goalie);
    }

    [Fact]
    public void APuckLostDuringTheWindUpIsNotShot()
    {
        drill.Carry(drill.Centre, 0, 12).StartWristShot(1);
        drill.Match.For(0.05f).Launch(new(10, 0, 0), Vector3.Zero).For(1);

        Assert.Equal(0, drill.Puck.GetVelocity().Length(), 0.1f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AOneTimerSendsAPassStraightOnAtTheGoal(bool hasWaitedOutAPower)
    {
        Put(drill.Right, 5, 20);
        drill.Carry(drill.Centre, -8, 16).StartPass(drill.Right, 0.5f);
        drill.UntilPuckLeaves();
        drill.Match.For(0.1f);
        if (hasWaitedOutAPower)
        {
            drill.Match.SpecialAbilityManager.FreezeTimeAround(drill.Opponent);
            drill.Match.For(3).SpecialAbilityManager.UnfreezeTime();
        }
        drill.Right.stateManager.StartOneTimerShot(1);
        drill.Match.Until(() => saves > 0, within: 1);

        Assert.Same(drill.Right, drill.Puck.Shot.ShootingPlayer);
    }

    [Fact]
    public void AFloatClearanceComesDownOnItsTarget()
    {
        var carrier = drill.Carry(drill.Centre, 0, -10);
        carrier.SetFloatClearanceTargetPosition(new(6, 10));
        carrier.StartFloatClearance();
        drill.UntilPuckLeaves();
        drill.Match.For(0.3f).Until(() => drill.Puck.Position.Y < 0.1f, within: 2);

        Assert.InRange(Vector2.Distance(drill.Puck.RinkPosition, new(6, 10)), 0, 0.7f);
    }

    [Theory]
    [InlineData(0, -24, 180, false)]
    [InlineData(3, -22, 180, true)]
    [InlineData(0.8f, -29, 270, false)] // right behind the net
    [InlineData(-0.8f, -29, 90, true)]
    public void AHumanClearsUpTheRinkThoughHeFacesHisOwnGoal(float x, float y, float heading, bool hard)
    {
        var carrier = drill.Carry(drill.Centre, x, y, heading);
        if (hard) carrier.StartHardClearance();
        else carrier.StartFloatClearance();
        drill.UntilPuckLeaves();

        drill.Match.Until(() => drill.Puck.RinkPosition.Y > -RinkConstants.kBlueLineOffset, within: 2.5f);
    }
}
