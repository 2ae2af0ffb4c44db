namespace ZazovaZido;

/// <summary>The key that leaves a menu or closes a popup: Escape, or the pad's right face button.</summary>
public static class BackKey
{
    public static bool WentDown =>
        !UiInput.Current.IsReading && (Input.WentDown(Key.Escape) || Input.WentDown(Key.PadEast));

    /// <summary>Whether it went down in this frame; nobody who asks later sees the same press.</summary>
    public static bool Take()
    {
        if (!WentDown) return false;
        Input.Swallow(Key.Escape);
        Input.Swallow(Key.PadEast);
        UiInput.Current.OnLeft.Raise();
        return true;
    }
}
