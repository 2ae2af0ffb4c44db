using TollmarkTouch;

namespace ZazovaZido;

/// <summary>Shows all that the touch feed reports, each finger in a colour of its own. Nobody else may read the feed.</summary>
public sealed class TestTouchBehaviour : Component
{
    public required Toggle LegacyToggle, EnableToggle;

    /// <summary>The oldest mark is used again for the next report.</summary>
    public required Crosshair[] Crosshairs;

    readonly Dictionary<int, Color> colors = [];
    int next;

    protected override void Created()
    {
        TouchManager.Clear();
        LegacyToggle.IsOn = TouchManager.UseLegacyTouch;
        EnableToggle.IsOn = TouchManager.Enabled;
    }

    protected override void Step()
    {
        if (LegacyToggle.IsOn != TouchManager.UseLegacyTouch) TouchManager.UseLegacyTouch = LegacyToggle.IsOn;
        if (EnableToggle.IsOn != TouchManager.Enabled) TouchManager.Enabled = EnableToggle.IsOn;
        TouchManager.PollForTouches();
        for (int i = 0; i < TouchManager.TouchUpdateCount; i++)
        {
            TouchManager.GetTouchUpdate(i, out var touch);
            Mark(touch);
        }
    }

    protected override void LateStep() => TouchManager.Clear();

    void Mark(in TouchUpdate touch)
    {
        if (!colors.TryGetValue(touch.PointerID, out var color))
            color = colors[touch.PointerID] = ColorExtensions.FromHsv(Any(0, 1), Any(0.5f, 0.7f), Any(0.8f, 1));
        var mark = Crosshairs[next];
        next = (next + 1) % Crosshairs.Length;
        mark.Owner.SetActive(true);
        mark.SetColor(color);
        mark.SetPosition(touch.X, touch.Y);
        switch (touch.Phase)
        {
            case TouchManager.kTouchUp:
                mark.SetUp();
                colors.Remove(touch.PointerID);
                break;
            case TouchManager.kTouchDown:
                mark.SetDown();
                break;
            default:
                mark.SetNormal();
                break;
        }
    }

    static float Any(float from, float to) => Rng.Cosmetic.Range(from, to);
}
