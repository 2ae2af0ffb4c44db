/*
 * Checks how the selection moves between widgets by key and pad, and when a confirming key clicks.
 * A test builds a small screen with Open, presses keys through Tap or Input.Feed, and reads the
 * outcome from Selected and Clicks. After keys that are fed directly, Frames has to run before the
 * outcome is read. Later tests hide, add or destroy widgets and check where the selection lands
 * without a key.
 */
using static Blueline.Engine.UiBuilding;
using static Blueline.Tests.Hands;

namespace Blueline.Tests;

public class KeyTests : UiTest
{
    [Fact]
    public void KeysPassOverLockedWidgetsAndTheConfirmingKeyGoesNoFurther()
    {
        Open(Column(0,
            Pressable("a").Growing(),
            Box("Locked", new CanvasGroup { Interactable = false }, Pressable("b")).Growing(),
            Pressable("c").Growing()));
        // Both keys go down before the one call of Frames, so the move from a past the locked b
        // has to come before the confirmation. In the other order a would be clicked.
        Input.Feed.Press(Key.PadDown);
        Input.Feed.Press(Key.PadSouth);
        Frames();
        Assert.Equal(["c"], Clicks);
        // The click has used the key up, so whoever asks for it afterwards does not see it go
        // down.
        Assert.False(Input.WentDown(Key.PadSouth));
    }

    [Fact]
    public void TwoConfirmingKeysAtOnceClickOnce()
    {
        Open(Pressable("buy"));
        Input.Feed.Press(Key.Enter);
        Input.Feed.Press(Key.Space);
        // The second frame gives a click that was wrongly kept back the time to show itself.
        Frames(2);
        Assert.Equal(["buy"], Clicks);
    }

    [Fact]
    public void KeysPassOverAWidgetWhosePlaceIsNoNumber()
    {
        Open(Pressable("a").Place(0, 0, 50, 50), Pressable("b").Place(100, 0, 50, 50),
            Pressable("lost").Place(float.NaN, 0, 50, 50));
        Tap(Key.Right);
        Assert.Equal("b", Selected);
    }

    [Fact]
    public void AChooserThatIsEmptiedForgetsItsChoice()
    {
        Open(Box("Chooser", Style.Label("").Take(out Text label)).With(new Chooser { Label = label }).Take(out Chooser chooser));
        chooser.Fill(["a", "b"], index: 1);
        chooser.Fill([]);
        // With nothing to step through, the key must leave index 0 and the empty label as the
        // second Fill set them.
        Tap(Key.Right);
        Assert.Equal((0, ""), (chooser.Index, label.Value));
    }

    // a b c
    // d e f
    // g
    [Theory]
    [InlineData("e", Key.Right, Key.Down)]
    [InlineData("c", Key.Right, Key.Right, Key.Right)]
    [InlineData("g", Key.Right, Key.Right, Key.Down, Key.Down)]
    [InlineData("g", Key.Up)]
    [InlineData("a", Key.Left)]
    public void TheSelectionGoesToTheNearestThatLiesThatWay(string reached, params Key[] keys)
    {
        // Three cells of 100 and two gaps of 10 fill the width of 320, which gives the rows drawn
        // above. Up from a comes round to g in the last row, while Left from a and Right from c
        // stay where they are.
        Open(Grid(new(100, 50), 10, [.. "abcdefg".Select(name => Pressable($"{name}"))]).Sized(320, Auto));
        Tap(keys);
        Assert.Equal(reached, Selected);
    }

    [Fact]
    public void ANeighbourInTheSameRowComesBeforeANearerOneOnAnother()
    {
        // The third widget is centred 60 to the right of a, but spans 35 to 85 in height where a
        // and b span -25 to 25. Sharing the row outweighs the 400 to b.
        Open(Pressable("a").Place(0, 0, 100, 50), Pressable("b").Place(400, 0, 100, 50),
            Pressable("above").Place(60, 60, 100, 50));
        Tap(Key.Right);
        Assert.Equal("b", Selected);
        Tap(Key.Left);
        Assert.Equal("a", Selected);
    }

