using TollmarkTouch;

namespace TollmarkGameControls;

/// <summary>
/// The one road from fingers, keys and pads to the game. Game code switches the panels and joypads below it by name, and in its
/// step reads the actions that the last frame's routing collected.
/// </summary>
public sealed partial class GameControls : Component, IControlAction
{
    public const int kNumberSimultaneousSwipes = 4, kMaxDebugOutputLines = 20, kCapacityEventsPerFrame = 16;
    public const float kSwipesNormalisedScreenWidth = 1024;

    public float NormalAlpha = 1, FadedOutAlpha = 0.15f, FadeOutDelay, FadeOutDuration;
    public Material? SwipeLineMaterial;
    public ActionHeld[] ActionHolds = [];
    public DebugVisualiseTouches? DebugVisualiseTouchesComp;

    /// <summary>When set, shows the latest actions.</summary>
    public Text? DebugOutputUI;

    /// <summary>The touches of the last routing that neither a button nor a joypad claimed.</summary>
    public readonly List<TouchUpdate> UnprocessedTouches = [];

    readonly Dictionary<string, ActionButtonPanel> buttonPanelLookup = [];
    readonly Dictionary<string, JoypadPanel> joypadLookup = [];
    readonly Dictionary<string, bool> propertyValues = [];
    readonly List<string> eventsThisFrame = new(kCapacityEventsPerFrame), debugOutputLines = [];
    readonly MidFrameActionCatcher catcher;
    JoypadPanel[] joypads = [];
    TouchSwipe[] swipes = [];
    GameControlsAbstractSerializer? serializer;
    SwipeEvent mostRecentSwipeEvent;
    bool isPaused, activePanelsHaveSwipeGestures = true;

    public GameControls() => catcher = new(this);

    /// <summary>Raised for every touch that is routed.</summary>
    public static Event<TouchUpdate> TouchUpdateAction => World.Shared<Event<TouchUpdate>>();

    public ActionButtonPanel[] ButtonPanels { get; private set; } = [];

    /// <summary>Leaves the touch feed to somebody else.</summary>
    public bool SuspendPolling { get; set; }

    /// <summary>A position in units of which the screen has 1024 each way.</summary>
    public static Vector2 ToScaledUnits(Vector2 pixels) => pixels * kSwipesNormalisedScreenWidth / World.Current.ScreenSize;

    public bool IsDeviceTouchScreen() => true;
    public bool IsActionTriggered(string actionName) => eventsThisFrame.Contains(actionName);
    public SwipeEvent GetMostRecetSwipeEvent() => mostRecentSwipeEvent;
    public void SetPropertyValue(string name, bool value) => propertyValues[name] = value;
    public bool GetPropertyValue(string name, bool defaultValue) => propertyValues.GetValueOrDefault(name, defaultValue);

    public void EnableJoypad(string name) => Joypad(name)?.IsEnabled = true;
    public void DisableJoypad(string name) => Joypad(name)?.IsEnabled = false;
    public void EnsureJoypadFullyVisible(string name) => Joypad(name)?.ZeroTimeSincePressed();
    public Vector2 ReadJoypad(string name) => Joypad(name)?.GetValue() ?? Vector2.Zero;
    public float ReadJoypadSprint(string name) => Joypad(name)?.IsSprintPressed() == true ? 1 : 0;

    public void SetButtonPanelVisible(string panelName, bool visible) => Panel(panelName)?.SetCanvasVisiblity(visible);

    /// <summary>Also switches off the other panels of its exclusivity group.</summary>
    public void EnableButtonPanel(string panelName)
    {
        if (Panel(panelName) is { } panel)
        {
            bool changed = panel.SetEnabled(true, catcher);
            foreach (var other in ButtonPanels)
                if (other != panel && panel.Excludes(other)) changed |= other.SetEnabled(false, catcher);
            if (changed) ReleaseHolds();
            panel.CheckTriggeringOfTutorials(beingEnabled: true, null);
        }
        FindSwipeGestures();
    }

    /// <summary>If the last panel is enabled, puts another in its place, where the keys that are down go on.</summary>
    /// <param name="pressedWithin">
    /// Then only those that went down in so many last seconds, though they may be up again. Below 0, not even those that go down in
    /// so many seconds to come.
    /// </param>
    public void ReplaceButtonPanel(string lastName, string panelName, float? pressedWithin = null)
    {
        if (Panel(panelName) is not { IsEnabled: false } panel || Panel(lastName) is not { IsEnabled: true } last) return;
        panel.SetEnabled(true, catcher);
        panel.TakeOver(last, pressedWithin);
        EnableButtonPanel(panelName);
    }

    public void DisableButtonPanel(string panelName)
    {
        if (Panel(panelName)?.SetEnabled(false, catcher) == true) ReleaseHolds();
    }

