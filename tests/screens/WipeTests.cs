namespace Blueline.Tests;

public class WipeTests : WorldTest
{
    [Fact]
    public void AWipeRefusesAnotherUntilItHasCoveredTheScreenAndTakesOneWhileItUncovers()
    {
        var wipe = World.Spawn(WipeScreen.Build()).Get<TransitionCanvas>()!;
        var band = wipe.Owner.Child("Band")!;
        List<string> done = [];
        wipe.DoTransition(() => done.Add($"first at {band.Rect.ScreenCenter.X:0}"));
        Seconds(0.3f);
        wipe.DoTransition(() => done.Add("refused"));
        Assert.Empty(done);
        Seconds(0.4f);
        wipe.DoTransition(() => done.Add("second"));
        Seconds(1.1f);
        Assert.Equal(["first at 640", "second"], done);
        Assert.False(wipe.TransitionActive || band.ActiveSelf);
    }
}
