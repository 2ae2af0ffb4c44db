namespace Blueline.Engine;

/// <summary>What a finger or the mouse is doing, in screen pixels from the bottom left.</summary>
public readonly record struct PointerEvent(int Finger, Vector2 Position)
{
    /// <summary>The way since the last event of this finger.</summary>
    public Vector2 Delta { get; init; }
    public Vector2 PressPosition { get; init; }

    /// <summary>
    /// It pressed in the place of the last press, and so soon that it may have been meant for what was there then.
    /// </summary>
    public bool IsSecondPress { get; init; }

    /// <summary>The object whose drag has begun, if any.</summary>
    public SceneObject? Dragged { get; init; }
}
