using Blueline.Tools;

namespace Blueline.Tests;

public class InterruptionTests
{
    /// <summary>A sample of the bench's section "interruptions".</summary>
    [Fact]
    public void RandomPausingSkippingAndQuittingStallsNeitherAMatchNorTheNext()
    {
        Play.NewLoader();
        var meddler = new Meddler(seed: 1);
        string[] wanted = [StatePaths.Intro, StatePaths.Replay, StatePaths.StopPlayNormal, StatePaths.ShootoutInPlay];
        for (int matches = 0; meddler.Quits.Count == 0 || !wanted.All(meddler.Pauses.Contains); matches++)
        {
            Assert.True(matches < 20, "Some states were never interrupted.");
            meddler.PlayMatch();
        }
        Play.Loader().Start().UntilState(StatePaths.InPlay);
    }

    [Fact]
    public void AMatchOfEachKindStandsRandomInputAndLeadsBackToTheMenus()
    {
        Front.Start();
        var meddler = new Meddler(seed: 2);
        foreach (var (_, ask) in MatchStarts.FromMenus) meddler.PlayFromMenus(ask);
        Assert.NotEmpty(meddler.Pauses);
    }
}
