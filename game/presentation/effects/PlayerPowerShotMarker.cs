namespace ZazovaZido;

/// <summary>The ring on the ice under a slap shot that is being charged.</summary>
public sealed class PlayerPowerShotMarker : ObjectHighlighter
{
    public override bool IsOffscreenPlayerHighlight => false;
}
