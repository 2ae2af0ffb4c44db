using TollmarkGameControls;
using TollmarkTouch;
using static Blueline.Engine.UiBuilding;
using static TollmarkGameControls.ButtonTrigger;
using static TollmarkGameControls.VirtualGesture;

namespace Blueline.Tests;

public class RouterTests : WorldTest
{
    static readonly Vector2 OnButton = new(1200, 50), OnNothing = new(800, 400);

    readonly Reader reader = new();
    GameControls controls = null!;

    /// <summary>Reads the actions in its step, as game code does.</summary>
    sealed class Reader : Component
    {
        public readonly List<string> Seen = [];

        protected override void Step() => Seen.AddRange("down tap wind slap other swipe rest left".Split(' ')
            .Where(Owner.Get<GameControls>()!.IsActionTriggered));
    }

    [Fact]
    public void APressIsSeenExactlyOnceInTheNextFrame()
    {
        Lay(Panel("A", new VirtualButton.Action("down")));
        Input.Feed.Press(Key.K);
        Frames();
        Assert.Empty(reader.Seen);
        Frames();
        Assert.Equal(["down"], reader.Seen);
        Frames(30);
        Assert.Equal(["down"], reader.Seen);
    }

    [Theory]
    [InlineData(true, 0, "down tap")]
    [InlineData(true, 10, "down tap")]
    [InlineData(true, 40, "down wind slap")]
    [InlineData(false, 0, "down tap")]
    [InlineData(false, 10, "down tap")]
    [InlineData(false, 40, "down wind slap")]
    public void KeyAndFingerTellATapFromAHoldAlike(bool byKey, int frames, string expected)
    {
        Lay(ShotPanel());
        if (byKey) Input.Feed.Press(Key.K);
        else Input.Feed.Touch(PointerPhase.Down, OnButton);
        Frames(frames);
        if (byKey) Input.Feed.Release(Key.K);
        else Input.Feed.Touch(PointerPhase.Up, OnButton);
        Frames(5);
        Assert.Equal(expected, string.Join(' ', reader.Seen));
    }

    [Fact]
    public void AChangeOfPanelReleasesTheHeldKeyAndDoesNotPressItOnTheNext()
    {
        Lay(ShotPanel(), Panel("B", new("other"), new("other", ButtonUp)).Inactive());
        controls.ActionHolds = [new("winding", "wind", "slap")];
        Input.Feed.Press(Key.K);
        Frames(30);
        Assert.True(controls.IsHoldActionActive("winding"));

        controls.EnableButtonPanel("B");
        Frames(10);
        Assert.False(controls.IsHoldActionActive("winding") || controls.IsActionAvailable("tap"));
        controls.EnableButtonPanel("A");
        Frames(30);
        Input.Feed.Release(Key.K);
        Frames(3);
        Assert.Equal(["down", "wind", "slap"], reader.Seen);
    }

    [Fact]
    public void AFingerThatLiftsWhileTheControlsAreOffDoesNotStayDown()
    {
        Lay(ShotPanel(), Joypad(sprint: false));
        Input.Feed.Touch(PointerPhase.Down, OnButton);
        Drag(finger: 1, new(300, 300), new(350, 300));
        Frames(30);
        controls.Owner.SetActive(false);
        Frames(3);
        controls.Owner.SetActive(true);
        Frames(3);
        Assert.Equal(["down", "wind", "slap"], reader.Seen);
        Assert.Equal(Vector2.Zero, controls.ReadJoypad("Stick"));
    }

