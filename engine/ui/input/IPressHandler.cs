namespace Blueline.Engine;

/// <summary>Hears the pointer go down on its object or below it, and come up again anywhere.</summary>
public interface IPressHandler
{
    void Pressed(PointerEvent pointer);

    /// <summary>Also comes when a drag of another object, such as the list around it, takes the pointer away.</summary>
    void Released(PointerEvent pointer);
}
