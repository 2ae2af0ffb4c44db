/*
 * Follows one pointer and tells the handlers under it what happens. Press fixes which objects may
 * be pressed, clicked and dragged; Move starts a drag once the pointer has gone far enough;
 * Release or Cancel ends it and resets the state. Once a drag begins, no click can follow.
 */
namespace Blueline.Engine;

/// <summary>One finger from its press to its release, which ends as a click, a drag or nothing.</summary>
sealed class Gesture
{
    SceneObject? pressed, clickable, draggable;

    public PointerEvent Pointer { get; private set; }
    public bool IsDown { get; private set; }

    /// <summary>What it drags has been hidden or destroyed.</summary>
    public bool HasLostItsObject => Pointer.Dragged is { ActiveInHierarchy: false };

    public void Press(PointerEvent pointer, SceneObject hit)
    {
        IsDown = true;
        Pointer = pointer;
        pressed = Handlers.Nearest<IPressHandler>(hit);
        clickable = Handlers.Nearest<IClickHandler>(hit);
        draggable = Handlers.Nearest<IDragHandler>(hit);
        Tell<IPressHandler>(pressed, static (handler, pointer) => handler.Pressed(pointer));
        Tell<IDragHandler>(draggable, static (handler, pointer) => handler.ExpectDrag(pointer));
    }

    public void Move(Vector2 position)
    {
        Pointer = Pointer with { Position = position, Delta = position - Pointer.Position };
        if (Pointer.Dragged is null && HasGoneFarEnough) BeginDrag();
        // The move that starts a drag also counts as its first step, so BeginDrag is followed by
        // Drag at once.
        Tell<IDragHandler>(Pointer.Dragged, static (handler, pointer) => handler.Drag(pointer));
    }

    /// <summary>Returns whether a usable widget was clicked.</summary>
    public bool Release(Vector2 position, SceneObject? hit)
    {
        // A last jump may still start a drag, which rules out the click, so it is handled before
        // the click is decided.
        if (position != Pointer.Position) Move(position);
        var clicked = Handlers.Nearest<IClickHandler>(hit) == clickable ? clickable : null;
        // Asked before the handlers run, as a click may make its own widget unusable.
        bool counts = clicked?.Get<Widget>() is { IsUsable: true };
        LetGo();
        Tell<IClickHandler>(clicked, static (handler, pointer) => handler.Clicked(pointer));
        if (Pointer.Dragged is { ActiveInHierarchy: true })
            Tell<IDropHandler>(Handlers.Nearest<IDropHandler>(hit), static (handler, pointer) => handler.Drop(pointer));
        End();
        return counts;
    }

    /// <summary>Ends it without a click or a drop.</summary>
    public void Cancel()
    {
        LetGo();
        End();
    }

    /// <summary>
    /// Measures the straight distance from the press, not the path: with a threshold of 10, an
    /// offset of (6, 8) is just enough.
    /// </summary>
    bool HasGoneFarEnough => draggable is not null && Handlers.On<IDragHandler>(draggable) is { } handler
        && Vector2.Distance(Pointer.Position, Pointer.PressPosition) >= handler.DragThreshold;

    void BeginDrag()
    {
        Pointer = Pointer with { Dragged = draggable };
        clickable = null;
        // An object that is both pressed and dragged stays pressed until the end; any other is
        // released now.
        if (pressed != draggable) LetGo();
        Tell<IDragHandler>(draggable, static (handler, pointer) => handler.BeginDrag(pointer));
    }

    void LetGo()
    {
        Tell<IPressHandler>(pressed, static (handler, pointer) => handler.Released(pointer));
        pressed = null;
    }

    void End()
    {
        // EndDrag comes before the reset because its handler still needs the pointer, and after
        // any drop.
        Tell<IDragHandler>(Pointer.Dragged, static (handler, pointer) => handler.EndDrag(pointer));
        IsDown = false;
        Pointer = default;
        clickable = null;
        draggable = null;
    }

    void Tell<T>(SceneObject? thing, Action<T, PointerEvent> call) where T : class => Handlers.Tell(thing, Pointer, call);
}
