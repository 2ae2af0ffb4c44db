namespace ZazovaZido;

/// <summary>Asks the big screen's camera for a new picture, but only while a screen that shows it is in view.</summary>
public sealed class BigScreenFeed : Component
{
    public required Camera Camera;

    /// <summary>Where the screens are in the world.</summary>
    public required Bounds[] Screens;

    /// <summary>In the plain picture, a new one comes only every so many frames.</summary>
    public int PlainInterval = 4;

    protected override void Started() => Camera.RenderRequested = true;

    protected override void LateStep()
    {
        bool due = GraphicsDevice.Current.IsRich || Time.Frame % PlainInterval == 0;
        if (!due || Camera.Main is not { } main) return;
        foreach (var screen in Screens)
            if (main.Sees(screen)) Camera.RenderRequested = true;
    }
}
