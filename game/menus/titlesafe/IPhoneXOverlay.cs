namespace ZazovaZido;

/// <summary>For developers: the settings of an overlay that shows what a notched screen would hide. It outlasts scenes.</summary>
public sealed class IPhoneXOverlay : Component
{
    public bool landscapeOverlay = true, portraitOvelay;
    public bool showFrame = true, showSafeArea = true, showDangerArea = true;
    public Color frameColor = new(0.5f, 0.5f, 0.5f), safeColor = new(0, 1, 0), dangerColor = new(1, 0, 0);

    protected override void Started() => Owner.KeepAcrossScenes();
}

/// <summary>Shows the overlay's canvas for a screen that is held sideways, while that is wanted.</summary>
public sealed class IPhoneXOverlayLandscapeComponent : Component
{
    public required IPhoneXOverlay overlayManager;
    public required Canvas canvas;

    protected override void Step() => canvas.Enabled = overlayManager.landscapeOverlay;
}

/// <summary>Shows the overlay's canvas for a screen that is held upright, while that is wanted.</summary>
public sealed class IPhoneXOverlayPortraitComponent : Component
{
    public required IPhoneXOverlay overlayManager;
    public required Canvas canvas;

    protected override void Step() => canvas.Enabled = overlayManager.portraitOvelay;
}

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
