using Blueline.Desktop;

namespace Blueline.Tests;

public class FrameRoomTests
{
    const double Allowed = 1 / 60.0;

    readonly FrameRoom room = new();
    readonly Random random = new(1);
    int frames, late, changes;

    /// <param name="cost">
    /// Milliseconds for a scene in full size, half of them for its pixels. A smaller one also has to be copied to the screen.
    /// </param>
    void Play(double seconds, double cost)
    {
        (frames, late, changes) = (0, 0, 0);
        for (double end = seconds / Allowed; frames < end; frames++)
        {
            float scale = room.Scale;
            double work = cost / 2 * (1 + scale * scale) + (scale < 1 ? 1 : 0) + (room.HasRoom ? 2 : 0);
            work *= 0.92 + 0.16 * random.NextDouble();
            if (work / 1000 > Allowed) late++;
            room.Note(work / 1000, Allowed);
            if (room.Scale != scale) changes++;
        }
    }

    [Theory]
    [InlineData(8), InlineData(12), InlineData(14), InlineData(15), InlineData(16), InlineData(17), InlineData(18)]
    [InlineData(19), InlineData(20), InlineData(21)]
    public void SlightlyLateFramesAreMetWithASlightlySmallerSceneThatKeepsItsSize(double cost)
    {
        Play(seconds: 10, cost);
        Play(seconds: 600, cost);
        Assert.InRange((double)late / frames, 0, 0.1);
        Assert.InRange(changes, 0, 2);
    }
}
