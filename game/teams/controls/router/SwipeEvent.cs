namespace TollmarkGameControls;

/// <summary>A swipe that is meant to point into the world: pixels, and scaled units a millisecond.</summary>
public readonly record struct SwipeEvent(
    bool Valid, Vector2 ScreenPositionStart, Vector2 ScreenPositionEnd, Vector2 ScreenDirection, float Speed);
