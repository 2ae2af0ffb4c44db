namespace Blueline.Engine;

/// <summary>Hears a drag end over its object or below it, before the dragged object hears of the end.</summary>
public interface IDropHandler
{
    void Drop(PointerEvent pointer);
}
