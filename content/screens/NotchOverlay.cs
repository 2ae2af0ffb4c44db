/*
 * Lays two sheets over the screen, one for landscape and one for portrait, both tied to a single
 * IPhoneXOverlay that holds the colours. Small components link each strip, safe area and notch to
 * that overlay, and two more link it to the sheets' canvases.
 */
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>For developers: lies over a screen and marks what a notched display would hide of it.</summary>
public static class NotchOverlay
{
    /// <summary>
    /// The safe area gets a third of this, 0.1, so the large middle is tinted less than the edges.
    /// </summary>
    const float Alpha = 0.3f;

    public static SceneObject Build()
    {
        var overlay = new IPhoneXOverlay
        {
            safeColor = Palette.Green.Faded(Alpha / 3), dangerColor = Palette.Red.Faded(Alpha), frameColor = Color.Black,
        };
        // The notch is shifted 20 outwards, and its width and height swap places in the portrait
        // sheet below.
        var landscape = Sheet(overlay, new(70, 36, 70, 0), Plate(Color.White).Place(Anchor.Left, -20, 0, 68, 380));
        var portrait = Sheet(overlay, new(0, 54, 0, 70), Plate(Color.White).Place(Anchor.Top, 0, 20, 380, 68));
        return New("Notch overlay", overlay, landscape, portrait,
            new IPhoneXOverlayLandscapeComponent { overlayManager = overlay, canvas = landscape.Get<Canvas>()! },
            new IPhoneXOverlayPortraitComponent { overlayManager = overlay, canvas = portrait.Get<Canvas>()! });
    }

    /// <summary>
    /// The largest integer puts the sheets above all values of ScreenOrder.
    /// </summary>
    static SceneObject Sheet(IPhoneXOverlay overlay, Margins danger, SceneObject notch) => Screen("Sheet", int.MaxValue,
        Danger(overlay).Pivoted(Anchor.Left).Wide(danger.Left),
        Danger(overlay).Pivoted(Anchor.Right).Wide(danger.Right),
        Danger(overlay).Pivoted(Anchor.Bottom).High(danger.Bottom),
        Danger(overlay).Pivoted(Anchor.Top).High(danger.Top),
        Wash(Color.White).Inset(danger.Left, danger.Bottom, danger.Right, danger.Top).Take(out Image safe),
        new IPhoneXOverlaySafeComponent { overlayManager = overlay, imageDisplay = safe },
        notch.Take(out Image frame),
        new IPhoneXOverlayFrameComponent { overlayManager = overlay, imageDisplay = frame });

    static SceneObject Danger(IPhoneXOverlay overlay) => Wash(Color.White).Take(out Image image)
        .With(new IPhoneXOverlayDangerComponent { overlayManager = overlay, imageDisplay = image });
}
