using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public class UiTests : WorldTest
{
    readonly List<string> clicks = [];

    static Font Font => Assets.RequireFile<Font>("Fonts/LilitaOne");

    [Theory]
    [InlineData(1280, 720, 1210, 675)]
    [InlineData(1920, 1080, 1815, 1012.5)]
    [InlineData(2560, 1080, 2455, 1012.5)]
    public void ABoxKeepsItsCornerOnAnyScreen(float width, float height, float x, float y)
    {
        World.Current.ScreenSize = new(width, height);
        World.Spawn(Screen("S", 0, Box("B").Place(Anchor.TopRight, -20, -20, 100, 50).Keep(out var box)));
        Frames();
        Assert.Equal(new Vector2(x, y), box.Rect.ScreenCenter);
    }

    [Fact]
    public void ARowClosesUpWhenAChildIsHidden()
    {
        World.Spawn(Screen("S", 0, Row(10, Box("A").Sized(100, 10), Box("B").Sized(50, 10).Inactive(),
            Box("C").Sized(20, 10).Keep(out var last)).Aligned(Anchor.Left)));
        Frames();
        Assert.Equal(120, last.Rect.ScreenCenter.X);
    }

    [Fact]
    public void AClickGoesToTheTopmostAndOnlyWhenItEndsThere()
    {
        World.Spawn(Screen("Front", 5, Pressable("front").Sized(100, 100)));
        World.Spawn(Screen("Back", 0, Pressable("back")));
        Frames();
        Drag(new(640, 360), new(650, 360));
        Drag(new(640, 360), new(10, 10));
        Drag(new(10, 10), new(10, 10));
        Assert.Equal(["front", "back"], clicks);
    }

    [Fact]
    public void KeysPassOverLockedWidgetsAndTheConfirmingKeyGoesNoFurther()
    {
        World.Spawn(Screen("S", 0, new FocusScope(), Pressable("a"),
            Box("Locked", new CanvasGroup { Interactable = false }, Pressable("b")),
            Pressable("c")));
        Frames();
        Input.Feed.Press(Key.PadDown);
        Input.Feed.Press(Key.PadSouth);
        Frames();
        Assert.Equal(["c"], clicks);
        Assert.False(Input.WentDown(Key.PadSouth));
    }

    [Fact]
    public void ASliderFollowsThePointerBeyondItsEnds()
    {
        World.Spawn(Screen("S", 0,
            Box("V", new Slider(), new Image { CatchesPointer = true }).Sized(200, 20).Take(out Slider slider)));
        Frames();
        Drag(new(590, 360), new(590, 360));
        Assert.Equal(0.25f, slider.Value);
        Drag(new(590, 360), new(1200, 0));
        Assert.Equal(1, slider.Value);
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    public void ALongTextStaysInItsBox(bool wrap, int lines)
    {
        World.Spawn(Screen("S", 0, Box("T", new Text { Font = Font, Value = "HHHH HHHH HHHH", Wrap = wrap }).Sized(80, 100)));
        Frames();
        var corners = Ui.Current.Paint().Vertices.ToArray();
        Assert.All(corners, corner => Assert.InRange(corner.Position.X, 597, 683));
        Assert.Equal(lines * 2, corners.Select(corner => corner.Position.Y).Distinct().Count());
    }

    [Fact]
    public void ACountingScreenAllocatesNothing()
    {
        World.Spawn(Screen("S", 0, new FocusScope(), Pressable("a"),
            Box("T", new Text { Font = Font, EvenDigits = true }).Take(out Text text)));
        long Count(int from)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = from; i < from + 20; i++)
            {
                text.Set(i);
                Frames();
                Ui.Current.Paint();
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Count(100);
        Assert.Equal(0, Count(200));
    }

    SceneObject Pressable(string name)
    {
        var button = new Button();
        button.OnClick.Add(this, () => clicks.Add(name));
        return Box(name, button, Box("Face", new Image { CatchesPointer = true }));
    }

    static void Drag(Vector2 from, Vector2 to)
    {
        Input.Feed.Touch(PointerPhase.Down, from);
        Input.Feed.Touch(PointerPhase.Move, to);
        Input.Feed.Touch(PointerPhase.Up, to);
        Frames();
    }

    [Fact]
    public void AFaultyButtonIsLoggedByItsPathAndOneOnAHiddenCanvasGetsNoKeys()
    {
        var button = new Button();
        button.OnClick.Add(this, () => throw new InvalidOperationException());
        var screen = World.Spawn(UiBuilding.Screen("Page", 0, new FocusScope(), UiBuilding.Box("Go", button)));
        World.Current.Strict = false;
        foreach (bool shown in (bool[])[true, false])
        {
            screen.Get<Canvas>()!.Enabled = shown;
            Input.Feed.Press(Key.Enter);
            Input.Feed.Release(Key.Enter);
            Frames(2);
            Assert.Contains("Page/Go", Assert.Single(Logged).Text);
        }
    }
}
