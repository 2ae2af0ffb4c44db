namespace Blueline.Tests;

public class FramePacerTests
{
    const double Work = 0.004;

    [Theory]
    [InlineData(60, 60, 1, 60)]
    [InlineData(60, 59, 1, 60)]
    [InlineData(60, 50, 1, 50)]
    [InlineData(60, 75, 1, 75)]
    [InlineData(60, 90, 1, 90)]
    [InlineData(60, 100, 2, 50)]
    [InlineData(60, 120, 2, 60)]
    [InlineData(60, 144, 2, 72)]
    [InlineData(60, 165, 3, 55)]
    [InlineData(60, 240, 4, 60)]
    [InlineData(30, 60, 2, 30)]
    [InlineData(30, 144, 5, 28.8)]
    [InlineData(60, 0, 0, 60)]
    public void A_picture_stays_for_a_whole_number_of_refreshes(int target, int refreshRate, int refreshes, double framesASecond)
    {
        var pacer = new FramePacer();
        pacer.Aim(target, refreshRate);
        Assert.Equal(refreshes, pacer.Refreshes);
        Assert.Equal(framesASecond, 1 / pacer.Interval, 0.001);
    }

    /// <summary>The screen's true rate is a little off what it reports, and a driver takes two pictures in advance.</summary>
    [Theory]
    [InlineData(60, 59.94)]
    [InlineData(59, 59.94)]
    [InlineData(75, 74.97)]
    [InlineData(144, 143.9)]
    [InlineData(165, 165.1)]
    [InlineData(240, 240.1)]
    public void Frames_follow_a_screen_that_pictures_wait_for(int reported, double actual)
    {
        var pacer = new FramePacer();
        pacer.Aim(60, reported);
        double now = 1, interval = pacer.Refreshes / actual, shown = now;
        for (int frame = 0; frame < 3000; frame++)
        {
            float seconds = pacer.Begin(now);
            if (frame > 10) Assert.Equal(pacer.Interval, seconds, 0.0001);

            // A long frame, such as a load, doesn't end the trust in the screen.
            now += frame == 5 ? 0.5 : Work;
            shown = Math.Max(shown + interval, now);
            now = Math.Max(now, shown - 2 * interval);
            Assert.Equal(now, pacer.End(now));
        }
    }

    /// <summary>Vertical sync may be off in the driver's settings, or hold a picture for one refresh only.</summary>
    [Theory]
    [InlineData(60, 0)]
    [InlineData(144, 0)]
    [InlineData(144, 144)]
    public void The_clock_paces_where_the_screen_does_not(int reported, double actual)
    {
        var pacer = new FramePacer();
        pacer.Aim(60, reported);
        double now = 1, counted = 0;
        for (int frame = 0; frame < 620; frame++)
        {
            if (frame == 20) counted = now;
            pacer.Begin(now);
            now += Work;
            if (actual > 0) now = Math.Ceiling(now * actual) / actual;
            now = Math.Max(now, pacer.End(now));
        }
        Assert.Equal(600 * pacer.Interval, now - counted, 0.02);
    }

    [Fact]
    public void ALateFrameIsMadeUpForAndALongWaitIsNot()
    {
        var pacer = new FramePacer();
        double now = 1;
        double Next(double work)
        {
            double begun = now;
            pacer.Begin(now);
            now = Math.Max(now + work, pacer.End(now + work));
            return (now - begun) * 60;
        }
        for (int frame = 0; frame < 3; frame++) Next(Work);
        var shares = new[] { 1.2 / 60, Work, Work, 1, Work, Work }.Select(Next);
        Assert.Equal([1.2, 0.8, 1, 60, 0.5, 1], shares, (a, b) => Math.Abs(a - b) < 0.01);
    }

    /// <summary>Such as while the window is in the background.</summary>
    [Fact]
    public void ASlowerRateHoldsUpNothingAfterIt()
    {
        var pacer = new FramePacer();
        pacer.Aim(10, 0);
        double due = 0;
        for (int frame = 0; frame < 5; frame++)
        {
            pacer.Begin(due);
            due = pacer.End(due + Work);
        }
        pacer.Aim(60, 0);
        double back = due - 0.09;
        pacer.Begin(back);
        Assert.True(pacer.End(back + Work) <= back + 1 / 60.0);
    }
}
