namespace Blueline.Tests;

public class InputTests : WorldTest
{
    [Fact]
    public void TheLastDeviceIsTheOneThatMovedLast()
    {
        MoveMouse(500);
        Seconds(1.1f);
        Assert.Equal(InputDevice.Keyboard, Input.LastDevice);
        MoveMouse(5);
        Assert.Equal(InputDevice.Keyboard, Input.LastDevice);
        MoveMouse(20);
        Assert.Equal(InputDevice.Mouse, Input.LastDevice);

        Press(Key.A);
        Assert.Equal(InputDevice.Keyboard, Input.LastDevice);
        Press(Key.MouseRight);
        Assert.Equal(InputDevice.Mouse, Input.LastDevice);
        Press(Key.PadWest);
        Assert.Equal(InputDevice.Pad, Input.LastDevice);
    }

    [Fact]
    public void AWindowThatChangesItsSizeUnderTheMouseLeavesAKeyboardPlayerHisHints()
    {
        Seconds(1.1f);
        Press(Key.A);
        World.Current.ScreenSize = new(1920, 1080);
        MoveMouse(300);
        Assert.Equal(InputDevice.Keyboard, Input.LastDevice);
        Seconds(1.1f);
        MoveMouse(20);
        Assert.Equal(InputDevice.Mouse, Input.LastDevice);
    }

    [Fact]
    public void WhoSteersByKeysAndShootsByTheMouseSeesTheHintsOfOneOfThem()
    {
        Input.Feed.Press(Key.W);
        Frames();
        Press(Key.MouseRight);
        MoveMouse(200);
        Assert.Equal(InputDevice.Keyboard, Input.LastDevice);
        Input.Feed.Release(Key.W);
        Frames();
        Press(Key.MouseRight);
        Assert.Equal(InputDevice.Mouse, Input.LastDevice);
    }

    static void MoveMouse(float pixels)
    {
        Input.Feed.MousePosition += new Vector2(pixels, 0);
        Frames();
    }

    static void Press(Key key)
    {
        Input.Feed.Press(key);
        Frames();
        Input.Feed.Release(key);
        Frames();
    }
}
