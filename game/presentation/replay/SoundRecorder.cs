namespace ZazovaZido;

/// <summary>Remembers what was heard on the ice, and lets it be heard again while a recording is played forwards.</summary>
public sealed class SoundRecorder : Component, IRecorder
{
    readonly record struct Heard(AudioSource Source, AudioClip Clip, float Volume, float Time);

    /// <summary>Ten lively seconds bring about half of them.</summary>
    const int MostSounds = 512;

    /// <summary>A replay is in slow motion, and so its sounds are lower.</summary>
    const float ReplayPitch = 0.85f;

    /// <summary>A longer way than this between two frames is a jump, which is silent.</summary>
    const float LongestStep = 0.25f;

    /// <summary>What they play once is remembered.</summary>
    public readonly List<AudioSource> Sources = [];

    readonly CyclicalArray<Heard> sounds = new(MostSounds);
    float startTime, playbackTime;
    long lastVoice, lastRemembered;

    public Mode RecordMode { get; private set; }
    public int BufferFrameCount { set { } }
    public float Duration => 0;
    public bool Active => Enabled;
    public string GameObjectName => Owner.Name;

    public float PlaybackTime
    {
        get => playbackTime;
        set
        {
            float from = startTime + playbackTime, to = startTime + value;
            playbackTime = value;
            if (RecordMode != Mode.Play || to - from is <= 0 or > LongestStep) return;
            for (int i = 0; i < sounds.Count; i++)
                if (sounds[i] is var sound && sound.Time > from && sound.Time <= to)
                    sound.Source.PlayOnce(sound.Clip, sound.Volume);
        }
    }

    protected override LateOrder LateOrder => LateOrder.Recorders;

    public void ResetRecording() => sounds.Clear();

    public void SetRecordMode(Mode mode, float masterPlaybackStartTime, float masterPlaybackEndTime)
    {
        if (mode == RecordMode) return;
        RecordMode = mode;
        startTime = masterPlaybackStartTime;
        playbackTime = 0;
        foreach (var source in Sources) source.Pitch = mode == Mode.Play ? ReplayPitch : 1;
        if (mode == Mode.Record) ResetRecording();
    }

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
        sounds.Add(new(source, voice.Clip, voice.Volume, RecordingClock.Now - voice.Time));
}
