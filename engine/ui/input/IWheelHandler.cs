namespace Blueline.Engine;

/// <summary>Hears the mouse wheel turn over its object or below it.</summary>
public interface IWheelHandler
{
    /// <summary>In notches: y is positive away from the player, x to the left.</summary>
    void Wheel(Vector2 notches);
}
