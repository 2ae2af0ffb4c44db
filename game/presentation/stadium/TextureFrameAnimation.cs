namespace ZazovaZido;

/// <summary>The ribbon boards round the stadium.</summary>
public abstract class TextureFrameAnimation : Component
{
    public bool ShowVertical, VerticalIsUsa;

    public abstract Color PrimaryColour { get; set; }
}
