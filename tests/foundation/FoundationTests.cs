using Nimbar.Helpers;
using TollmarkThreading;

namespace Blueline.Tests;

public class FoundationTests : WorldTest
{
    public FoundationTests() => Services.Start();

    [Fact]
    public void TheTimeScaleIsTheProductOfItsFactors()
    {
        TimescaleStack.SetTimescale("GamePause", 0);
        TimescaleStack.SetTimescale("SlowMotionTimescale", 0.5f);
        Assert.Equal(0, Time.Scale);
        TimescaleStack.UnsetTimescale("GamePause");
        Assert.Equal(0.5f, Time.Scale);
        TimescaleStack.UnsetTimescale("SlowMotionTimescale");
        Assert.Equal(1, Time.Scale);
    }

    [Theory]
    [InlineData(754.9f, "12:34"), InlineData(60, "1:00"), InlineData(59.96f, "60.0"), InlineData(-1, "0.0"),
        InlineData(float.NaN, "")]
    public void TheClockReads(float seconds, string text) => Assert.Equal(text, StringHelpers.GetAsTimeString(seconds));

    [Theory]
    [InlineData("2.05:03:00", "2 days 5h", "2 days 5h"), InlineData("8.05:00:00", "8 days", "8 days")]
    [InlineData("12:30:00", "12h", "12 hours"), InlineData("00:09:05", "9m 5s", "9m 5s")]
    [InlineData("01:00:00", "1h", "1 hour"), InlineData("-00:00:05", "", "")]
    public void ASpanReads(string span, string countdown, string delivery) =>
        Assert.Equal((countdown, delivery),
            (TimeSpan.Parse(span).GetCountdownString(), TimeSpan.Parse(span).GetDeliveryString()));

    [Theory]
    [InlineData(155, 160, "155th"), InlineData(165, 160, "165th"), InlineData(101, 100, "101st"),
        InlineData(1012, 1000, "1012th")]
    public void NumbersAreRoundedAndRanked(int number, int rounded, string ordinal) =>
        Assert.Equal((rounded, ordinal), (number.RoundToNearestRelevantScale(), StringHelpers.GetAsOrdinalString(number)));

    [Theory]
    [InlineData(540, 180), InlineData(-540, -180), InlineData(190, -170), InlineData(1e9f, -80)]
    public void AnglesWrap(float angle, float wrapped) => Assert.Equal(wrapped, MathfExtensions.WrapAngle(angle));

    [Fact]
    public void AChaserMeetsWhoCrossesHisWayButNotWhoOutrunsHim()
    {
        Assert.Equal(new(3, 4), MathfExtensions.GetMovingIntersectionPoint(new(0, 4), new(3, 0), Vector2.Zero, 5, out _,
            out float time));
        Assert.Equal(1, time);
        Assert.True(MathfExtensions.GetMovingIntersectionPoint(new(0, 4), new(0, 6), Vector2.Zero, 5, out _, out _).IsNaN());
    }

    [Fact]
    public void ALineMeetsAnEllipseWhereItsSegmentDoesNot()
    {
        var oval = new Rect(4, -1, -4, 2);
        Assert.Empty(MathfExtensions.FindEllipseSegmentIntersections(oval, new(1, 0), new(3, 0), segment_only: true));
        Assert.Equal([new(4, 0), new(0, 0)],
            MathfExtensions.FindEllipseSegmentIntersections(oval, new(1, 0), new(3, 0), segment_only: false));
    }

    [Fact]
    public void ActionsFromAnotherThreadRunInTheNextFrameInOrderPastOneThatFails()
    {
        World.Current.Strict = false;
        Frames();
        List<int> ran = [];
        var worker = new Thread(() =>
        {
            ThreadSafeInvoker.SafeInvoke(() => ran.Add(1));
            ThreadSafeInvoker.SafeInvoke(() => throw new InvalidOperationException("broken"));
            ThreadSafeInvoker.SafeInvoke(() => ran.Add(2));
        });
        worker.Start();
        worker.Join();
        Assert.Empty(ran);
        Frames();
        Assert.Equal([1, 2], ran);
        Assert.Contains(Logged, line =>
            line.Text.StartsWith("Tried to invoke an action, but it resulted in an exception: broken"));
    }

    [Theory]
    [InlineData(ExpansionFileHelper.AccessState.PermittedFound, false),
        InlineData(ExpansionFileHelper.AccessState.NotPermitted, true)]
    public void TheMessageAboutMissingContentWaitsForTheAnswer(ExpansionFileHelper.AccessState answer, bool shown)
    {
        var screen = World.Find<ExpansionFileStartupChecker>()!.MenuCanvas;
        var system = World.Shared<Nimbar.Native.Helpers.ExpansionFileHelper>();
        system.Poll = () => (int)ExpansionFileHelper.AccessState.PermissionRequesting;
        Seconds(2);
        Assert.False(screen.ActiveSelf);
        system.Poll = () => (int)answer;
        Seconds(1);
        Assert.Equal(shown, screen.ActiveSelf);
    }
}
