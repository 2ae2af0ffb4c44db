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
    const float kIncidentalMin = 3, kIncidentalMax = 10, RestAfterIncidental = 8;

    /// <summary>The two endless beds: the first rises with the excitement, the second fades with it.</summary>
    public required AudioSource ambient, ambientAway;
    public AudioSource? playerEntry, cheer, oh, disappointed, boo, gainPossession, losePossession;

    /// <summary>What a few fans do by themselves between the cries.</summary>
    public AudioSource[] incidental = [];
    public float ambientMasterVolume = 1;

    AudioSource?[] nonAmbientSources = [];
    AudioSource? nextIncidental;
    float homeTargetVolume, awayTargetVolume, holdTargetVolumeDuration, incidentalCountdown;

    public bool IsAmbientPlaying => ambient.IsPlaying || ambientAway.IsPlaying;
    public bool IsNonAmbientPlaying => Array.Exists(nonAmbientSources, IsSourcePlaying);

    public static bool IsSourcePlaying(AudioSource? source) => source is { IsPlaying: true };

    /// <summary>A cry that is still in the air is not begun again.</summary>
    public void OnTrigger(AudioTrigger trigger, float delay = 0) => PlayEffect(SourceOf(trigger), delay);

    public void PlayEffect(AudioSource? source, float delay)
    {
        if (source is { IsPlaying: false }) source.Play(delay > 0 ? delay : 0);
    }

    public void OnTriggerVolume(AudioTrigger trigger, float volume) => SourceOf(trigger)?.Volume = volume;
    public void OnTriggerStop(AudioTrigger trigger) => SourceOf(trigger)?.Stop();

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
        if (!ambient.IsPlaying) ChooseNextIncidental(minimumDelay: 0);
        StartBed(ambient);
        StartBed(ambientAway);
    }

    public void StopAmbient()
    {
        homeTargetVolume = 0;
        awayTargetVolume = 0;
        ambient.Stop();
        ambientAway.Stop();
        foreach (var source in incidental) source.Stop();
    }

    public void StopNonAmbient()
    {
        foreach (var source in nonAmbientSources) source?.Stop();
    }

    public void FadeNonAmbient(float seconds)
    {
        foreach (var source in nonAmbientSources)
            if (source is { IsPlaying: true }) source.FadeOut(seconds, inRealTime: true);
    }

    public void StopAll()
    {
        StopNonAmbient();
        StopAmbient();
    }

    protected override void Created() =>
        nonAmbientSources = [playerEntry, cheer, oh, disappointed, boo, gainPossession, losePossession];

    protected override void Started()
    {
        Listen(AdProvider.AdAudioStarting, StopAll);
        Listen(AdProvider.AdAudioFinishing, StartAmbient);
    }

    protected override void Step()
    {
        holdTargetVolumeDuration = MathF.Max(holdTargetVolumeDuration - Time.UnscaledDelta, 0);
        if (!IsAmbientPlaying) return;
        PlayIncidentalIfDue();
        ambient.Volume = Maths.MoveTowards(ambient.Volume, homeTargetVolume, kVolumeChangeRate * Time.UnscaledDelta);
        ambientAway.Volume = Maths.MoveTowards(ambientAway.Volume, awayTargetVolume, kVolumeChangeRate * Time.UnscaledDelta);
    }

    static void StartBed(AudioSource bed)
    {
        if (bed.IsPlaying) return;
        bed.Loop = true;
        bed.Volume = 0;
        bed.Play();
    }

    void PlayIncidentalIfDue()
    {
        if (nextIncidental is null) return;
        incidentalCountdown -= Time.Delta;
        if (incidentalCountdown >= 0) return;
        if (!IsNonAmbientPlaying) nextIncidental.Play();
        ChooseNextIncidental(RestAfterIncidental);
    }

    void ChooseNextIncidental(float minimumDelay)
    {
        incidentalCountdown = Rng.Cosmetic.Range(kIncidentalMin, kIncidentalMax) + minimumDelay;
        nextIncidental = Rng.Cosmetic.Pick(incidental);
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
