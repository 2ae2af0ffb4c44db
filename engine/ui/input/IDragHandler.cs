namespace Blueline.Engine;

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
