using TollmarkTouch;

namespace TollmarkGameControls;

/// <summary>
/// A stick that appears where a finger comes down, and goes home when it lifts. Without a finger, named axes of keys and pad
/// give its direction.
/// </summary>
public sealed class JoypadPanel : Component
{
    const float RingFollowsBeyond = 1.2f;
    const float SprintTravel = 1.5f;

    /// <summary>Pushing the finger far out means sprint; otherwise the ring follows it.</summary>
    public bool ControlsSprint;

    /// <summary>Without the two axes the last direction stays when the finger lifts.</summary>
    public string PhysicalHorizAxis = "", PhysicalVertAxis = "", PhysicalSprintButton = "";

    /// <summary>Where a finger may come down; its pivot and the ring's anchor are its lower left corner.</summary>
    public required UiRect Area;

    /// <summary>The ring, and the knob inside it.</summary>
    public required Image JoypadSurround, JoypadNupsee;
    public Color DefaultColor, SprintColor = Color.White;

    Canvas? canvas;
    CanvasGroup? group;
    int? touchID;
    Vector2 home, centre, touchPosition, output;
    float elapsedSincePressed;
    bool sprint;

    public FadeOutSettings Fade { get; set; }

    public bool IsEnabled
    {
        get;
        set
        {
            if (value == field && field == ActiveAndEnabled) return;
            field = value;
            Owner.SetActive(value);
            ResetState();
        }
    }

    UiRect Ring => JoypadSurround.Rect;
    UiRect Knob => JoypadNupsee.Rect;

    public Vector2 GetValue() => output;
    public bool IsSprintPressed() => sprint;
    public bool IsHeldBy(int finger) => touchID == finger;

    public void ResetState()
    {
        touchID = null;
        output = Vector2.Zero;
        sprint = false;
    }

    public void SetCanvasVisiblity(bool visible) => canvas?.Enabled = visible;
    public void ZeroTimeSincePressed() => elapsedSincePressed = 0;

    public void UpdatePhysicalJoypad()
    {
        if (!IsEnabled || PhysicalHorizAxis == "" || PhysicalVertAxis == "") return;
        output = new Vector2(Input.Axis(PhysicalHorizAxis), Input.Axis(PhysicalVertAxis)).ClampLength(1);
        if (ControlsSprint && PhysicalSprintButton != "") sprint = Input.Axis(PhysicalSprintButton) > 0;
    }

    public bool TouchWithinJoyPadArea(in TouchUpdate touch)
    {
        // The joypad may have come in this very frame.
        Area.LayOutNow();
        return Area.Contains(touch.Position);
    }

    /// <summary>Says whether the joypad claims the touch.</summary>
    public bool ProcessTouch(in TouchUpdate touch)
    {
        if (!IsEnabled) return false;
        if (touch.Phase == TouchManager.kTouchDown) return touchID is null && TakeFinger(touch);
        if (touch.PointerID != touchID || touch.Phase == TouchManager.kTouchStationary) return false;
        if (touch.Ends)
        {
            touchID = null;
            sprint = false;
        }
        else touchPosition = touch.Position;
        return true;
    }

    public void UpdateState(float elapsed)
    {
        if (!IsEnabled) return;
        if (touchID is null)
        {
            elapsedSincePressed += elapsed;
            Ring.Position = home;
            Knob.Position = Vector2.Zero;
        }
        else FollowFinger();
        group?.Alpha = Fade.AlphaAfter(elapsedSincePressed);
        JoypadSurround.Color = sprint ? SprintColor : DefaultColor;
    }

    protected override void Created()
    {
        canvas = Owner.Get<Canvas>();
        group = Owner.Get<CanvasGroup>();
        DefaultColor = JoypadSurround.Color;
        home = Ring.Position;
    }

    bool TakeFinger(in TouchUpdate touch)
    {
        if (!TouchWithinJoyPadArea(touch)) return false;
        touchID = touch.PointerID;
        touchPosition = touch.Position;

        // At the edge, where a mouse comes back from a drag beyond it, a ring kept inside would steer before the hand moves.
        centre = Area.ScreenToLocal(touch.Position);
        return true;
    }

    void FollowFinger()
    {
        var finger = Area.ScreenToLocal(touchPosition);
        float radius = Ring.Size.X / 2, leash = radius * RingFollowsBeyond;
        if (!ControlsSprint && Vector2.Distance(finger, centre) > leash)
        {
            // A mouse may drag on outside the window. With a centre that stays at the edge, it could point nowhere but out, and with
            // one that is fetched back as the mouse returns, it would turn the skater round.
            bool isOut = !Owner.Rect.Contains(touchPosition) || centre != LimitJoypadToCanvasRect(centre);
            centre = finger - (finger - centre).Normalized() * leash;
            if (!isOut) centre = LimitJoypadToCanvasRect(centre);
        }

        var push = (finger - centre) / Ring.Scale;
        float travel = radius * Knob.Scale.X - Knob.Size.X / 2;
        sprint = ControlsSprint && push.Length() > 2 * travel;
        Ring.Position = LimitJoypadToCanvasRect(centre);
        Knob.Position = push.ClampLength(sprint ? SprintTravel * travel : travel);
        output = (push / travel).ClampLength(1);
        elapsedSincePressed = 0;
        Input.DragSteers = true;
    }

    Vector2 LimitJoypadToCanvasRect(Vector2 point) =>
        Vector2.Min(Vector2.Max(point, Ring.Size / 2), Area.Bounds.Size - Ring.Size / 2);
}
