namespace Blueline.Tests;

public class FrameTests : WorldTest
{
    sealed class KeyWatch : Component
    {
        public readonly List<string> Seen = [];

        protected override void Step() =>
            Seen.Add(Input.WentDown(Key.K) ? "pressed" : Input.WentUp(Key.K) ? "released" : Input.Held(Key.K) ? "held" : "up");
    }

    [Theory]
    [InlineData(30, 2)]
    [InlineData(20, 3)]
    [InlineData(55, 1)]
    [InlineData(144, 1)]
    [InlineData(1, 6)]
    public void ALongFrameOfAMatchIsSeveralStepsAndOnePicture(int framesASecond, int steps)
    {
        int pictures = 0;
        var world = new World { Strict = true, StepsEvenly = true, Draw = () => pictures++ };
        world.Advance(1f / framesASecond);
        Assert.Equal((steps, 1, 1), (Time.Frame, pictures, Time.RenderedFrames));
        Assert.Equal(Math.Min(1f / framesASecond, 0.1f), Time.RealNow, 0.0001f);
    }

    [Fact]
    public void ATapWithinALongFrameIsOnePressAndOneRelease()
    {
        var world = new World { Strict = true, StepsEvenly = true };
        var watch = World.Spawn(new("Watch")).Add(new KeyWatch());
        Input.Feed.Press(Key.K);
        Input.Feed.Release(Key.K);
        world.Advance(1 / 20f);
        Assert.Equal(["pressed", "released", "up"], watch.Seen);
    }

    [Fact]
    public void AMatchIsTheSameAtHalfTheFrameRate()
    {
        Assert.Equal(PlayHalfAMinute(stepsAFrame: 1), PlayHalfAMinute(stepsAFrame: 2));

        static (int, Vector3, string) PlayHalfAMinute(int stepsAFrame)
        {
            var match = Play.InPlay(seed: 3);
            for (int frame = 0; frame < 1800 / stepsAFrame; frame++) World.Current.Advance(stepsAFrame / 60f);
            string places = string.Join(", ", match.HomeTeam.players.Select(p => p.Owner.Position));
            return (Time.Frame, match.Puck.Owner.Position, places);
        }
    }
}
