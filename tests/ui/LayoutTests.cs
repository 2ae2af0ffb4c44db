/*
 * Checks the places and sizes that the layout gives to boxes, rows, columns and grids. A test
 * opens a small tree of boxes and compares Rect values with sums worked out by hand, in screen
 * units that count upwards from the bottom left. Open is enough for a first layout; a later change
 * needs Frames, Ui.Current.LayOut or LayOutNow before it is read.
 */
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public class LayoutTests : UiTest
{
    [Theory]
    [InlineData(1280, 720, 1210, 675)]
    [InlineData(1920, 1080, 1815, 1012.5)]
    [InlineData(2560, 1080, 2455, 1012.5)]
    public void ABoxKeepsItsCornerOnAnyScreen(float width, float height, float x, float y)
    {
        // The size must be set before Open. At 1920 by 1080 the scale is 1.5, so x is 1920 - (20 +
        // 50) * 1.5 = 1815. At 2560 by 1080 it is still 1.5: the smaller ratio, that of the
        // heights, counts.
        World.Current.ScreenSize = new(width, height);
        Open(Box("B").Place(Anchor.TopRight, -20, -20, 100, 50).Keep(out var box));
        Assert.Equal(new Vector2(x, y), box.Rect.ScreenCenter);
    }

    [Fact]
    public void ARowClosesUpWhenAChildIsHidden()
    {
        Open(Row(10, Box("A").Sized(100, 10), Box("B").Sized(50, 10).Inactive(), Box("C").Sized(20, 10).Keep(out var last))
            .Aligned(Anchor.Left));
        // A takes 100 and one gap 10, so C runs from 110 to 130. The hidden B would have pushed
        // its centre on by 60.
        Assert.Equal(120, last.Rect.ScreenCenter.X);
    }

    [Fact]
    public void APopupWithACanvasOfItsOwnTakesNoRoomInItsRow()
    {
        var popup = Screen("Popup", 1, Style.Label("Are you sure?"));
        Open(Row(10, popup, Box("Plain", Screen("Popup", 2, Style.Label("Really?")))).Sized(Auto, Auto).Keep(out var row));
        // Even a gap would show here: were the popup counted as a child beside Plain, the row
        // would be 10 wide.
        Assert.Equal(Vector2.Zero, row.Rect.Bounds.Size);
    }

    [Fact]
    public void AFaultInTheMidstOfTheLayoutIsLoggedAndTheRestIsLaidOut()
    {
        var screen = Open();
        World.Current.Strict = false;
        screen.Add(Box("Faulty", new FaultyListener()));
        screen.Add(Pressable("ok"));
        Frames();
        Assert.Contains("Screen/Faulty", Assert.Single(Logged).Text);
        // A hit in the middle proves that the button added after the faulty box still got its
        // place.
        Assert.NotNull(Ui.Current.Hit(Middle));
    }

    [Fact]
    public void GrowingBoxesShareWhatIsLeftAndFillTheLine()
    {
        var row = Row(10, Box("A").Sized(100, 20), Box("B").Growing(), Box("C").Growing(3)).Padded(10);
        Open(row.Place(Anchor.BottomLeft, 0, 0, 540, 100));
        // Of 540, the padding takes 20, the gaps 20 and A 100. The 400 left are shared 1 to 3, as
        // 100 and 300. A keeps its height of 20 and is centred, while the growing boxes fill the
        // 80 inside the padding.
        Assert.Equal([new(10, 40, 100, 20), new(120, 10, 100, 80), new Rect(230, 10, 300, 80)],
            row.Children.Select(child => child.Rect.ScreenBounds));
    }

    [Fact]
    public void APanelGrowsWithTheTextThatWrapsInIt()
    {
        var label = Style.Label("One line", size: 20).Wrapping().Take(out Text text);
        var panel = Style.Panel("Panel", Column(5, Box("Head").High(30), Row(0, Box("Icon").Wide(100), label)).Padded(10));
        Open(panel.Sized(220, Auto));
        // Padding 20, head 30, gap 5 and one line of 20 make 75. The text has 220 - 20 - 100 = 100
        // to wrap in, so three lines add 40 more below.
        Assert.Equal(75, panel.Rect.Bounds.Height);

        text.Value = "Threefold lengthier sentence";
        Ui.Current.LayOut();
        Assert.Equal(new Vector2(100, 60), label.Rect.Bounds.Size);
        Assert.Equal(115, panel.Rect.Bounds.Height);
    }

    [Fact]
    public void AGridHasAsManyColumnsAsFitAndCanBeLaidOutWhileHidden()
    {
        var grid = Grid(new(100, 50), 10, [.. Enumerable.Range(0, 7).Select(_ => Box("Cell"))]);
        Open(grid.Place(Anchor.BottomLeft, 0, 0, 320, Auto).Inactive());
        var last = grid.Children[^1].Rect;
        // Asking the last cell alone also settles the grid above it: seven cells in three columns
        // make three rows, 3 * 50 + 2 * 10 = 170 high.
        last.LayOutNow();
        Assert.Equal(170, grid.Rect.Bounds.Height);
        Assert.Equal(new Rect(0, 0, 100, 50), last.ScreenBounds);
    }

    sealed class FaultyListener : Component, IPlacementListener
    {
        public void Placed() => throw new InvalidOperationException();
    }
}