    [Fact]
    public void TheSelectionComesToWhatCostsOnlyByThePlayersHand()
    {
        var wayOut = new Button { Selectable = false };
        var buy = Pressable("buy").Costing().High(50);
        var free = Pressable("free").High(50);
        var other = Pressable("other").High(50);
        var screen = Open(Column(0, buy, free, other), Box("out", wayOut).Place(300, 300, 50, 50));
        var scope = screen.Get<FocusScope>()!;
        scope.Default = buy.Get<Button>();
        scope.WayOut = wayOut;
        // The scope's default is buy, yet free is selected, because a button that costs is passed
        // over when no key has chosen it.
        Assert.Equal("free", Selected);
        free.SetActive(false);
        Frames();
        Assert.Equal("other", Selected);
        other.SetActive(false);
        Frames();
        // The way out is taken before buy, even though it is not Selectable. Only the Down that
        // follows brings the selection to buy.
        Assert.Equal("out", Selected);
        Tap(Key.Down, Key.Enter);
        Assert.Equal(["buy"], Clicks);
        other.SetActive(true);
        buy.SetActive(false);
        Frames();
        Assert.Equal("other", Selected);
    }

    [Fact]
    public void TheSelectionFindsNewWidgetsAndOutlivesItsOwn()
    {
        Open(Column(0, Pressable("a").High(50), Pressable("b").High(50)).Aligned(Anchor.Top).Keep(out var column));
        var added = column.Add(Pressable("c").High(50));
        Tap(Key.Down, Key.Down);
        Assert.Equal("c", Selected);
        added.DestroyNow();
        Frames();
        Assert.Equal("b", Selected);
    }

    [Fact]
    public void KeysStayInTheTopmostPopupAndReturnWhenItCloses()
    {
        Open(Column(0, Pressable("a").High(50), Pressable("b").High(50).Take(out Button below)));
        Tap(Key.Down);
        var popup = World.Spawn(Screen("Popup", 9, new FocusScope(), Pressable("ok").Sized(50, 50)));
        // Spawned last but with the lowest order, this screen shows that the order decides who
        // gets the keys, not the time of opening.
        World.Spawn(Screen("Opened later, lying lower", -9, new FocusScope(), Pressable("hidden")));
        Frames();
        Tap(Key.Up, Key.Enter);
        Assert.False(below.IsSelected);
        popup.SetActive(false);
        Tap(Key.Enter);
        Assert.Equal(["ok", "b"], Clicks);
    }

    [Fact]
    public void AFaultyButtonIsLoggedByItsPathAndOneOnAHiddenCanvasGetsNoKeys()
    {
        var button = new Button();
        button.OnClick.Add(this, () => throw new InvalidOperationException());
        var screen = Open(Box("Go", button));
        World.Current.Strict = false;
        foreach (bool shown in (bool[])[true, false])
        {
            screen.Get<Canvas>()!.Enabled = shown;
            Tap(Key.Enter);
            // In the second round the canvas is off, so Enter adds no line and the one from the
            // first round is still the single entry.
            Assert.Contains("Screen/Go", Assert.Single(Logged).Text);
        }
    }

    [Theory]
    [InlineData(false, "a on, a off, b on", 1)]
    [InlineData(true, "a on, a off, b on, b off", -1)]
    public void AGroupTellsOfEveryToggleAtOnceAndKeepsOneOnUnlessAllMayBeOff(bool allowOff, string news, int active)
    {
        var group = new ToggleGroup { AllowSwitchOff = allowOff };
        Open(Box("Group", group));
        List<string> heard = [];
        Add("a").IsOn = true;
        var second = Add("b");
        second.IsOn = true;
        second.IsOn = false;
        Assert.Equal(news, string.Join(", ", heard));
        // SingleOrDefault gives -1 when no toggle is on and throws when more than one is, so this
        // also checks that at most one stays on.
        Assert.Equal(active, group.ActiveToggles.Select(group.IndexOf).SingleOrDefault(-1));

        Toggle Add(string name)
        {
            var toggle = group.Owner.Add(Box(name)).Add(new Toggle());
            toggle.OnChanged.Add(this, changed => heard.Add($"{name} {(changed.IsOn ? "on" : "off")}"));
            return toggle;
        }
    }
}
