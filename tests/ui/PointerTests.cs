/*
 * Checks what a press, click, drag or hover reaches, and in which order handlers hear of it. Tests
 * on buttons read Clicks; those on dragging put an Ear on each object, and all ears write to the
 * one list heard, which keeps the order across objects. Click and Drag play whole gestures, while
 * Input.Feed.Touch sets single phases for tests that step in halfway. Several tests let Seconds
 * pass, since a click soon after a change may be held to be meant for what was there before.
 */
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public class PointerTests : UiTest
{
    readonly List<string> heard = [];

    [Fact]
    public void AClickGoesToTheTopmostAndOnlyWhenItEndsThere()
    {
        World.Spawn(Screen("Front", 5, Pressable("front").Sized(100, 100)));
        Open(Pressable("back"));
        // The front button spans 590 to 690, so this drag ends on it and clicks. The next one
        // starts there but ends over the back button, and clicks neither.
        Drag(Middle, new(650, 360));
        Drag(Middle, new(10, 10));
        Click(new(10, 10));
        Assert.Equal(["front", "back"], Clicks);
    }

    [Fact]
    public void ASecondClickThatMeetsWhatCostsInThePlaceOfAnotherIsNoAnswer()
    {
        Open(Pressable("buy").Costing());
        // The costing button has only just appeared, so this click is ignored. After 0.4 seconds
        // the same click counts.
        Click(Middle);
        Assert.Empty(Clicks);
        Seconds(0.4f);
        Click(Middle);
        Assert.Equal(["buy"], Clicks);
    }

    [Fact]
    public void ADoubleClickDoesNotPressWhatItsFirstHalfHasBroughtUnderThePointer()
    {
        var answer = Pressable("answer").Inactive();
        var question = Pressable("question");
        question.Get<Button>()!.OnClick.Add(question, () =>
        {
            question.SetActive(false);
            answer.SetActive(true);
        });
        Open(question, answer);
        Click(Middle);
        // This click lands on the answer, which has only now come under the pointer, and must not
        // count. After half a second both halves of a double click do.
        Click(Middle);
        Assert.Equal(["question"], Clicks);
        Seconds(0.5f);
        Click(Middle);
        Click(Middle);
        Assert.Equal(["question", "answer", "answer"], Clicks);
    }

    [Fact]
    public void WhatIsNewIsLeftFromKeysAndFromClicksThatGoOnInOnePlaceUntilItIsRead()
    {
        Open(Pressable("here").Place(0, 0, 100, 100), Pressable("there").Place(300, 0, 100, 100));
        Click(Middle);
        UiInput.Current.LetRead();
        Seconds(0.5f);
        // Half a second is not enough here: after LetRead, a click in the same place as the last
        // one is still ignored, and so is Enter. A click elsewhere gets through at once.
        Click(Middle);
        Hands.Tap(Key.Enter);
        Assert.Equal(["here"], Clicks);
        Click(Middle + new Vector2(300, 0));
        Assert.Equal(["here", "there"], Clicks);
        Seconds(0.6f);
        Hands.Tap(Key.Enter);
        Assert.Equal(["here", "there", "there"], Clicks);
    }

    [Fact]
    public void WhoeverHasClickedOnWhatIsNewHasReadIt()
    {
        Open(Pressable("new"));
        UiInput.Current.LetRead();
        // No click came before in this place, so this one counts, and it frees the keys without
        // any wait.
        Click(Middle);
        Hands.Tap(Key.Enter);
        Assert.Equal(["new", "new"], Clicks);
    }

    [Fact]
    public void ACardThatIsDraggedOntoASlotTellsBothInOrder()
    {
        Open(Listener("card").Place(-200, 0, 100, 100), Listener("slot").Place(200, 0, 100, 100));
        // Two steps over 400 move 200 each. The first ends between the two, so the slot is entered
        // only on the second.
        Drag(new(440, 360), new(840, 360), steps: 2);
        Assert.Equal(
            ["card pressed", "card begins", "card moves 200", "card moves 200", "slot entered by card", "card released",
                "slot takes card", "card ends"], heard);

        heard.Clear();
        Click(new(440, 360));
        // Hovering is brought up to date after the click. Nothing is being dragged by then, so the
        // name after "entered by" is empty.
        Assert.Equal(["card pressed", "card released", "card clicked", "slot left", "card entered by "], heard);
    }

    [Fact]
    public void SwitchingTheInputOffEndsADragWithoutADrop()
    {
        Open(Listener("card"));
        Input.Feed.Touch(PointerPhase.Down, Middle);
        Input.Feed.Touch(PointerPhase.Move, Middle * 1.5f);
        Frames();
        heard.Clear();
        // The card must be let go although the finger is still down. No drop or click may come of
        // it, and the later Up is not heard at all.
        UiInput.Current.Enabled = false;
        Input.Feed.Touch(PointerPhase.Up, Middle);
        Frames();
        Assert.Equal(["card released", "card ends"], heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACardThatGoesDuringItsDragIsNotDropped(bool destroyed)
    {
        Open(Listener("slot"), Listener("card").Sized(100, 100).Keep(out var card));
        Input.Feed.Touch(PointerPhase.Down, Middle);
        Input.Feed.Touch(PointerPhase.Move, Middle * 1.5f);
        Frames();
        heard.Clear();
        if (destroyed) card.DestroyNow();
        else card.SetActive(false);
        Frames();
        // Coming back before the finger lifts does not revive the drag. The slot fills the screen
        // and lies under the finger, so a drop would be heard.
        card.SetActive(true);
        Input.Feed.Touch(PointerPhase.Up, Middle * 1.6f);
        Frames();
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(true, "left right")]
    [InlineData(false, "left")]
    public void TwoFingersPressTwoButtonsOnlyWhereThatIsWanted(bool multiTouch, string clicked)
    {
        Open(Pressable("left").Place(-200, 0, 100, 100), Pressable("right").Place(200, 0, 100, 100));
        Input.MultiTouch = multiTouch;
        foreach (var phase in (PointerPhase[])[PointerPhase.Down, PointerPhase.Up])
        {
            Input.Feed.Touch(phase, new(440, 360));
            Input.Feed.Touch(phase, new(840, 360), finger: 1);
            Frames();
        }
        Assert.Equal(clicked, string.Join(' ', Clicks));

        Clicks.Clear();
        // Shows that the ignored second finger has left nothing behind that blocks the right
        // button.
        Click(new(840, 360));
        Assert.Equal(["right"], Clicks);
    }

    [Fact]
    public void MasksAndFiltersLetThePointerThrough()
    {
        var front = Pressable("front").Sized(600, 600).With(new LeftHalf());
        Open(Pressable("back"), Box("Window", new Mask(), front).Sized(200, 200));
        // The window spans 540 to 740, so 400 misses the front button, though it is wider. The
        // point 600 passes both tests, and 700 lies in the window but is refused by LeftHalf.
        foreach (float x in (float[])[400, 600, 700]) Click(new(x, 360));
        Assert.Equal(["back", "front", "back"], Clicks);
        Assert.Equal([null, new Rect(540, 260, 200, 200)], Ui.Current.Paint().Batches.ToArray().Select(batch => batch.Clip));
    }

    [Fact]
    public void ASliderFollowsThePointerBeyondItsEnds()
    {
        Open(Box("V", new Slider(), new Image { CatchesPointer = true }).Sized(200, 20).Take(out Slider slider));
        // The slider starts at 540 and is 200 wide, so the click lies at 50 / 200 = 0.25.
        Click(new(590, 360));
        Assert.Equal(0.25f, slider.Value);
        Drag(new(590, 360), new(1200, 0));
        Assert.Equal(1, slider.Value);
        slider.Fraction = float.NaN;
        Assert.Equal(0, slider.Value);
    }

    SceneObject Listener(string name) => Box(name, new PointerArea(), new Ear(heard));

    sealed class LeftHalf : Component, IRaycastFilter
    {
        public bool IsRaycastLocationValid(Vector2 screenPoint) => screenPoint.X < Middle.X;
    }

    /// <summary>
    /// Writes down each event under its owner's name. Primary constructor and test share one list,
    /// so clearing heard in a test clears it for all ears.
    /// </summary>
    sealed class Ear(List<string> heard) : Component, IPressHandler, IClickHandler, IDragHandler, IDropHandler, IHoverHandler
    {
        public void Pressed(PointerEvent pointer) => Note("pressed");
        public void Released(PointerEvent pointer) => Note("released");
        public void Clicked(PointerEvent pointer) => Note("clicked");
        public void BeginDrag(PointerEvent pointer) => Note("begins");
        public void Drag(PointerEvent pointer) => Note($"moves {pointer.Delta.X}");
        public void EndDrag(PointerEvent pointer) => Note("ends");
        public void Drop(PointerEvent pointer) => Note($"takes {pointer.Dragged?.Name}");
        public void PointerEntered(PointerEvent pointer) => Note($"entered by {pointer.Dragged?.Name}");
        public void PointerExited(PointerEvent pointer) => Note("left");

        void Note(string what) => heard.Add($"{Owner.Name} {what}");
    }
}
