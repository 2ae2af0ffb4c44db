/*
 * Runs one frame of pointer input for UiInput: gestures that lost their object are cancelled
 * first, then mouse movement and the frame's pointer records are followed in order, and last the
 * hover and wheel handlers under the latest pointer are told. A press that hits something occupies
 * one gesture, found again by its finger until it is released or cancelled. Changes of selection
 * and confirmed clicks go back through the UiInput passed in.
 */
namespace Blueline.Engine;

/// <summary>Turns what fingers, mouse and wheel did into events for the things under them.</summary>
sealed class PointerDispatch(UiInput input)
{
    const float DoubleClickSeconds = 0.4f, DoubleClickDistance = 30;

    /// <summary>
    /// Gestures are reused: a new one is added only when all are down, so the list grows to the
    /// most presses held at once.
    /// </summary>
    readonly List<Gesture> gestures = [new()];

    /// <summary>The objects under the pointer that want to know of it.</summary>
    readonly List<SceneObject> hovered = new(8);
    Vector2 mouse;
    /// <summary>
    /// Kept between frames, so hover and wheel still work when no record arrives; null until the
    /// first movement or record.
    /// </summary>
    PointerEvent? latest;
    (PointerEvent Pointer, float Time) lastPress = (default, float.NegativeInfinity);

    public void Dispatch()
    {
        foreach (var gesture in gestures)
            if (gesture.HasLostItsObject) gesture.Cancel();
        FollowMouse();
        foreach (var record in Input.Pointers) Follow(record);
        if (latest is not { } pointer) return;

        // Also a pointer that rests is asked, because a list may move under it.
        var hit = ObjectAt(pointer.Position);
        // While the finger is down its gesture's event is passed on, because the one built from a
        // record has no press position.
        Hover(hit, GestureOf(pointer.Finger)?.Pointer ?? pointer);
        if (Input.Wheel == Vector2.Zero) return;
        var scrolled = Handlers.Nearest<IWheelHandler>(hit);
        Handlers.Tell<IWheelHandler, Vector2>(scrolled, Input.Wheel, static (handler, notches) => handler.Wheel(notches));
    }

    public void CancelAll()
    {
        foreach (var gesture in gestures)
            if (gesture.IsDown) gesture.Cancel();
    }

    static SceneObject? ObjectAt(Vector2 point) => Ui.Current.Hit(point)?.Owner;

    void FollowMouse()
    {
        if (mouse == Input.MousePosition) return;
        latest = new(Finger: 0, Input.MousePosition) { Delta = Input.MousePosition - mouse };
        mouse = Input.MousePosition;
        if (!Input.MouseSettles && !gestures.Exists(static gesture => gesture.IsDown)) input.PointedAt(ObjectAt(mouse));
    }

    void Follow(PointerRecord record)
    {
        latest = new(record.Finger, record.Position);
        var gesture = GestureOf(record.Finger);
        switch (record.Phase)
        {
            case PointerPhase.Down:
                // An earlier press of this finger must end first, since GestureOf returns only the
                // first match.
                gesture?.Cancel();
                Press(record);
                break;
            case PointerPhase.Move:
                gesture?.Move(record.Position);
                break;
            case PointerPhase.Up:
                if (gesture?.Release(record.Position, ObjectAt(record.Position)) == true) input.OnConfirmed.Raise();
                break;
            case PointerPhase.Cancel:
                gesture?.Cancel();
                break;
        }
    }

    void Press(PointerRecord record)
    {
        var pointer = new PointerEvent(record.Finger, record.Position) { PressPosition = record.Position };
        // Must be asked before lastPress is overwritten. Each press becomes the last one, so
        // presses in one place at 10.0, 10.3 and 10.6 seconds make both the second and the third a
        // second press.
        pointer = pointer with { IsSecondPress = FollowsLastPress(pointer) };
        lastPress = (pointer, Time.RealNow);
        var hit = ObjectAt(record.Position);
        // Told even when nothing was hit, so that a press on empty space ends text editing.
        input.PressedOn(hit);
        if (hit is null) return;
        if (gestures.TrueForAll(static gesture => gesture.IsDown)) gestures.Add(new());
        gestures.Find(static gesture => !gesture.IsDown)!.Press(pointer, hit);
    }

    bool FollowsLastPress(PointerEvent pointer) =>
        pointer.Finger == lastPress.Pointer.Finger
        && (input.IsReading || Time.RealNow < lastPress.Time + DoubleClickSeconds)
        && Vector2.Distance(pointer.Position, lastPress.Pointer.Position) < DoubleClickDistance;

    Gesture? GestureOf(int finger)
    {
        foreach (var gesture in gestures)
            if (gesture.IsDown && gesture.Pointer.Finger == finger) return gesture;
        return null;
    }

    void Hover(SceneObject? hit, PointerEvent pointer)
    {
        // Backwards, because entries are removed on the way.
        for (int i = hovered.Count - 1; i >= 0; i--)
        {
            var left = hovered[i];
            if (hit?.IsAtOrBelow(left) == true) continue;
            hovered.RemoveAt(i);
            Handlers.Tell<IHoverHandler, PointerEvent>(left, pointer, static (handler, at) => handler.PointerExited(at));
        }
        for (var thing = hit; thing is not null; thing = thing.Parent)
        {
            if (Handlers.On<IHoverHandler>(thing) is null || hovered.Contains(thing)) continue;
            hovered.Add(thing);
            Handlers.Tell<IHoverHandler, PointerEvent>(thing, pointer, static (handler, at) => handler.PointerEntered(at));
        }
    }
}
