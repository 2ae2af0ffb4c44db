using TollmarkGameControls;
using TollmarkTouch;
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

/// <summary>What is made of single touches, without a router.</summary>
public class TouchTests : WorldTest
{
    [Fact]
    public void EightFingersAreMarkedAndAFreedMarkGoesToTheNext()
    {
        Image[] marks = [.. Enumerable.Range(0, 8).Select(_ => new Image())];
        var visualiser = new DebugVisualiseTouches { TouchImages = marks };
        World.Spawn(Screen("Fingers", 0, visualiser).With([.. marks.Select(mark => Box("Mark", mark).Sized(10, 10))]));
        void Touch(int finger, int phase) => visualiser.ProcessTouch(new(0, finger, phase, 100 * finger, 50));

        for (int finger = 0; finger < 9; finger++) Touch(finger, TouchManager.kTouchDown);
        Assert.Null(visualiser.FindDebugTouch(8));

        Touch(2, TouchManager.kTouchCancel);
        Touch(9, TouchManager.kTouchDown);
        Touch(9, TouchManager.kTouchDown);
        Touch(0, TouchManager.kTouchUp);
        Frames();

        Assert.Equal([true, true, true, true, true, true, true, false], marks.Select(mark => mark.Enabled));
        Assert.Equal((new Color(0, 0, 1), new Vector2(900, 50)),
            (marks[1].Color, marks[1].Rect.ScreenCenter));
    }

    [Fact]
    public void ASwipeKnowsWhenItWasWhereAndWhereItSetOff()
    {
        var swipe = new TouchSwipe(World.Spawn(Building.New("Parent")), null);
        var perUnit = World.Current.ScreenSize.X / 1024;
        void Touch(int phase, long time, float units) => swipe.ProcessTouch(new(time, 1, phase, units * perUnit, 0));

        swipe.ProcessTouchNewSwipe(new(0, 1, TouchManager.kTouchDown, 0, 0), swipesAllowed: true);
        foreach (int step in Enumerable.Range(1, 9)) Touch(TouchManager.kTouchMove, step * 100, 12f * step * step);

        Assert.Equal(900, swipe.GetSwipePointTimeAtNormalisedDistance(1, out var end), 0.01);
        Assert.Equal(12f * 81, end.X, 1f);
        Assert.InRange(swipe.GetSwipePointTimeAtNormalisedDistance(0.5f, out _), 600, 700);
        Assert.Equal(1, swipe.GetStartSwipePointIgnoringStationary());
    }
}
