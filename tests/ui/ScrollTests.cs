/*
 * Checks lists that scroll by drag, flick, wheel, bar, key and call. List builds the common
 * screen; a test then moves the list and reads Scrolled, which grows towards the end, or
 * NormalizedPosition, whose Y is 0 at the end. Seconds lets rolling, springing and gliding come to
 * rest before the result is read. Selected and Clicks show whether the right cards can be reached,
 * since cards outside the view must be neither clicked nor left with the selection unseen.
 */
using static Blueline.Engine.UiBuilding;
using static Blueline.Tests.Hands;

namespace Blueline.Tests;

/// <summary>A list that shows four cards of 100 in the middle of the screen, with a button below it.</summary>
public class ScrollTests : UiTest
{
    ScrollView List(int cards)
    {
        var content = Column(0, [.. Enumerable.Range(0, cards).Select(Card)]);
        // The view spans 160 to 560 in height, so at the start card 0 lies at 460 to 560 and card
        // 3 is the last in view.
        Open(Style.Scrolling(content).Sized(300, 400).Take(out ScrollView view), Pressable("below").Place(0, -260, 300, 60));
        return view;

        SceneObject Card(int index) => Pressable($"{index}").With(Style.Headline($"Card {index}")).High(100);
    }

    [Fact]
    public void ACardHandsItsDragToTheListAndThenDoesNotClick()
    {
        var view = List(20);
        // The rest before letting go keeps the drag from turning into a flick, so the list stays
        // at the 200 it was pulled.
        Drag(new(640, 300), new(640, 500), steps: 10, rest: 0.5f);
        Seconds(1);
        Assert.Equal(200, view.Scrolled.Y, 0.5f);
        Assert.DoesNotContain(World.Running<Button>(), button => button.IsPressed);
        Click(new(640, 500));
        // Card 1 now lies here, but above the view's edge at 560, so the click must not reach it.
        Click(new(640, 600));
        Assert.Equal(["2"], Clicks);
    }

    [Fact]
    public void AFlickRollsOnUntilAPressStopsIt()
    {
        var view = List(50);
        Drag(new(640, 300), new(640, 500), steps: 10);
        Seconds(0.5f);
        // The drag alone accounts for 200. The remainder is the roll after letting go, which is
        // why no rest is given.
        Assert.InRange(view.Scrolled.Y, 400, 700);
        float stoppedAt = view.Scrolled.Y;
        Click(Middle);
        Seconds(0.5f);
        Assert.Equal(stoppedAt, view.Scrolled.Y, 0.01f);
    }

    [Theory]
    [InlineData(ScrollMovement.Clamped, 0, 0)]
    [InlineData(ScrollMovement.Elastic, -80, 0)]
    [InlineData(ScrollMovement.Unrestricted, -200, -200)]
    public void APullPastTheTopEndsAsTheMovementSays(ScrollMovement movement, float pulled, float settled)
    {
        var view = List(20);
        view.Movement = movement;
        view.Inertia = false;
        Input.Feed.Touch(PointerPhase.Down, new(640, 500));
        // The finger also moves sideways by 140, yet the expected x stays 0, as the list scrolls
        // only up and down.
        Input.Feed.Touch(PointerPhase.Move, new(500, 300));
        Frames();
        // The pull is 200. Clamped gives none of it, elastic 80 and unrestricted all; after
        // release only the elastic list goes back.
        Assert.Equal(pulled, view.Scrolled.Y, 0.01f);
        Input.Feed.Touch(PointerPhase.Up, new(500, 300));
        Seconds(1);
        Assert.Equal(new Vector2(0, settled), view.Scrolled);
    }

