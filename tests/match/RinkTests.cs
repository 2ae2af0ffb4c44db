using static ZazovaZido.RinkConstants;

namespace Blueline.Tests;

public class RinkTests
{
    [Theory]
    [InlineData(0, -1, RinkZone.NeutralCenter)]
    [InlineData(8, -1, RinkZone.Defensive)]
    [InlineData(-30, -1, RinkZone.OffensiveBehindGoal)]
    [InlineData(-7.64f, 1, RinkZone.NeutralDefensive)]
    [InlineData(27.165f, 1, RinkZone.Offensive)]
    public void ALineBelongsToTheZoneNearerTheCentre(float y, float forward, RinkZone zone) =>
        Assert.Equal(zone, GetRinkZone(new(5, y), forward));

    [Fact]
    public void FaceoffSpotsAreChosenAndNamedFromATeamsView()
    {
        Assert.Equal("or", GetId(RinkFaceoffLocation.DefensiveLeft, -1));
        Assert.Equal(RinkFaceoffLocation.DefensiveLeft, GetFaceoffLocationClosestToPositionAny(new(0, -21)));
        Assert.Equal(RinkFaceoffLocation.DefensiveRight, GetFaceoffLocationClosestToPositionEndzoneDefensive(new(10, 28), true));
    }
}
