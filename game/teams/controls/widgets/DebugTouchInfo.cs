namespace TollmarkGameControls;

/// <summary>A place for one finger that is shown to developers; positions are pixels from the bottom left.</summary>
public sealed class DebugTouchInfo
{
    public const int NoFinger = -1;

    public bool IsActive;
    public int TouchID = NoFinger;
    public Vector2 InitialTouchPosition, CurrentTouchPosition;
}
