namespace TollmarkGameControls;

/// <summary>Shows the picture for the device that was last used.</summary>
public sealed class DeviceHint : Component
{
    public SceneObject? Keyboard, Mouse, Pad;

    protected override void WhenEnabled() => Step();

    protected override void Step()
    {
        var shown = Input.LastDevice switch { InputDevice.Pad => Pad, InputDevice.Mouse => Mouse, _ => Keyboard };
        Keyboard?.SetActive(Keyboard == shown);
        Mouse?.SetActive(Mouse == shown);
        Pad?.SetActive(Pad == shown);
    }
}
