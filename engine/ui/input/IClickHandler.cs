namespace Blueline.Engine;

/// <summary>Hears a press that ends on the object where it began, and that has not become a drag.</summary>
public interface IClickHandler
{
    void Clicked(PointerEvent pointer);
}
