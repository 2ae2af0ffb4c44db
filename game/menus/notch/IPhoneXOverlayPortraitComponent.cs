namespace ZazovaZido;

/// <summary>Shows the overlay's canvas for a screen that is held upright, while that is wanted.</summary>
public sealed class IPhoneXOverlayPortraitComponent : Component
{
    public required IPhoneXOverlay overlayManager;
    public required Canvas canvas;

    protected override void Step() => canvas.Enabled = overlayManager.portraitOvelay;
}
