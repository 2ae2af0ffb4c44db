namespace Blueline.Engine;

/// <summary>Plays its own clip, and any number of others once on top of it. Sounds ignore the time scale.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? Clip;

    /// <summary>If there are any, one of these is played instead of the clip.</summary>
    public AudioClip[] Variants = [];
    public AudioGroup Group;
    public bool Loop, PlayWhenShown;
    public float Volume = 1, Pitch = 1;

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
        Begin(Rng.Cosmetic.Pick(Variants) ?? Clip, 1, delay, oneShot: false);
    }

    public void PlayOnce(AudioClip? clip, float volume = 1) => Begin(clip, volume, 0, oneShot: true);

    public void Stop()
    {
        while (voices.Count > 0) End(voices.Count - 1);
    }

    protected internal override void WhenEnabled()
    {
        if (PlayWhenShown) Play();
    }

    protected internal override void WhenDisabled() => Stop();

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
            voice.Time += Time.UnscaledDelta * (voice.Time < 0 ? 1 : Pitch);
            if (voice.Time < voice.Clip.Length) continue;
            if (Loop && !voice.IsOneShot) voice.Time %= voice.Clip.Length;
            else End(i);
        }
    }

    void Begin(AudioClip? clip, float volume, float delay, bool oneShot)
    {
        if (clip is null || !ActiveAndEnabled) return;
        var voice = spare.Count > 0 ? spare.Pop() : new Voice();
        voice.Clip = clip;
        voice.Id = World.Current.NextSerial();
        voice.Time = -delay;
        voice.StartTime = 0;
        voice.Volume = volume;
        voice.IsOneShot = oneShot;
        voices.Add(voice);
    }

    void End(int index)
    {
        spare.Push(voices[index]);
        voices.RemoveAt(index);
    }
}
