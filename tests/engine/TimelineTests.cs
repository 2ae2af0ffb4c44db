namespace Blueline.Tests;

public class TimelineTests : WorldTest
{
    readonly List<string> notes = [];

    [Fact]
    public void AClipIsToldWhenItEndsAndWhenItsTimelinePausesJumpsOrStops()
    {
        var track = new NotingTrack(Clip("a", 0, 1), Clip("b", 1, 2), Clip("c", 2, 3), Clip("d", 3, 4));
        var player = PlayerOf(track);
        player.OnStopped.Add(this, () => notes.Add("stopped"));

        player.Play();
        Seconds(1.5f);
        player.Pause();
        Seconds(5);
        player.Resume();
        Seconds(0.1f);
        player.Position = 3;
        Seconds(0.1f);
        player.Stop();
        player.Resume();
        Seconds(1);

        Assert.Equal("+a -a +b -b +b -b +d -d stopped", string.Join(' ', notes));
    }

    [Fact]
    public void ATimelineStopsByItselfAndPlaysAgainFromItsInitialTimeWithFreshBehaviours()
    {
        var clip = Clip("a", 0, 2);
        var player = PlayerOf(new NotingTrack(clip));
        player.InitialTime = 1.5f;
        player.OnStopped.Add(this, () => notes.Add("stopped"));

        for (int i = 0; i < 2; i++)
        {
            player.Play();
            Seconds(0.6f);
        }

        Assert.Equal("+a -a stopped +a -a stopped", string.Join(' ', notes));
        Assert.Equal(0, clip.Template.Turns);
    }

    [Theory]
    [InlineData(0.25f, 0.5f, 0)]
    [InlineData(0.75f, 1, 0)]
    [InlineData(1.25f, 0.75f, 0.25f)]
    [InlineData(2.5f, 0, 1)]
    public void ClipsThatCanBlendFollowTheirEasesAndCrossFadeWhereTheyOverlap(float time, float first, float second)
    {
        var track = new NotingTrack(Clip("a", 0, 2), Clip("b", 1, 3));
        track.Clips[0].EaseIn = 0.5f;
        var player = PlayerOf(track);
        player.SetBinding(track, this);
        player.InitialTime = time;
        player.Play();

        Assert.Equal([first, second], track.Mixer.Weights);
        Assert.Same(this, track.Mixer.Bound);
    }

    static TimelinePlayer PlayerOf(TimelineTrack track) =>
        World.Spawn(new SceneObject("Timeline")).Add(new TimelinePlayer { Asset = new(track) });

    NotingClip Clip(string name, float start, float end) =>
        new() { Start = start, End = end, Template = { Name = name, Notes = notes } };

    sealed class NotingTrack(params TimelineClip[] clips) : TimelineTrack("Notes", null, clips)
    {
        public NotingMixer Mixer { get; } = new();

        public override TrackMixer CreateTrackMixer() => Mixer;
    }

    sealed class NotingMixer : TrackMixer
    {
        public float[] Weights = [];
        public object? Bound;

        public override void ProcessFrame(ReadOnlySpan<MixerInput> inputs, object? bound)
        {
            Weights = [.. inputs.ToArray().Select(input => input.Weight)];
            Bound = bound;
        }
    }

    sealed class NotingClip : TemplateClip<Noting>
    {
        public override ClipCapabilities Capabilities => ClipCapabilities.Blending;
    }

    sealed class Noting : ClipBehaviour
    {
        public string Name = "";
        public List<string> Notes = [];
        public int Turns;

        public override void ProcessFrame(in ClipFrame frame, object? bound)
        {
            if (Turns == 0) Notes.Add("+" + Name);
            Turns++;
        }

        public override void OnPause()
        {
            Notes.Add("-" + Name);
            Turns = 0;
        }
    }
}
