namespace ZazovaZido;

/// <summary>The track of the crowd's cries.</summary>
public sealed class CrowdAudioPlayableTrack(string name, params IEnumerable<CrowdAudioPlayableTriggerClip> clips)
    : TimelineTrack(name, typeof(CrowdAudio), clips)
{
    public override TrackMixer CreateTrackMixer() => new CrowdAudioPlayableMixerBehaviour();
}

/// <summary>The stretch for which a cry is heard; its eases fade it in and out.</summary>
public sealed class CrowdAudioPlayableTriggerClip : TemplateClip<CrowdAudioPlayableTriggerBehaviour>
{
    public override ClipCapabilities Capabilities => ClipCapabilities.Blending;
}

/// <summary>Plays a cry of the crowd as loud as its clip weighs, and cuts it off when the clip stops.</summary>
public sealed class CrowdAudioPlayableTriggerBehaviour : ClipBehaviour
{
    public CrowdAudio.AudioTrigger Trigger;

    CrowdAudio? audio;
    bool justPlaying;

    public override void OnPlay() => justPlaying = true;

    public override void ProcessFrame(in ClipFrame frame, object? bound)
    {
        if (justPlaying)
        {
            justPlaying = false;
            audio = bound as CrowdAudio;
            audio?.OnTrigger(Trigger, 0);
        }
        audio?.OnTriggerVolume(Trigger, frame.Weight);
    }

    public override void OnPause()
    {
        audio?.OnTriggerStop(Trigger);
        audio?.OnTriggerVolume(Trigger, 1);
        audio = null;
    }
}

/// <summary>Each cry sets its own volume, which leaves nothing to mix.</summary>
public sealed class CrowdAudioPlayableMixerBehaviour : TrackMixer;
