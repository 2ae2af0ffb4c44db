namespace ZazovaZido;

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
