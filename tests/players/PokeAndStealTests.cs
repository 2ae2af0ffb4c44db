/*
 * Checks who ends up with the puck when a checker pokes at it, when it lies loose near a stick or
 * the net, and when a steered carrier leans on his own goal. Duel supplies two held centres, so
 * nobody acts unless a test starts an action or sets the human controller's velocity. Places near
 * a goal are multiplied by a team's forwardZValue, which makes them valid whichever end the team
 * attacks.
 */
namespace Blueline.Tests;

public class PokeAndStealTests
{
    readonly Duel duel = new();

    Match Match => duel.Match;
    Player Checker => duel.Checker;
    Player Carrier => duel.Carrier;

    [Fact]
    public void AStandingCarrierIsAlwaysRobbed()
    {
        // Even a setting under which every poke should fail must not save a carrier who stands
        // still.
        Carrier.team.teamDifficultySettings.pokeCheckFailPercentage = 100;
        duel.PokeCheck();

        Assert.Same(Checker, Match.PossessionPlayer);
        Match.For(0.1f);
        Assert.Equal(AnimationState.PokeCheckedLose, Carrier.Motion.CurrentAnimationState);
        Match.Until(() => Carrier.stateManager.IsAnimationStateSafe, within: 1);
    }

    [Fact]
    public void AMovingCarrierWhoWithstandsAPokeWearsHisTeamsResistanceDown()
    {
        Carrier.team.teamDifficultySettings.pokeCheckFailPercentage = 100;
        // Starting the count at zero makes the 0.25 below the effect of exactly one withstood
        // poke.
        Carrier.team.teamAttitude.pokeCheckResistanceCount = 0;
        // Moving is what sets this case apart from the standing carrier, who loses the puck under
        // the same percentage.
        Carrier.stateManager.activeHumanController!.desiredVelocityIntensity = new(0, 0.3f);
        duel.PokeCheck();

        Assert.Same(Carrier, Match.PossessionPlayer);
        Assert.Equal(0.25f, PlayerStatePokeCheck.GetSequentialCheckResistanceValue(Carrier), 0.001f);
        Match.For(0.1f);
        Assert.Equal(AnimationState.PokeCheckedKeep, Carrier.Motion.CurrentAnimationState);
    }

    [Fact]
    public void ThePokeReachesToTheSide()
    {
        Duel.Put(Checker, Match.Puck.RinkPosition + new Vector2(1.4f, 0.2f), 180);
        Checker.stateManager.StartPokeCheck();
        Match.Until(() => Match.PossessionPlayer == Checker, within: 0.3f);
    }

    [Theory]
    [InlineData(-1.5f, true)]
    [InlineData(-2.2f, false)]
    [InlineData(1.2f, false)]
    public void ALoosePuckIsPickedUpWithinTheSticksReachInFront(float y, bool pickedUp)
    {
        // With his motion off he cannot drift to the puck. He faces -z, so -1.5 is in front and in
        // reach, -2.2 too far, and 1.2 behind him.
        Checker.Motion.Enabled = false;
        Duel.Put(Checker, new(0, 6), 180);
        Match.Launch((Checker.RinkPosition + new Vector2(0, y)).RinkToWorldVector(), Vector3.Zero).For(0.5f);
        Assert.Equal(pickedUp, Match.PossessionPlayer == Checker);
    }

    [Fact]
    public void NobodyFishesThePuckThroughTheNet()
    {
        duel.Goalie.SetVisible(false);
        Checker.Motion.Enabled = false;
        float end = Checker.team.forwardZValue;
        // He stands beside the goal facing -x, with the puck 1.35 m across from him and the net's
        // side between.
        Duel.Put(Checker, new(1.55f, 27.6f * end), -90);
        Match.Launch(new(0.2f, 0, 27.0f * end), Vector3.Zero).For(0.5f);

        // Shows that the puck was near enough, so it was not distance that kept him from it.
        Assert.True(Checker.stateManager.puckInStealRange);
        Assert.Null(Match.PossessionPlayer);
    }

    /// <summary>Beside it he leans on the net first, and before it on the goalie.</summary>
    [Theory]
    [InlineData(2.5f, 27.9f, 0, 1)]
    [InlineData(2.5f, 27.9f, -1, 1)]
    [InlineData(0, 24.8f, 0, -1)]
    [InlineData(0, 24.8f, -1, 0)]
    public void WhomAHumanSteersKeepsThePuckAtHisOwnNet(float fromX, float fromEnd, float x, float up)
    {
        // Duel holds all players, so the goalie has to be given back to the computer to play his
        // part.
        duel.Goalie.stateManager.EndHumanControl();
        float forward = Carrier.team.forwardZValue;
        Vector2 from = new(fromX, -fromEnd * forward), toNet = new Vector2(0, -27.9f * forward) - from;
        Duel.Put(Carrier, from, toNet.RinkHeadingAngle());
        Match.Launch(Carrier.Position + Carrier.Forward, Vector3.Zero).PossessionPlayer = Carrier;
        // He first pushes at the net for 0.75 s and then goes the given way; an up of 1 leads away
        // from his own goal, -1 towards it.
        foreach (var way in (Vector2[])[toNet, new(x, up * forward)])
        {
            Carrier.stateManager.activeHumanController!.desiredVelocityIntensity = way.Normalized();
            Match.For(0.75f);
            Assert.Same(Carrier, Match.PossessionPlayer);
        }
    }
}
