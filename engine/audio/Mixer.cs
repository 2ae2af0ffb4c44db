namespace Blueline.Engine;

/// <summary>
/// Turns the world's voices into stereo samples. The game's thread calls <see cref="Follow"/> once a frame and the sound
/// device's calls <see cref="Fill"/>; each voice runs on at the device's pace, so a late frame tears no hole in it.
/// </summary>
public sealed class Mixer(Func<AudioClip, Recording> recordingOf)
{
    public const int SampleRate = 44100;
    public const float Ceiling = 0.95f;

    /// <summary>Beyond this distance a sound grows softer. The follow camera stands about this far from the puck.</summary>
    const float FullVolumeDistance = 13;

    /// <summary>Volumes glide over about 5 ms, so that no change clicks; the limiter lets go over about 200 ms.</summary>
    const float Glide = 200f / SampleRate, Release = 5f / SampleRate, Silent = 0.0001f;

    /// <summary>Everything is hushed, and comes back, within half a second.</summary>
    const float Hush = 8f / SampleRate;

    const int FramesToDieAway = 12;

    sealed class Channel
    {
        public Recording Recording = null!;
        public long VoiceId;
        public double Cursor, Pace;
        public Vector2 Gain, WantedGain;
        public bool Loop, Paused;
        public int FramesSinceVoice;
    }

    readonly Lock gate = new();
    readonly List<Channel> channels = new(64);
    readonly Stack<Channel> spare = new(Enumerable.Range(0, 64).Select(_ => new Channel()));
    float limiter = 1, presence = 1;

    /// <summary>For a game that is out of sight: it plays on unheard.</summary>
    public volatile bool Hushed;

    /// <summary>Takes over what the present world plays, as its main camera hears it.</summary>
    public void Follow()
    {
        var ear = Camera.Main?.Owner;
        lock (gate)
        {
            foreach (var channel in channels)
            {
                channel.FramesSinceVoice++;
                channel.WantedGain = default;
            }
            foreach (var source in World.Running<AudioSource>())
                for (int i = 0; i < source.Voices.Count; i++)
                    if (source.Voices[i].Time >= 0) Follow(source, source.Voices[i], ear);
            RetireEnded();
        }
    }

    /// <summary>Writes the next samples, each a pair of left and right.</summary>
    public void Fill(Span<Vector2> output)
    {
        output.Clear();
        lock (gate)
            foreach (var channel in channels) Add(channel, output);
        Limit(output);
    }

    static Vector2 GainOf(AudioSource source, SceneObject? ear)
    {
        var listener = AudioListener.Instance;
        float volume = source.Volume * listener.LevelOf(source.Group) * listener.Volume, pan = source.Pan;
        if (ear is not null && source.SpatialBlend > 0)
        {
            var offset = source.Owner.Position - ear.Position;
            volume *= Maths.Lerp(1, FullVolumeDistance / MathF.Max(offset.Length(), FullVolumeDistance), source.SpatialBlend);
            pan = Maths.Lerp(pan, Vector3.Dot(offset.Normalized(), ear.Right), source.SpatialBlend);
        }
        pan = Maths.Clamp(pan, -1, 1);
        return Vector2.SquareRoot(new(1 - pan, 1 + pan)) * volume;
    }

    static void Add(Channel channel, Span<Vector2> output)
    {
        short[] samples = channel.Recording.Samples;
        int length = channel.Recording.Length, sides = channel.Recording.Channels;
        foreach (ref var pair in output)
        {
            if (channel.Loop && channel.Cursor >= length) channel.Cursor %= length;
            bool faded = channel.WantedGain == default && channel.Gain.X + channel.Gain.Y < Silent;
            if (faded || channel.Cursor >= length) channel.Gain = default;
            if (faded && channel.Paused || channel.Cursor >= length) return;

            int at = (int)channel.Cursor;
            var next = at + 1 < length ? PairAt(at + 1) : channel.Loop ? PairAt(0) : default;
            channel.Gain += (channel.WantedGain - channel.Gain) * Glide;
            pair += channel.Gain * Vector2.Lerp(PairAt(at), next, (float)(channel.Cursor - at)) / short.MaxValue;
            channel.Cursor += channel.Pace;
        }

        Vector2 PairAt(int index) => new(samples[index * sides], samples[index * sides + sides - 1]);
    }

    void Follow(AudioSource source, Voice voice, SceneObject? ear)
    {
        var gain = source.IsPaused ? default : GainOf(source, ear) * voice.Volume;
        var channel = ChannelOf(voice) ?? Open(voice, gain);
        channel.FramesSinceVoice = 0;
        channel.WantedGain = gain;
        channel.Paused = source.IsPaused;
        channel.Loop = source.Repeats(voice);
        channel.Pace = Math.Max(source.Pitch * voice.Pitch, 0) * channel.Recording.SampleRate / (double)SampleRate;
    }

    Channel? ChannelOf(Voice voice)
    {
        foreach (var channel in channels)
            if (channel.VoiceId == voice.Id) return channel;
        return null;
    }

    // It begins at its full gain: gliding up would blunt the crack of a hit.
    Channel Open(Voice voice, Vector2 gain)
    {
        var channel = spare.Count > 0 ? spare.Pop() : new();
        channel.VoiceId = voice.Id;
        channel.Recording = recordingOf(voice.Clip);
        channel.Cursor = Math.Max(0, voice.StartTime) * (double)channel.Recording.SampleRate;
        channel.Gain = gain;
        channels.Add(channel);
        return channel;
    }

    void RetireEnded()
    {
        for (int i = channels.Count - 1; i >= 0; i--)
        {
            if (channels[i].FramesSinceVoice < FramesToDieAway) continue;
            spare.Push(channels[i]);
            channels.RemoveAt(i);
        }
    }

    /// <summary>When horn, crowd and organ meet, all are turned down together rather than clipped.</summary>
    void Limit(Span<Vector2> output)
    {
        foreach (ref var pair in output)
        {
            float peak = MathF.Max(MathF.Abs(pair.X), MathF.Abs(pair.Y));
            limiter = MathF.Min(limiter + (1 - limiter) * Release, Ceiling / MathF.Max(peak, Ceiling));
            presence += ((Hushed ? 0 : 1) - presence) * Hush;
            pair *= limiter * presence;
        }
    }
}
