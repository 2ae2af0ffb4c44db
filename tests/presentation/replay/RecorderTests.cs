namespace Blueline.Tests;

public class RecorderTests : WorldTest
{
    [Theory]
    [InlineData(-1, 7)]
    [InlineData(1.5f / 60, 8.5f)]
    [InlineData(1, 10)]
    public void AFullRingKeepsTheNewestFramesAndShowsAnyMomentBetweenThem(float seconds, float expectedX)
    {
        var thing = World.Spawn(new("Thing"));
        var recorder = thing.Add(new TransformRecorder());
        recorder.BufferFrameCount = 4;
        for (int frame = 1; frame <= 10; frame++)
        {
            thing.Position = new(frame, 0, 0);
            Frames();
        }

        recorder.SetRecordMode(Mode.Play, recorder.ReplayBufferFirstFrameTime, recorder.ReplayBufferLastFrameTime);
        recorder.PlaybackTime = seconds;

        Assert.Equal(expectedX, thing.Position.X, tolerance: 0.001f);
    }

    [Fact]
    public void ShowingAPlayerAgainResetsHisRecordingAndNotThatOfHisNamesake()
    {
        var match = Play.InPlay().For(1);
        var home = match.HomeTeam.players[1];
        var away = match.AwayTeam.players[1];
        away.Owner.Name = home.Owner.Name;

        away.SetVisible(true);

        Assert.Equal(0, away.recorder.Duration);
        Assert.Equal(1, home.recorder.Duration, tolerance: 0.05f);
    }

    [Fact]
    public void AnUnknownNameIsLoggedAndGivesNoRecorder()
    {
        World.Current.Strict = false;
        var manager = new RecorderManager { Recorders = { World.Spawn(new("Puck")).Add(new TransformRecorder()) } };

        Assert.Null(manager.GetRecorder("Nobody"));
        Assert.Equal("Couldn't find recorder named Nobody", Assert.Single(Logged).Text);
    }
}
