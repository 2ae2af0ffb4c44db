namespace ZazovaZido;

/// <summary>The crowd's voice: a murmur that gives way to a roar as the hosts' fans get excited, and its cries.</summary>
public sealed class CrowdAudio : Component
{
    public enum AudioTrigger
    {
        Celebration, Exclamation, Disappointment, PlayerEntryMatchStart, PlayerEntryPeriodStart, Boo,
        GainPossession, LosePossession,
    }

    const float kVolumeChangeRate = 0.5f, kAwayBeginFade = 0.3f, kAwayEndFade = 0.8f, kHomeBeginRamp = 0, kHomeEndRamp = 0.6f;

    /// <summary>The two endless beds: the first rises with the excitement, the second fades with it.</summary>
    public required AudioSource ambient, ambientAway;
    public AudioSource? playerEntry, cheer, oh, disappointed, boo, gainPossession, losePossession;
    public float ambientMasterVolume = 1;

    float homeTargetVolume, awayTargetVolume, holdTargetVolumeDuration;

    /// <summary>A cry that is still in the air is not begun again.</summary>
    public void OnTrigger(AudioTrigger trigger, float delay = 0) => PlayEffect(SourceOf(trigger), delay);

    public void PlayEffect(AudioSource? source, float delay)
    {
        if (source is { IsPlaying: false }) source.Play(delay > 0 ? delay : 0);
    }

    public void OnTriggerVolume(AudioTrigger trigger, float volume) => SourceOf(trigger)?.Volume = volume;
    public void OnTriggerStop(AudioTrigger trigger) => SourceOf(trigger)?.Stop();

    public void OnResult(bool humanWon) => OnTrigger(humanWon ? AudioTrigger.Celebration : AudioTrigger.Disappointment);

    /// <summary>With a hold, later calls are ignored for so many seconds.</summary>
    public void UpdateAmbientBlend(float excitement, float holdDuration = 0)
    {
        if (holdTargetVolumeDuration > 0) return;
        awayTargetVolume = ambientMasterVolume * Maths.InverseLerp(kAwayEndFade, kAwayBeginFade, excitement);
        homeTargetVolume = ambientMasterVolume * Maths.InverseLerp(kHomeBeginRamp, kHomeEndRamp, excitement);
        holdTargetVolumeDuration = holdDuration;
    }

    public void StartAmbient()
    {
        foreach (var bed in (ReadOnlySpan<AudioSource>)[ambient, ambientAway])
        {
            if (bed.IsPlaying) continue;
            bed.Loop = true;
            bed.Volume = 0;
            bed.Play();
        }
    }

    protected override void Step()
    {
        holdTargetVolumeDuration = MathF.Max(holdTargetVolumeDuration - Time.UnscaledDelta, 0);
        ambient.Volume = Maths.MoveTowards(ambient.Volume, homeTargetVolume, kVolumeChangeRate * Time.UnscaledDelta);
        ambientAway.Volume = Maths.MoveTowards(ambientAway.Volume, awayTargetVolume, kVolumeChangeRate * Time.UnscaledDelta);
    }

    AudioSource? SourceOf(AudioTrigger trigger) => trigger switch
    {
        AudioTrigger.Celebration => cheer,
        AudioTrigger.Exclamation => oh,
        AudioTrigger.Disappointment => disappointed,
        AudioTrigger.PlayerEntryMatchStart or AudioTrigger.PlayerEntryPeriodStart => playerEntry,
        AudioTrigger.Boo => boo,
        AudioTrigger.GainPossession => gainPossession,
        AudioTrigger.LosePossession => losePossession,
        _ => null,
    };
}
