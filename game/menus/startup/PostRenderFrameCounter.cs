namespace ZazovaZido;

/// <summary>Counts the frames that have been drawn.</summary>
public sealed class PostRenderFrameCounter : Component
{
    public int FrameCount { get; set; }

    public void ResetFrameCount() => FrameCount = 0;

    protected override void Created() => Listen(World.Current.OnRendered, () => FrameCount++);
}
