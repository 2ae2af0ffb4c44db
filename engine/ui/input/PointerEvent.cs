namespace Blueline.Engine;

/// <summary>What a finger or the mouse is doing, in screen pixels from the bottom left.</summary>
public readonly record struct PointerEvent(int Finger, Vector2 Position)
{
    /// <summary>The way since the last event of this finger.</summary>
    public Vector2 Delta { get; init; }
    public Vector2 PressPosition { get; init; }

    /// <summary>It pressed so soon after the last press, and in the same place, that both are one double click.</summary>
    public bool IsSecondPress { get; init; }

    /// <summary>The object whose drag has begun, if any.</summary>
    public SceneObject? Dragged { get; init; }
}
