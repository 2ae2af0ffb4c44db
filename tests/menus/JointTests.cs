using Blueline.Tools;

namespace Blueline.Tests;

public sealed class JointTests
{
    /// <summary>A sample of the bench's section "joints".</summary>
    [Fact]
    public void WhoeverIsDisturbedOnHisWayFromTheResultToTheHubOwnsTheSameAndPlaysOn()
    {
        const int Tenths = 150;
        using var trial = new JointTrial(Joint.Named("ladder, won"), folder => Play.NewWorld(dataFolder: folder));
        foreach (var (disturbance, disturb) in Crossing.Disturbances)
            Assert.Equal((disturbance, null), (disturbance, trial.FindFault(Tenths, disturb)));
    }
}
