namespace Blueline.Tests;

public class SteeringTests
{
    static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"Expected {expected}, got {actual}.");

    [Theory]
    [InlineData(10, 0, 6, 6, 5.48f, 6.47f)]
    [InlineData(-10, 0, -6, -6, -5.48f, -6.47f)]
    public void TheBoardsTurnASkaterInwards(float x, float y, float velocityX, float velocityY, float turnedX, float turnedY)
    {
        var search = new ObstacleSearch(new(x, y), new(velocityX, velocityY), lookahead: 1);
        search.TryBoards();
        AssertNear(new(turnedX, turnedY), search.Nearest.targetVelocity);
    }

    [Fact]
    public void TheNearestPlayerInTheWayIsPassedOnHisFreeSide()
    {
        var search = new ObstacleSearch(Vector2.Zero, new(0, 6), lookahead: 1);
        search.TryPlayer(new(-0.5f, 8), Vector2.Zero, 1);
        search.TryPlayer(new(0.5f, 3), Vector2.Zero, 1);
        search.TryPlayer(new(-0.5f, 5), Vector2.Zero, 1);
        AssertNear(new Vector2(-2, 6).Normalized() * 6, search.Nearest.targetVelocity);
    }

    [Theory]
    [InlineData(-8, false)]
    [InlineData(-4, true)]
    [InlineData(6, false)]
    public void OnlyTheFasterOfTwoGivesWay(float otherSpeed, bool givesWay)
    {
        var search = new ObstacleSearch(Vector2.Zero, new(0, 6), lookahead: 1);
        search.TryPlayer(new(0.5f, 5), new(0, otherSpeed), 1);
        Assert.Equal(givesWay, search.Nearest.HasThreat);
    }

    [Fact]
    public void AManOnTheIceHoldsNobodyAtTheBoards()
    {
        var match = Play.InPlay();
        Player skater = match.HomeTeam.players[1], fallen = match.AwayTeam.players[1];
        skater.movementAI.WarpToTarget(new(12.5f, 0), 0);
        fallen.movementAI.WarpToTarget(new(11.4f, 0.2f), 0);
        var way = new Vector2(0, 8);
        Assert.True(skater.movementAI.ComputeAvoidance(AvoidanceOption.WidePlayers, way, 1).targetHeading.X > 0.9f);

        fallen.stateManager.SmashChecked = true;
        Assert.False(skater.movementAI.ComputeAvoidance(AvoidanceOption.WidePlayers, way, 1).HasThreat);
    }
}
