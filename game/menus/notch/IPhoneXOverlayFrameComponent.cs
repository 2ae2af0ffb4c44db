namespace ZazovaZido;

/// <summary>Shows and colours the overlay's picture of the frame of the screen.</summary>
public sealed class IPhoneXOverlayFrameComponent : Component
{
    public required IPhoneXOverlay overlayManager;
    public required Image imageDisplay;

    protected override void Step()
    {
        imageDisplay.Color = overlayManager.frameColor;
        imageDisplay.Enabled = overlayManager.showFrame;
    }
}
