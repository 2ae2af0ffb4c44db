using static Blueline.Tests.Drill;

namespace Blueline.Tests;

public class PassTests
{
    readonly Drill drill = new();

    [Fact]
    public void TheHardestPassArrivesOnTheStickOfASkatingTeamMate()
    {
        var passer = drill.Carry(drill.Centre, 6, -10);
        Put(drill.Left, -8, -12);
        drill.Left.Motion.ForceCurrentState(0, 8, 0, 0, AnimationState.Skate);
        passer.StartPass(drill.Left, 1);
        drill.UntilPuckLeaves();

        Assert.Same(drill.Left, drill.Match.HomeTeam.teamAI.ExpectedNextPossessionPlayer);
        drill.Match.Until(() => drill.Match.PossessionPlayer == drill.Left, within: 0.8f);
    }

    [Fact]
    public void AReceiverWhoOutrunsThePassIsSentThePuckAllTheSame()
    {
        drill.Carry(drill.Centre, 0, -10);
        Put(drill.Left, 0, 0);
        drill.Left.Motion.ForceCurrentState(0, 10, 0, 0, AnimationState.Skate);

        var plan = PlayerStatePass.ComputePassVelocityToPlayer(drill.Left, 5, drill.Puck);

        Assert.Equal(5, plan.Velocity.Z, 0.02f);
        Assert.Equal(2, plan.InterceptTime, 0.1f);
    }

    [Theory]
    [InlineData(false, 5, 20, 10, 10, "Right")] // a little more off the aim, but much nearer
    [InlineData(false, 10, 10, 5, 20, "Right")] // the truer angle, however far
    [InlineData(false, 5, 12, 30, 5, "Left")]
    [InlineData(true, 5, 12, 10, 20, "Right")] // a little more off the aim, but farther
    [InlineData(true, 5, 9, 30, 6, "Goalie")] // nobody is far enough
    public void TheAimChoosesTheReceiver(
        bool longPass, float leftAngle, float leftWay, float rightAngle, float rightWay, string chosen)
    {
        var passer = drill.Carry(drill.Centre, 0, -15);
        drill.Left.RinkPosition = passer.RinkPosition + (-leftAngle).RinkHeadingVector() * leftWay;
        drill.Right.RinkPosition = passer.RinkPosition + rightAngle.RinkHeadingVector() * rightWay;
        drill.Match.For(0.1f);

        var receiver = passer.ChooseBestPassPlayerDirectional(longPass, Vector2.UnitY)!;

        Assert.Equal(chosen,
            receiver == drill.Left ? "Left" : receiver == drill.Right ? "Right" : receiver.IsOutfield ? "?" : "Goalie");
    }

    [Fact]
    public void WhenAllSkatersAreCoveredThePassGoesToTheOneAheadAndNotToTheGoalie()
    {
        var passer = drill.Carry(drill.Centre, 0, 10);
        Put(drill.Left, -8, 2);
        Put(drill.Right, 4, 20);
        drill.Left.playerAttitude.puckBlockedByOpponent = drill.Right.playerAttitude.puckBlockedByOpponent = true;

        Assert.Same(drill.Right, passer.ChooseBestPassPlayerDirectional(longPass: false, Vector2.UnitY));
        Assert.Same(drill.Left, passer.ChooseBestPassPlayerDirectional(longPass: false, -Vector2.UnitY));
    }

    [Fact]
    public void APassArrivesThoughASuperPowerHoldsItUp()
    {
        var (match, team) = (drill.Match, drill.Match.HomeTeam.teamAI);
        drill.Carry(drill.Centre, -8, -10, 90).StartPass(drill.Left, 0.5f);
        Put(drill.Left, 6, -8);
        drill.UntilPuckLeaves();
        match.For(0.1f).SpecialAbilityManager.FreezeTimeAround(drill.Opponent);
        match.For(3).SpecialAbilityManager.UnfreezeTime();

        Assert.Same(drill.Left, team.ExpectedNextPossessionPlayer);
        match.Until(() => !team.possession || match.PossessionPlayer is not null, within: 1);
        Assert.Same(drill.Left, match.PossessionPlayer);
    }

    [Theory]
    [InlineData(AnimationState.SlapShot)]
    [InlineData(AnimationState.Clearance)]
    public void WhoSwingsAsSoonAsAPassArrivesHasThePuckOnHisBlade(AnimationState swing)
    {
        drill.Carry(drill.Centre, -8, 10, 90).StartPass(drill.Left, 0.5f);
        Put(drill.Left, 6, 12);
        drill.UntilPuckLeaves();
        drill.Match.Until(() => drill.Match.PossessionPlayer == drill.Left, within: 1.5f);
        if (swing == AnimationState.SlapShot) drill.Left.stateManager.StartSlapShot();
        else drill.Left.stateManager.StartHardClearance();
        drill.Match.For(0.12f);

        Assert.Equal((swing, 1), (drill.Left.Motion.CurrentAnimationState, drill.Left.Motion.PuckPossessionWeight));
    }