    [Fact]
    public void WheelAndBarMoveItAndAShrinkingListDrawsBack()
    {
        var view = List(20);
        Input.Feed.MousePosition = Middle;
        Input.Feed.TurnWheel(new(0, -3));
        Seconds(1);
        // Three notches move 100 each. Card 0 has left the view, so the selection has passed to
        // card 3, now the topmost.
        Assert.Equal((300, "3"), (MathF.Round(view.Scrolled.Y), Selected));

        Drag(World.Find<ScrollBar>()!.Handle.ScreenCenter, new(0, 0));
        Assert.Equal(0, view.NormalizedPosition.Y, 0.001f);
        // The two cards that stay are 200 high and fit into the view of 400, so the only valid
        // position is the top.
        foreach (var card in view.Content.Owner.Children.Skip(2)) card.SetActive(false);
        Seconds(1);
        Assert.Equal(0, view.Scrolled.Y, 0.01f);
    }

    [Fact]
    public void KeysGoThroughTheWholeListBeforeTheyLeaveItAndBringEachCardIntoView()
    {
        var view = List(12);
        for (int card = 1; card < 12; card++)
        {
            Tap(Key.Down);
            Seconds(0.5f);
            Assert.Equal($"{card}", Selected);
            // The range is for the card's lower edge, measured from the middle of a view that
            // reaches 200 either way: -200 is flush with the bottom, and 100 leaves room for the
            // card's own 100.
            Assert.InRange(view.PlaceOf(view.Content.Owner.Children[card].Rect).Y, -200.5f, 100.5f);
        }
        Tap(Key.Down);
        Assert.Equal("below", Selected);
        view.ScrollToTop();
        Tap(Key.Up);
        // Coming from below, the key picks the lowest card in view, not the last of the list.
        Assert.Equal("3", Selected);
    }

    [Fact]
    public void AListSpringsBackWhenTheCardThatHandedItsDragOnIsGone()
    {
        var view = List(20);
        var card = view.Content.Owner.Children[0].With(new HandsDragOn(view));
        Input.Feed.Touch(PointerPhase.Down, new(640, 500));
        Input.Feed.Touch(PointerPhase.Move, new(640, 300));
        Frames(2);
        Assert.True(view.Scrolled.Y < 0);
        // A destroyed card hears no end of its drag and so cannot pass one on. The list has to
        // notice by itself that it is no longer held.
        card.DestroyNow();
        Seconds(2);
        Assert.Equal(0, view.Scrolled.Y);
    }

    [Fact]
    public void APositionOrSizeThatIsNoNumberDoesNotLoseTheList()
    {
        var view = List(20);
        view.NormalizedPosition = new(0, float.NaN);
        var card = view.Content.Owner.Children[0].High(float.NaN);
        // The bad height goes through a whole layout before it is put right, so that anything it
        // spoils would last.
        Frames();
        card.High(100);
        Frames();
        Click(new(640, 500));
        Assert.Equal(["0"], Clicks);
    }

    [Fact]
    public void FromAWidgetThatIsGoneTheSelectionMovesToOneThatCanBeSeen()
    {
        List(20);
        var below = World.Running<Button>().Single(button => button.Owner.Name == "below");
        below.Select();
        below.Owner.SetActive(false);
        Frames();
        // Card 4 would lie at 60 to 160, nearest to the lost button, but it is out of view, so
        // card 3 is chosen.
        Assert.Equal("3", Selected);
    }

    [Fact]
    public void KeysScrollALongTextByItsBar()
    {
        Open(Style.Scrolling(Box("Text", new LayoutElement { PreferredSize = new(100, 900) })).Sized(300, 400)
            .Take(out ScrollView view));
        // There is no button here, so the keys act on the bar, by 100 a press.
        Tap(Key.Down, Key.Down);
        Seconds(1);
        Assert.Equal(200, view.Scrolled.Y, 0.01f);
    }

    [Theory, InlineData(0), InlineData(1)]
    public void KeysSeeTheLockedCardsOfAListByItsBar(int unlocked)
    {
        var view = List(12);
        foreach (var card in view.Content.Owner.Children.Skip(unlocked)) card.Get<Button>()!.Interactable = false;
        World.Running<Button>().Single(button => button.Owner.Name == "below").Select();
        // Up goes from the button to the list and Right to its bar, whether no card or only card 0
        // can be selected. The two Downs then scroll 100 each.
        Tap(Key.Up, Key.Right, Key.Down, Key.Down);
        Seconds(1);
        Assert.Equal(200, view.Scrolled.Y, 0.01f);
    }