    public void DisableAll()
    {
        foreach (var panel in ButtonPanels) panel.SetEnabled(false, catcher);
        foreach (var joypad in joypads) joypad.IsEnabled = false;
    }

    public bool IsHoldActionActive(string holdActionName)
    {
        foreach (var hold in ActionHolds)
            if (hold.HeldActionIdentifier == holdActionName) return hold.CurrentlyHeld;
        return false;
    }

    public bool IsActionAvailable(string actionName)
    {
        foreach (var panel in ButtonPanels)
            if (panel.IsActionAvailable(actionName)) return true;
        return false;
    }

    /// <summary>The first overlay of a live panel that the event brings up.</summary>
    public ActionButtonPanelTutorial? RecieveTutorialTriggerEvent(string triggerEvent)
    {
        foreach (var panel in ButtonPanels)
            if (panel.ActiveAndEnabled && panel.CheckTriggeringOfTutorials(beingEnabled: true, triggerEvent) is { } shown)
                return shown;
        return null;
    }

    public void ResetPanelUsageCounts()
    {
        foreach (var panel in ButtonPanels) panel.CurrentUsageCount = 0;
    }

    public void Pause()
    {
        if (isPaused) return;
        isPaused = true;
        ShowCanvases(false);
    }

    public void Resume()
    {
        if (!isPaused) return;
        isPaused = false;
        ShowCanvases(true);
        LetGo(this);
    }

    /// <summary>Hands out the fade, and counts whatever is active in the layout as enabled.</summary>
    public void SetFadeOutSettings()
    {
        var fade = new FadeOutSettings(NormalAlpha, FadedOutAlpha, FadeOutDelay, FadeOutDuration);
        foreach (var panel in ButtonPanels)
        {
            panel.Fade = fade;
            panel.SetEnabled(panel.ActiveAndEnabled, this);
        }
        foreach (var joypad in joypads)
        {
            joypad.Fade = fade;
            joypad.IsEnabled = joypad.ActiveAndEnabled;
        }
    }

    public void SetSwipeProjectionPlane(Vector3 point, Vector3 normal)
    {
        foreach (var swipe in swipes) swipe.SetSwipeProjectionPlane(point, normal);
    }

    public void SetActiveCamera(Camera camera)
    {
        foreach (var swipe in swipes) swipe.SetActiveCamera(camera);
    }

    protected override void Created()
    {
        swipes = [.. Enumerable.Range(0, kNumberSimultaneousSwipes).Select(_ => new TouchSwipe(Owner, SwipeLineMaterial))];
        ReleaseHolds();
        joypads = [.. Owner.AllBelow<JoypadPanel>(includeInactive: true)];
        ButtonPanels = [.. Owner.AllBelow<ActionButtonPanel>(includeInactive: true)];
        foreach (var joypad in joypads) joypadLookup[joypad.Owner.Name] = joypad;
        foreach (var panel in ButtonPanels) buttonPanelLookup[panel.Owner.Name] = panel;
        SetSwipeProjectionPlane(Vector3.Zero, -Vector3.UnitZ);
        Pause();
        TouchManager.Clear();
        serializer = Owner.Get<GameControlsAbstractSerializer>();
        serializer?.Load(this);
    }

    protected override void Started()
    {
        SetFadeOutSettings();
        FindSwipeGestures();
    }

    // While the controls are off they don't see fingers lift, so all let go now. The last actions must not be read again, but
    // the window may lose the focus before they were read at all: a slap shot's release among them would leave him winding up.
    protected override void WhenDisabled()
    {
        if (!actionsWereRead) catcher.GetEvents().AddRange(eventsThisFrame);
        eventsThisFrame.Clear();
        fingers.Clear();
        LetGo(catcher);
        foreach (var swipe in swipes) swipe.ResetSwipe();
    }

    protected override void Destroyed() => serializer?.Save(this);

    ActionButtonPanel? Panel(string name) => buttonPanelLookup.GetValueOrDefault(name);
    JoypadPanel? Joypad(string name) => joypadLookup.GetValueOrDefault(name);

    void ShowCanvases(bool shown)
    {
        foreach (var panel in ButtonPanels) panel.SetCanvasVisiblity(shown);
        foreach (var joypad in joypads) joypad.SetCanvasVisiblity(shown);
    }

    void LetGo(IControlAction sink)
    {
        foreach (var panel in ButtonPanels) panel.ResetState(sink);
        foreach (var joypad in joypads) joypad.ResetState();
    }

    void ReleaseHolds()
    {
        foreach (ref var hold in ActionHolds.AsSpan()) hold.CurrentlyHeld = false;
    }

    void FindSwipeGestures() =>
        activePanelsHaveSwipeGestures =
            Array.Exists(ButtonPanels, static panel => panel.IsEnabled && panel.DoGesturesIncludeSwipes());
}