    [Theory]
    [InlineData(false, 35, 0.5f, 35, 300, 0)]
    [InlineData(false, 100, 1, 70, 300, 0)]
    [InlineData(false, 300, 1, 70, 480, 0)]
    [InlineData(true, 150, 1, 105, 300, 1)]
    public void TheJoypadFollowsTheFinger(bool sprint, float right, float output, float knob, float ring, float sprinting)
    {
        Lay(Joypad(sprint).Take(out JoypadPanel joypad));
        Drag(0, new(300, 300), new(300 + right, 300));
        Assert.Equal((new Vector2(output, 0), sprinting), (controls.ReadJoypad("Stick"), controls.ReadJoypadSprint("Stick")));
        Assert.Equal((knob, ring), (joypad.JoypadNupsee.Rect.Position.X, joypad.JoypadSurround.Rect.Position.X));

        Input.Feed.Touch(PointerPhase.Down, new(200, 200), finger: 1);
        Input.Feed.Touch(PointerPhase.Up, new(300 + right, 300));
        Frames();
        Assert.Equal(1, Assert.Single(controls.UnprocessedTouches).PointerID);
        Frames();
        Assert.Equal((Vector2.Zero, Vector2.Zero), (controls.ReadJoypad("Stick"), joypad.JoypadSurround.Rect.Position));
    }

    [Fact]
    public void AMouseThatDragsOnOutsideTheWindowSteersThereAndOnItsWayBack()
    {
        Lay(Joypad(sprint: false).Take(out JoypadPanel joypad));
        Drag(0, new(100, 300), new(-300, 300));
        Input.Feed.Touch(PointerPhase.Move, new(-300, 700));
        Frames();
        Assert.InRange(controls.ReadJoypad("Stick").Y, 0.9f, 1);

        Input.Feed.Touch(PointerPhase.Move, new(50, 700));
        Frames();
        Assert.InRange(controls.ReadJoypad("Stick").X, 0.9f, 1);
        Assert.Equal(100, joypad.JoypadSurround.Rect.Position.X);
    }

    [Theory]
    [InlineData(100, 0, 0, "swipe")]
    [InlineData(100, 100, 0, "")]
    [InlineData(-100, 0, 0, "")]
    [InlineData(5, 0, 10, "rest left")]
    public void GesturesTellDirectionsAndRestsApart(float x, float y, int frames, string expected)
    {
        LayGestures();
        Drag(0, OnNothing, OnNothing + new Vector2(x, y));
        Frames(frames);
        Input.Feed.Touch(PointerPhase.Up, OnNothing + new Vector2(frames > 0 ? 0 : x, y));
        Frames(5);
        Assert.Equal(expected, string.Join(' ', reader.Seen));
        Assert.Equal(expected == "swipe",
            controls.GetMostRecetSwipeEvent() is { Valid: true, ScreenDirection.X: 1, Speed: > 4 and < 6 });
    }

    [Theory]
    [InlineData(0, "down tap")]
    [InlineData(60, "swipe")]
    public void AmongGesturesAButtonWaitsToSeeWhetherTheFingerSwipes(float right, string expected)
    {
        LayGestures();
        Drag(0, OnButton, OnButton + new Vector2(right, 0));
        Input.Feed.Touch(PointerPhase.Up, OnButton + new Vector2(right, 0));
        Frames(6);
        Assert.Equal(expected, string.Join(' ', reader.Seen));
    }

    [Fact]
    public void AnOverlayWaitsForItsEventHoldsTheGameAndIsRemembered()
    {
        Catalog.Register();
        ActionButtonPanelTutorial Overlay()
        {
            var overlay = new ActionButtonPanelTutorial
            {
                TriggerEvent = "Boss", ShouldDisplay = true, MaxUsesToTrigger = 9, PauseWhenDisplayed = true,
                DelayButtonsActive = 1,
            };
            Lay(ShotPanel().With(Box("Tip", overlay)).Take(out ActionButtonPanel panel),
                beforehand: () => panel.TutorialCanvases = [overlay]);
            return overlay;
        }

        var tip = Overlay();
        Assert.Null(controls.RecieveTutorialTriggerEvent("Other"));
        Assert.Same(tip, controls.RecieveTutorialTriggerEvent("Boss"));
        Hands.Tap(Key.K);
        Seconds(1.1f);
        Assert.Equal((0, 0, true), (Time.Scale, reader.Seen.Count, tip.Owner.ActiveSelf));
        Hands.Tap(Key.K);
        Assert.Equal((1, false), (Time.Scale, tip.Owner.ActiveSelf));

        controls.Owner.DestroyNow();
        Overlay();
        Assert.Null(controls.RecieveTutorialTriggerEvent("Boss"));
    }

