namespace TollmarkTouch;

/// <summary>
/// One change of a finger: its time in milliseconds, a phase of <see cref="TouchManager"/>, pixels from the bottom left.
/// </summary>
public readonly record struct TouchUpdate(long Time, int PointerID, int Phase, float X, float Y)
{
    public Vector2 Position => new(X, Y);

    /// <summary>The finger is gone, whether it was lifted or lost.</summary>
    public bool Ends => Phase is TouchManager.kTouchUp or TouchManager.kTouchCancel or TouchManager.kTouchInvalid;
}