    [Theory, InlineData(null, "16"), InlineData("3", "3")]
    public void AMenuWhoseListWasLeftAtItsEndOpensWithASelectionThatIsSeen(string? first, string selected)
    {
        var view = List(20);
        var scope = view.Owner.Above<FocusScope>()!;
        // For null no button matches, so the scope has no default and the first card in view, 16,
        // is selected. Given card 3, the list must scroll back to show it.
        scope.Default = World.Running<Button>().Find(button => button.Owner.Name == first);
        view.NormalizedPosition = Vector2.Zero;
        scope.Owner.SetActive(false);
        Frames();
        scope.Owner.SetActive(true);
        Seconds(1);
        Assert.Equal(selected, Selected);
        Assert.True(view.Viewport.Bounds.Contains(view.PlaceOf(scope.Selected!.Owner.Rect).Center));
    }

    [Fact]
    public void FiveHundredCardsScrollWithoutAllocatingAndOnlyThoseInViewAreDrawn()
    {
        var view = List(500);
        // Letters drawn beforehand need not be added to the atlas during the measured run, where
        // that could allocate.
        Style.Typeface.DrawCommonLetters();
        Input.Feed.MousePosition = Middle;
        Action<int> turn = frame => Input.Feed.TurnWheel(new(0, -3));
        Allocated(5, turn);
        Assert.Equal(0, Allocated(200, turn));
        // 200 turns of 300 make 60000, more than the 500 * 100 - 400 = 49600 there is, so the list
        // must have stopped at its end.
        Assert.Equal(0, view.NormalizedPosition.Y, 0.001f);
        // Each headline has at least five visible letters of six corners, so drawing all the cards
        // would give 15000 or more.
        Assert.InRange(Drawn.Length, 500, 1500);
    }

    [Theory]
    [InlineData(20, 10, 850)]
    [InlineData(20, 0, 0)]
    [InlineData(20, 19, 1600)]
    [InlineData(4, 3, 0)]
    public void AnItemIsCentredAsFarAsTheEndsAllow(int cards, int item, float scrolled)
    {
        var view = List(cards);
        var jumper = view.Owner.Add(new ScrollRectEnsureVisible { MaskTransform = view.Viewport });
        jumper.CenterOnItem(view.Content.Owner.Children[item].Rect);
        Frames();
        // The middle of card 10 is at 1050, less half the view 850. Card 19 would need 1750 but is
        // held to 2000 - 400 = 1600, and four cards fill the view exactly and cannot move.
        Assert.Equal(scrolled, view.Scrolled.Y, 0.01f);
    }

    [Fact]
    public void AnItemSnapsToTheAnchorOfTheContent()
    {
        var view = List(20);
        var item = view.Content.Owner.Children[10].Rect;
        // Both anchors get the same height, so the content hangs on one point, the middle, and the
        // item's middle is brought there.
        view.Content.AnchorMin.Y = view.Content.AnchorMax.Y = Anchor.Center.Y;
        view.Owner.Add(new ScrollRectEnsureVisible { MaskTransform = view.Viewport }).SnapTo(item);
        Frames();
        Assert.Equal(Middle.Y, item.ScreenCenter.Y, 0.01f);
    }

    /// <summary>
    /// Stands in a card's way as a drag handler of its own and passes the events to the list, which
    /// then depends on this component for the end of the drag.
    /// </summary>
    sealed class HandsDragOn(ScrollView list) : Component, IDragHandler
    {
        public void BeginDrag(PointerEvent pointer) => list.BeginDrag(pointer);
        public void Drag(PointerEvent pointer) => list.Drag(pointer);
        public void EndDrag(PointerEvent pointer) => list.EndDrag(pointer);
    }
}
