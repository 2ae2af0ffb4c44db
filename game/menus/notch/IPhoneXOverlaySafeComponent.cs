namespace ZazovaZido;

/// <summary>Shows and colours the overlay's picture of the area that is safe.</summary>
public sealed class IPhoneXOverlaySafeComponent : Component
{
    public required IPhoneXOverlay overlayManager;
    public required Image imageDisplay;

    protected override void Step()
    {
        imageDisplay.Color = overlayManager.safeColor;
        imageDisplay.Enabled = overlayManager.showSafeArea;
    }
}
