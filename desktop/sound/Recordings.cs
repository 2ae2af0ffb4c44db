using System.Collections.Concurrent;
using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>All sounds, decoded in the background from the start, so that none makes a frame wait.</summary>
sealed class Recordings
{
    readonly ConcurrentDictionary<string, Lazy<Recording?>> decoded = [];

    public Recordings() => Task.Run(() =>
    {
        foreach (string path in Directory.EnumerateFiles(Path.Combine(Assets.ContentFolder, "assets", "Sounds"), "*.ogg"))
            At(path);
    });

    public Recording Of(AudioClip clip) => At(clip.Path)
        ?? throw new ContentException($"The file content/assets/{clip.Name}.ogg is damaged: art/make makes it again.");

    static unsafe Recording? Decode(string path)
    {
        var wave = Raylib.LoadWaveFromMemory(".ogg", File.ReadAllBytes(path));
        if (!Raylib.IsWaveValid(wave)) return null;
        int channels = Math.Min((int)wave.Channels, 2);
        if (wave.SampleSize != 16 || wave.Channels != channels) Raylib.WaveFormat(ref wave, (int)wave.SampleRate, 16, channels);
        var samples = new Span<short>(wave.Data, (int)wave.SampleCount * channels);
        var recording = new Recording(samples.ToArray(), (int)wave.SampleRate, channels);
        Raylib.UnloadWave(wave);
        return recording;
    }

    Recording? At(string path) => decoded.GetOrAdd(Path.GetFullPath(path), static path => new(() => Decode(path))).Value;
}
