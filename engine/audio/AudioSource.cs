namespace Blueline.Engine;

/// <summary>Plays its own clip, and any number of others once on top of it. Sounds ignore the time scale.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? Clip;

    /// <summary>If there are any, one of these is played instead of the clip. In a loop they follow each other.</summary>
    public AudioClip[] Variants = [];
    public AudioGroup Group;
    public bool Loop, PlayWhenShown;
    public float Volume = 1, Pitch = 1;

    /// <summary>Each playing lies up to this share above or below the pitch, so that no two sound alike.</summary>
    public float PitchSpread;

    /// <summary>Of several such sources that begin one clip in the same frame, only the first is heard.</summary>
    public bool SpeaksForGroup;

    /// <summary>From -1 (left) to 1 (right).</summary>
    public float Pan;

    /// <summary>0 is heard the same everywhere, 1 from where the object stands.</summary>
    public float SpatialBlend;

    readonly List<Voice> voices = new(4);
    readonly Stack<Voice> spare = new([new(), new(), new(), new()]);

    public IReadOnlyList<Voice> Voices => voices;
    public bool IsPaused { get; set; }
    public bool IsPlaying => voices.Count > 0 && !IsPaused;

    /// <summary>Seconds into its own clip; 0, and not to be set, while that doesn't play.</summary>
    public float PlaybackTime
    {
        get => MathF.Max(0, OwnVoice?.Time ?? 0);
        set
        {
            // To the window it is a new playing, which begins there.
            OwnVoice?.Id = World.Current.NextSerial();
            OwnVoice?.Time = value;
            OwnVoice?.StartTime = value;
        }
    }

    Voice? OwnVoice => voices.Find(static voice => !voice.IsOneShot);

    public void Play(float delay = 0)
    {
        for (int i = voices.Count - 1; i >= 0; i--)
            if (!voices[i].IsOneShot) End(i);
        IsPaused = false;
        Begin(TakePicker.Pick(Variants) ?? Clip, 1, delay, oneShot: false);
    }

    public void PlayOnce(AudioClip? clip, float volume = 1, float delay = 0) => Begin(clip, volume, delay, oneShot: true);

    public void Stop()
    {
        while (voices.Count > 0) End(voices.Count - 1);
    }

    protected internal override void WhenEnabled()
    {
        if (PlayWhenShown) Play();
    }

    protected internal override void WhenDisabled() => Stop();

    internal bool Repeats(Voice voice) => Loop && !voice.IsOneShot && Variants.Length == 0;

    internal static void AdvanceAll()
    {
        foreach (var source in World.Running<AudioSource>())
            if (source.IsPlaying) source.Advance();
    }

    void Advance()
    {
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            var voice = voices[i];
            voice.Time += Time.UnscaledDelta * (voice.Time < 0 ? 1 : Pitch * voice.Pitch);
            if (voice.Time < voice.Clip.Length) continue;
            if (Repeats(voice)) voice.Time %= voice.Clip.Length;
            else if (Loop && !voice.IsOneShot) Play();
            else End(i);
        }
    }

    void Begin(AudioClip? clip, float volume, float delay, bool oneShot)
    {
        if (clip is null || !ActiveAndEnabled || SpeaksForGroup && IsJustBegun(clip)) return;
        var voice = spare.Count > 0 ? spare.Pop() : new Voice();
        voice.Clip = clip;
        voice.Id = World.Current.NextSerial();
        voice.Time = -delay;
        voice.StartTime = 0;
        voice.Volume = volume;
        voice.Pitch = 1 + (PitchSpread > 0 ? Rng.Cosmetic.Range(-PitchSpread, PitchSpread) : 0);
        voice.IsOneShot = oneShot;
        voices.Add(voice);
    }

    static bool IsJustBegun(AudioClip clip)
    {
        foreach (var source in World.Running<AudioSource>())
            if (source.SpeaksForGroup)
                foreach (var voice in source.voices)
                    if (voice.Time == 0 && voice.Clip == clip) return true;
        return false;
    }

    void End(int index)
    {
        spare.Push(voices[index]);
        voices.RemoveAt(index);
    }
}
