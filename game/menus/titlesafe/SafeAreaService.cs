namespace TollmarkTitleSafe;

/// <summary>
/// What a platform knows of the cut-outs and overscan of its display, in pixels. This class answers for one that knows nothing.
/// </summary>
public class SafeAreaService
{
    public const int Success = 0, NotImplemented = -10001;

    public virtual int TollmarkTitleSafe_Setup()
    {
        Log.Warning("Platform does not currently have a native implementation for TollmarkTitleSafe.");
        return NotImplemented;
    }

    public virtual void TollmarkTitleSafe_GetFullScreenSize(out float width, out float height)
    {
        width = World.Current.ScreenSize.X;
        height = World.Current.ScreenSize.Y;
    }

    public virtual void TollmarkTitleSafe_GetTitleSafePadding(
        out float leftPad, out float rightPad, out float topPad, out float bottomPad)
    {
        leftPad = rightPad = topPad = bottomPad = 0;
    }
}
