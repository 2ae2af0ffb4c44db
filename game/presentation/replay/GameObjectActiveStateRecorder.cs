namespace ZazovaZido;

/// <summary>Records whether another object, such as a goal's lamp, is active.</summary>
public sealed class GameObjectActiveStateRecorder : SwitchRecorder
{
    public required SceneObject Recorded;

    protected override bool IsOn { get => Recorded.ActiveSelf; set => Recorded.SetActive(value); }
    protected override AnimatorRecorder? PlayerRecorder => Recorded.Get<Player>()?.recorder;
}
