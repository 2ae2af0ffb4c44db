namespace ZazovaZido;

/// <summary>Has the video on its object made ready at once, so that it starts without a delay later.</summary>
public sealed class VideoPlayerAutoPrepare : Component
{
    protected override void Created()
    {
        var videoPlayer = Owner.Get<VideoPlayer>() ?? throw new ContentException($"{Owner.Path} has no video player.");
        videoPlayer.Prepare();
    }
}
