using Blueline.Desktop;

namespace Blueline.Tests;

public class PolledButtonTests
{
    [Fact]
    public void LettingGoAfterAChangeOfWindowsClicksNothing()
    {
        var button = new PolledButton();
        List<string> told = [];
        void Poll(bool down, bool stirred = false, bool isAway = false)
        {
            button.Read(down, stirred, isAway);
            if (button.WentDown) told.Add("down");
            if (button.WentUp) told.Add("up");
        }

        Poll(down: true);
        Poll(down: false, isAway: true);
        Poll(down: false, isAway: true);
        Poll(down: false, stirred: true);
        Assert.Equal(["down", "up"], told);

        Poll(down: false, stirred: true);
        Assert.Equal(["down", "up", "down", "up"], told);
    }
}
