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
        if (wave is not { SampleSize: 16, Channels: 1 }) Raylib.WaveFormat(ref wave, (int)wave.SampleRate, 16, 1);
        var recording = new Recording(new Span<short>(wave.Data, (int)wave.SampleCount).ToArray(), (int)wave.SampleRate);
        Raylib.UnloadWave(wave);
        return recording;
    }

    Recording? At(string path) => decoded.GetOrAdd(Path.GetFullPath(path), static path => new(() => Decode(path))).Value;
}
