using Blueline.Tools;
using static Blueline.Tests.Hands;

namespace Blueline.Tests;

/// <summary>From the hub into a match and back, by nothing but keys.</summary>
public class MatchFromHubTests
{
    [Fact]
    public void ThePadAloneStartsAMatchAndQuitsIt()
    {
        Front.Start();
        for (int presses = 0; !MatchLoader.Instance!.IsBusy; presses++)
        {
            Assert.True(presses < 6, $"{presses} presses of the pad's bottom button led only to {Front.MenuName} {Front.PopupName}.");
            Tap(Key.PadSouth);
            for (int frame = 0; frame < 60; frame++) World.Current.Step();
        }
        WaitForMatch();
        Tap(Key.PadStart, Key.PadUp, Key.PadSouth, Key.PadLeft, Key.PadSouth);
        Play.Until(() => !MatchLoader.Instance.IsBusy && FrontEndScripts.IsSettled, within: 10);
        Assert.Equal(MenuNames.LevelProgression, Front.MenuName);
    }

    [Theory, InlineData(Key.Enter), InlineData(Key.Escape)]
    public void AKeyLeadsFromTheResultToTheMenusOnceThereWasTimeToReadIt(Key leaving)
    {
        Front.Start();
        var match = Front.PlayLadder();
        match.HumanTeam!.score = 9;
        Front.ShowResult(match);
        Tap(leaving);
        Assert.Contains("YOU WIN!", Shown);
        Assert.Contains("9", Shown);

        match.For(2.1f);
        Tap(leaving);
        Play.Until(() => !MatchLoader.Instance!.IsBusy && FrontEndScripts.IsSettled, within: 10);
    }
}
