namespace Blueline.Engine;

/// <summary>Hears the pointer go down on its object or below it, and come up again anywhere.</summary>
public interface IPressHandler
{
    void Pressed(PointerEvent pointer);

    /// <summary>Also comes when a drag of another object, such as the list around it, takes the pointer away.</summary>
    void Released(PointerEvent pointer);
}

/// <summary>Hears a press that ends on the object where it began, and that has not become a drag.</summary>
public interface IClickHandler
{
    void Clicked(PointerEvent pointer);
}

/// <summary>
/// Takes the drags that begin on its object or below it. It may hand them on by calling another handler. Hiding or destroying
/// the object ends its drag without a drop, and without a word to it.
/// </summary>
public interface IDragHandler
{
    /// <summary>How many pixels the pointer must go before its press is a drag.</summary>
    float DragThreshold => 10;

    /// <summary>The pointer went down, and a drag may follow.</summary>
    void ExpectDrag(PointerEvent pointer) { }

    void BeginDrag(PointerEvent pointer) { }
    void Drag(PointerEvent pointer);
    void EndDrag(PointerEvent pointer) { }
}

/// <summary>Hears a drag end over its object or below it, before the dragged object hears of the end.</summary>
public interface IDropHandler
{
    void Drop(PointerEvent pointer);
}

/// <summary>Hears the pointer come over its object or anything below it, and leave again; also during a drag.</summary>
public interface IHoverHandler
{
    void PointerEntered(PointerEvent pointer);
    void PointerExited(PointerEvent pointer);
}

/// <summary>Hears the mouse wheel turn over its object or below it.</summary>
public interface IWheelHandler
{
    /// <summary>In notches: y is positive away from the player, x to the left.</summary>
    void Wheel(Vector2 notches);
}

/// <summary>Finds who takes an event: all running handlers on the nearest object upwards that has one.</summary>
static class Handlers
{
    public static T? On<T>(SceneObject thing) where T : class
    {
        foreach (var component in thing.ComponentSpan)
            if (component.ActiveAndEnabled && component is T handler) return handler;
        return null;
    }

    public static SceneObject? Nearest<T>(SceneObject? thing) where T : class
    {
        while (thing is not null && On<T>(thing) is null) thing = thing.Parent;
        return thing;
    }

    /// <summary>A handler may change its object. A fault in it is logged, and the frame goes on.</summary>
    public static void Tell<T, TNews>(SceneObject? thing, TNews news, Action<T, TNews> call) where T : class
    {
        for (int i = 0; i < thing?.Components.Count; i++)
        {
            var component = thing.Components[i];
            if (!component.ActiveAndEnabled || component is not T handler) continue;
            try { call(handler, news); }
            catch (Exception fault) when (Log.Survives(fault, component)) { }
        }
    }
}