    [Theory]
    [InlineData(80, true)]
    [InlineData(0, false)]
    public void AnAimedPassIsCorrectedToATeamMateNearItsLineAndElseGoesLoose(float aim, bool corrected)
    {
        var passer = drill.Carry(drill.Centre, -5, 0);
        Put(drill.Right, 8, 0);
        passer.StartPass(aim.RinkHeadingVector(), 1, correctVelocity: true);
        drill.UntilPuckLeaves();

        Assert.Equal(corrected ? 90 : aim, drill.Puck.GetRinkVelocity().RinkHeadingAngle(), 3f);
        Assert.Equal(corrected, drill.Match.HomeTeam.teamAI.possession);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWasChosenAtThePressGetsThePassUnlessHeFallsDuringTheSwing(bool falls)
    {
        var passer = drill.Carry(drill.Centre, 0, -10);
        Put(drill.Left, -3, 0);
        Put(drill.Right, 6, 0);
        passer.StartPass(Vector2.UnitY, 1, correctVelocity: true);
        drill.Match.For(1 / 60f);
        Put(drill.Left, -5, 0);
        Put(drill.Right, 0, 0);
        if (falls) drill.Left.stateManager.StartSmashChecked(null);
        drill.UntilPuckLeaves();

        Assert.Same(falls ? drill.Right : drill.Left, drill.Match.HomeTeam.teamAI.ExpectedNextPossessionPlayer);
    }

    [Fact]
    public void WhoIsJustFollowingOverTheBlueLineMeetsThePassInTheZone()
    {
        drill.Match.Rulebook = drill.Match.Rulebook with { offsideRule = true };
        var passer = drill.Carry(drill.Centre, 5, 12);
        Put(drill.Left, -4, -1);
        drill.Left.Motion.ForceCurrentState(0, 9, 0, 0, AnimationState.Skate);
        passer.StartPass(drill.Left.RinkPosition - drill.Centre.RinkPosition, 1, correctVelocity: true);
        drill.UntilPuckLeaves();

        drill.Match.Until(() => drill.Match.PossessionPlayer == drill.Left, within: 1.5f);
        Assert.True(drill.Match.StateManager.offsideKeeping.IsPuckInOffensiveZone(1));
    }

    [Fact]
    public void ToWhomIsLeavingTheZoneThePassIsNotHeldBackUntilHeIsOut()
    {
        float SpeedOfPass(bool offsideRule)
        {
            drill.Match.Rulebook = drill.Match.Rulebook with { offsideRule = offsideRule };
            var passer = drill.Carry(drill.Centre, 5, 14);
            Put(drill.Left, -4, 12, 180);
            drill.Left.Motion.ForceCurrentState(180, 6, 0, 0, AnimationState.Skate);
            passer.StartPass(drill.Left.RinkPosition - drill.Centre.RinkPosition, 1, correctVelocity: true);
            drill.UntilPuckLeaves();
            return drill.Puck.GetRinkVelocity().Length();
        }

        Assert.Equal(SpeedOfPass(offsideRule: false), SpeedOfPass(offsideRule: true), 1f);
    }

    [Fact]
    public void AReceiverDoesNotCallThePuckLooseWhenATeamMateHasTakenIt()
    {
        drill.Carry(drill.Centre, 0, 0);
        drill.Left.stateManager.StartReceivePass(new(-5, -5), Time.Now + 0.1f);
        drill.Match.For(1);

        Assert.Same(drill.Centre, drill.Match.PossessionPlayer);
        Assert.NotEqual("Receive Pass", StateOf(drill.Left));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyWhereOffsideIsCalledAReceiverWaitsAtTheBlueLineForThePuck(bool offsideRule)
    {
        drill.Match.Rulebook = drill.Match.Rulebook with { offsideRule = offsideRule };
        drill.Carry(drill.Centre, 0, -10).StartPass(drill.Right, 0);
        drill.UntilPuckLeaves();
        drill.Puck.SetVelocity(Vector3.Zero);
        Put(drill.Left, -5, 6.5f);
        drill.Left.stateManager.StartReceivePass(new(-5, 15), Time.Now + 3);
        float farthest = 0;
        for (int frame = 0; frame < 50; frame++, drill.Match.For(1 / 60f))
            farthest = MathF.Max(farthest, drill.Left.RinkPosition.Y);

        Assert.Equal(offsideRule, farthest < RinkConstants.kBlueLineOffset);
    }
}