    [Fact]
    public void WhileTheRouterLeavesTheFeedAloneAnotherReaderGetsEachTouchOnce()
    {
        Lay(ShotPanel());
        controls.SuspendPolling = true;
        Input.Feed.Touch(PointerPhase.Move, OnNothing);
        Frames();
        TouchManager.PollForTouches();
        TouchManager.PollForTouches();
        Assert.Equal(1, TouchManager.TouchUpdateCount);
        Frames();
        Assert.Empty(reader.Seen);
    }

    static SceneObject ShotPanel() =>
        Panel("A", new("down"), new("tap", ButtonUp, 0, 0.3f), new("wind", ButtonHeld, 0.3f), new("slap", ButtonUp, 0.3f));

    static SceneObject Panel(string name, params VirtualButton.Action[] actions)
    {
        var button = new VirtualButton { ButtonActions = actions };
        return Screen(name, 0, Box("Button", button).Place(Anchor.BottomRight, 0, 0, 100, 100), new ActionButtonPanel
        {
            ExclusivityGroup = "Play",
            VirtualButtons = [button],
            PhysicalButtons = [.. actions.Select(action => new PhysicalButton
            {
                InputName = "Fire", ActionIdentifier = action.ActionIdentifier, ActionTrigger = action.ActionTrigger,
                MinimumHoldTime = action.MinimumHoldTime, MaximumHoldTime = action.MaximumHoldTime, IgnoreCarryOver = true,
            })],
        });
    }

    static SceneObject Joypad(bool sprint)
    {
        Image ring = new(), knob = new();
        var area = Box("Area",
            Box("Ring", ring, Box("Knob", knob).Sized(60, 60)).Place(Anchor.BottomLeft, 0, 0, 200, 200).Pivoted(Anchor.Center))
            .Place(Anchor.BottomLeft, 0, 0, 700, 700);
        return Screen("Stick", 0, area, new JoypadPanel
        {
            Area = area.Rect, JoypadSurround = ring, JoypadNupsee = knob, ControlsSprint = sprint, PhysicalHorizAxis = "x",
            PhysicalVertAxis = "y",
        });
    }

    static void Drag(int finger, Vector2 from, Vector2 to)
    {
        Input.Feed.Touch(PointerPhase.Down, from, finger);
        Frames();
        Input.Feed.Touch(PointerPhase.Move, to, finger);
        Frames();
    }

    void LayGestures() => Lay(ShotPanel().Take(out ActionButtonPanel panel), () => panel.TouchGestures =
    [
        new() { ActionIdentifier = "swipe", Type = GestureType.WorldspaceSwipe, MinimumAngle = 45, MaximumAngle = 135 },
        new() { ActionIdentifier = "other", MinimumAngle = 45, MaximumAngle = 135 },
        new() { ActionIdentifier = "rest", Type = GestureType.StationaryHoldPressed },
        new() { ActionIdentifier = "left", Type = GestureType.StationaryHoldReleased },
    ]);

    void Lay(SceneObject panel, Action beforehand)
    {
        beforehand();
        Lay(panel);
    }

    void Lay(params SceneObject[] panels)
    {
        Input.BindButton("Fire", Key.K);
        controls = new();
        World.Spawn(New("Controls", controls, new GameControlsData()).With(panels)
            .With(reader.IsDestroyed ? new Reader() : reader));
        controls.Resume();
        Frames(2);
    }
}
