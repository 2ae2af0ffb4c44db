namespace ZazovaZido;

/// <summary>Shows one of two hints, by whether a pad was used last.</summary>
public sealed class ShownForDevice : Component
{
    public required SceneObject Keys, Pad;

    protected override void WhenEnabled() => Step();

    protected override void Step()
    {
        Pad.SetActive(Input.LastDevice == InputDevice.Pad);
        Keys.SetActive(!Pad.ActiveSelf);
    }
}
