namespace ZazovaZido;

/// <summary>Shows how a pad writes for as long as one does.</summary>
public sealed class WritingHints : Component
{
    public required SceneObject Bar;

    protected override void LateStep() =>
        Bar.SetActive(UiInput.Current.Typing is not null && Input.LastDevice == InputDevice.Pad);
}
