namespace ZazovaZido;

/// <summary>Records whether a player is on the ice or on a bench.</summary>
public sealed class PlayerEnabledStateRecorder : SwitchRecorder
{
    /// <summary>Given by the match generator.</summary>
    public PlayerEnabler? PlayerEnabler;

    protected override bool IsOn { get => PlayerEnabler?.Enabled ?? false; set => PlayerEnabler?.Enabled = value; }
    protected override AnimatorRecorder? PlayerRecorder => PlayerEnabler?.Owner.Get<AnimatorRecorder>();
}
