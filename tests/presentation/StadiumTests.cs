using TollmarkPackages.AutoQualitySettings;

namespace Blueline.Tests;

public sealed class StadiumTests
{
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void AGoalLightsItsLamp(int stadium, bool hostsScore)
    {
        var match = Play.InPlay(options: Play.Even with { StadiumScene = stadium });
        var defenders = hostsScore ? match.AwayTeam : match.HomeTeam;

        match.PutInNet(defenders).For(2);

        Assert.True(defenders.CurrentTeamObjects.goal.redLight!.lightGlow!.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void NeitherTheStadiumNorTheQualityClassChangesThePlay(int stadium, bool highClass)
    {
        Assert.Equal(AfterAGoal(0, highClass: false), AfterAGoal(stadium, highClass));

        static (Vector3 Puck, float NextNumber) AfterAGoal(int stadium, bool highClass)
        {
            var match = Play.InPlay(options: Play.Even with { StadiumScene = stadium }, prepare: _ =>
            {
                if (highClass) QualitySettingsManager.instance.BenchmarkClassifyHigh = int.MinValue;
            });
            Assert.Equal(highClass, match.Stadium.Owner.Below<FancySpotLights>() is not null);
            match.For(2).Score(match.HomeTeam.players[1]).UntilState(StatePaths.InPlay).For(10);
            return (match.Puck.Position, Rng.Value);
        }
    }

    [Fact]
    public void TheBoardsThatAreSeenStandWhereThePuckBounces()
    {
        var boards = Play.Match().Stadium.Owner.AllBelow<MeshRenderer>().First(part => part.Owner.Name == "Boards").Mesh!;
        foreach (var corner in boards.Vertices)
        {
            var foot = corner.Position with { Y = 0 };
            var fromCentre = new Ray(new(0, 0.5f, 0), foot);
            Assert.True(Physics.Raycast(fromCentre, 40, out var hit, 1 << (int)Layer.CollisionRink));
            Assert.Equal(foot.Length(), hit.Distance, 0.05f);
        }
    }
}
