namespace ZazovaZido;

/// <summary>Records whether something is on or off.</summary>
public abstract class SwitchRecorder : Recorder<SwitchRecorder.ReplayActive>
{
    public readonly record struct ReplayActive(bool Active, float Time) : IReplayFrame;

    bool playbackActive;
    bool? beforePlayback;

    protected abstract bool IsOn { get; set; }

    /// <summary>The recorder of the player who comes and goes with this switch, if one does.</summary>
    protected abstract AnimatorRecorder? PlayerRecorder { get; }

    protected override void LateStep()
    {
        base.LateStep();
        if (RecordMode != Mode.Play || IsOn == playbackActive) return;
        IsOn = playbackActive;
        if (IsOn && PlayerRecorder is { } player) JoinPlayback(player);
    }

    protected override ReplayActive Capture() => new(IsOn, RecordingClock.Now);

    protected override void Show(in ReplayActive from, in ReplayActive to, float share, int index) =>
        playbackActive = from.Active;

    /// <summary>Wherever the playback was broken off, play goes on as it stood before.</summary>
    protected override void StartRecording()
    {
        IsOn = beforePlayback ?? IsOn;
        beforePlayback = null;
        base.StartRecording();
    }

    protected override void StartPlaying()
    {
        beforePlayback ??= IsOn;
        playbackActive = IsOn;
        base.StartPlaying();
    }

    // Off the ice he has not heard that a playback began, and coming on has woken all that is to rest in it.
    void JoinPlayback(AnimatorRecorder player)
    {
        player.SetRecordMode(Mode.Stop, 0, 0);
        player.SetRecordMode(Mode.Play, MasterPlaybackStartTime, MasterPlaybackEndTime);
        player.PlaybackTime = PlaybackTime;
    }
}

/// <summary>Records whether another object, such as a goal's lamp, is active.</summary>
public sealed class GameObjectActiveStateRecorder : SwitchRecorder
{
    public required SceneObject Recorded;

    protected override bool IsOn { get => Recorded.ActiveSelf; set => Recorded.SetActive(value); }
    protected override AnimatorRecorder? PlayerRecorder => Recorded.Get<Player>()?.recorder;
}

/// <summary>Records whether a player is on the ice or on a bench.</summary>
public sealed class PlayerEnabledStateRecorder : SwitchRecorder
{
    /// <summary>Given by the match generator.</summary>
    public PlayerEnabler? PlayerEnabler;

    protected override bool IsOn { get => PlayerEnabler?.Enabled ?? false; set => PlayerEnabler?.Enabled = value; }
    protected override AnimatorRecorder? PlayerRecorder => PlayerEnabler?.Owner.Get<AnimatorRecorder>();
}
