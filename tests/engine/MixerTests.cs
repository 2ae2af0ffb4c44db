namespace Blueline.Tests;

public class MixerTests : WorldTest
{
    // A tenth of a second of a loud tone, in whole waves, so that it can loop.
    static readonly AudioClip Tone = new("tone", "", 0.1f);
    static readonly Recording Wave = new(
        [.. Enumerable.Range(0, 4410).Select(i => (short)(26000 * MathF.Sin(i * MathF.Tau / 210)))], Mixer.SampleRate);

    readonly Mixer mixer = new(_ => Wave);

    [Fact]
    public void ALoopHasNoSeamAndPausingAndStoppingDoNotClick()
    {
        var source = Playing();
        var heard = Hear(frames: 20);
        source.IsPaused = true;
        heard.AddRange(Hear(frames: 6));
        Assert.Equal(default, heard[^1]);
        source.IsPaused = false;
        heard.AddRange(Hear(frames: 6));
        Assert.InRange(heard[^210..].Max(pair => pair.X), 0.75f, 0.8f);
        source.Stop();
        heard.AddRange(Hear(frames: 6));

        Assert.Equal(default, heard[^1]);
        Assert.InRange(heard.Zip(heard.Skip(1), (a, b) => MathF.Abs(a.X - b.X)).Max(), 0.02f, 0.025f);
    }

    [Fact]
    public void ManyLoudSoundsAreTurnedDownAndKeepTheirShape()
    {
        for (int i = 0; i < 5; i++) Playing();
        var heard = Hear(frames: 10)[^2100..];

        Assert.InRange(heard.Max(pair => MathF.Abs(pair.X)), 0.9f, Mixer.Ceiling + 0.0001f);
        Assert.InRange(heard.Average(pair => pair.X * pair.X), 0.4f, 0.48f);
    }

    [Theory]
    [InlineData(0, 10, 0.79f, 0.79f)]
    [InlineData(0, 26, 0.4f, 0.4f)]
    [InlineData(6, 8, 0.5f, 1)]
    public void ASoundComesFromItsSideAndIsSofterFromAfar(float x, float z, float left, float right)
    {
        World.Spawn(new("Camera")).Add(new Camera());
        var source = Playing();
        source.SpatialBlend = 1;
        source.Volume = 0.5f;
        source.Owner.Position = new(x, 0, z);
        var heard = Hear(frames: 3);

        Assert.Equal(left, 2 * heard.Max(pair => pair.X), 0.01f);
        Assert.Equal(right, 2 * heard.Max(pair => pair.Y), 0.01f);
    }

    [Fact]
    public void AHushedGameDiesAwayAndComesBack()
    {
        Playing();
        Hear(frames: 5);
        mixer.Hushed = true;
        var heard = Hear(frames: 80);
        Assert.InRange(heard[^210..].Max(pair => pair.X), 0, 0.001f);
        mixer.Hushed = false;
        heard.AddRange(Hear(frames: 80));
        Assert.InRange(heard[^210..].Max(pair => pair.X), 0.75f, 0.8f);
        Assert.InRange(heard.Zip(heard.Skip(1), (a, b) => MathF.Abs(a.X - b.X)).Max(), 0.02f, 0.025f);
    }

    [Fact]
    public void AStereoRecordingKeepsItsSides()
    {
        Playing();
        var sides = new Recording([.. Wave.Samples.SelectMany(sample => (short[])[sample, 0])], Mixer.SampleRate, Channels: 2);
        var heard = Hear(frames: 10, new(_ => sides));
        Assert.InRange(heard.Max(pair => pair.X), 0.75f, 0.8f);
        Assert.Equal(0, heard.Max(pair => pair.Y));
    }

    [Fact]
    public void NoTakeIsHeardTwiceRunningAndAllAreHeardAlike()
    {
        AudioClip[] takes = [.. Enumerable.Range(0, 3).Select(i => Tone with { Name = $"take {i}" })];
        var picks = Enumerable.Range(0, 600).Select(_ => TakePicker.Pick(takes)).ToList();
        Assert.DoesNotContain(picks.Zip(picks.Skip(1)), pair => pair.First == pair.Second);
        Assert.All(takes, take => Assert.InRange(picks.Count(pick => pick == take), 170, 230));
    }

    [Fact]
    public void TheTunesOfALoopFollowEachOther()
    {
        AudioClip[] tunes = [Tone, Tone with { Name = "other" }];
        var source = World.Spawn(new("Source")).Add(new AudioSource { Variants = tunes, Loop = true, PlayWhenShown = true });
        List<AudioClip> heard = [];
        for (int frame = 0; frame < 40; frame++)
        {
            Frames();
            var clip = Assert.Single(source.Voices).Clip;
            if (heard.Count == 0 || heard[^1] != clip) heard.Add(clip);
        }
        Assert.InRange(heard.Count, 5, 8);
    }

    [Fact]
    public void AGroupThatBeginsAsOneIsHeardOnce()
    {
        var group = Enumerable.Range(0, 4)
            .Select(_ => World.Spawn(new("Source")).Add(new AudioSource { Clip = Tone, SpeaksForGroup = true })).ToList();
        group.ForEach(source => source.Play());
        Assert.Single(group, source => source.IsPlaying);
    }

    static AudioSource Playing() =>
        World.Spawn(new("Source")).Add(new AudioSource { Clip = Tone, Loop = true, PlayWhenShown = true });

    List<Vector2> Hear(int frames, Mixer? other = null)
    {
        var mixer = other ?? this.mixer;
        List<Vector2> heard = [];
        var piece = new Vector2[Mixer.SampleRate / 60];
        for (int i = 0; i < frames; i++)
        {
            Frames();
            mixer.Follow();
            mixer.Fill(piece);
            heard.AddRange(piece);
        }
        return heard;
    }
}
