namespace Blueline.Engine;

/// <summary>Hears the pointer come over its object or anything below it, and leave again; also during a drag.</summary>
public interface IHoverHandler
{
    void PointerEntered(PointerEvent pointer);
    void PointerExited(PointerEvent pointer);
}
