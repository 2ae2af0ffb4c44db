namespace ZazovaZido;

/// <summary>Remembers what was heard on the ice, and lets it be heard again while a recording is played forwards.</summary>
public sealed class SoundRecorder : MomentRecorder<SoundRecorder.Heard>
{
    public readonly record struct Heard(AudioSource Source, AudioClip Clip, float Volume);

    /// <summary>A replay is in slow motion, and so its sounds are lower.</summary>
    const float ReplayPitch = 0.85f;

    /// <summary>What they play once is remembered.</summary>
    public readonly List<AudioSource> Sources = [];

    long lastVoice, lastRemembered;

    public override void SetRecordMode(Mode mode, float masterPlaybackStartTime, float masterPlaybackEndTime)
    {
        base.SetRecordMode(mode, masterPlaybackStartTime, masterPlaybackEndTime);
        foreach (var source in Sources) source.Pitch = mode == Mode.Play ? ReplayPitch : 1;
    }

    protected override void Repeat(Heard sound) => sound.Source.PlayOnce(sound.Clip, sound.Volume);

    /// <summary>
    /// Remembers a frame late: an ability's wind-up is heard just before its freeze, which is left out, and its deed just within.
    /// </summary>
    protected override void LateStep()
    {
        long newest = lastVoice;
        foreach (var source in Sources)
            for (int i = 0; i < source.Voices.Count; i++)
            {
                var voice = source.Voices[i];
                newest = Math.Max(newest, voice.Id);
                if (voice.Id <= lastRemembered || voice.Id > lastVoice) continue;
                if (RecordMode == Mode.Record && voice.IsOneShot && !RecordingClock.IsResting) Remember(source, voice);
            }
        lastRemembered = lastVoice;
        lastVoice = newest;
    }

    /// <summary>One that has yet to begin has a negative time.</summary>
    void Remember(AudioSource source, Voice voice) =>
        Remember(new(source, voice.Clip, voice.Volume), RecordingClock.Now - voice.Time);
}
