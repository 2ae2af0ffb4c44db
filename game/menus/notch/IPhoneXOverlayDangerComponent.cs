namespace ZazovaZido;

/// <summary>Shows and colours the overlay's picture of the area that may be hidden.</summary>
public sealed class IPhoneXOverlayDangerComponent : Component
{
    public required IPhoneXOverlay overlayManager;
    public required Image imageDisplay;

    protected override void Step()
    {
        imageDisplay.Color = overlayManager.dangerColor;
        imageDisplay.Enabled = overlayManager.showDangerArea;
    }
}
