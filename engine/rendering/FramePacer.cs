namespace Blueline.Engine;

/// <summary>
/// Says when a window's frames begin and how long they count. Motion is even only if every picture stays for the same number of
/// the screen's refreshes, so where pictures wait for the screen, that number is chosen, and no clock is in the way.
/// </summary>
public sealed class FramePacer
{
    /// <summary>A frame whose length is off by no more than this share of an interval counts as on time.</summary>
    const double Jitter = 0.1;

    /// <summary>A driver takes a few pictures in advance. One that takes more doesn't wait for the screen.</summary>
    const int MostInAdvance = 4;

    double last, due;
    int targetRate, refreshRate;
    bool screenWaits;

    /// <summary>Seconds from one picture to the next.</summary>
    public double Interval { get; private set; }

    /// <summary>For how many refreshes the screen is to show a picture; 0 if the clock alone paces.</summary>
    public int Refreshes { get; private set; }

    public FramePacer() => Aim(60, 0);

    /// <param name="refreshRate">Of the screen that pictures wait for; 0 if they don't.</param>
    public void Aim(int targetRate, int refreshRate)
    {
        if (targetRate == this.targetRate && refreshRate == this.refreshRate) return;
        this.targetRate = targetRate;
        this.refreshRate = refreshRate;
        due = 0;
        Refreshes = refreshRate > 0 ? Math.Max(1, (int)Math.Ceiling((double)refreshRate / targetRate - 0.5)) : 0;
        Interval = 1.0 / targetRate;
        screenWaits = Refreshes > 0;

        // Screens of 59 or 61 refreshes count as 60: then each frame has exactly one physics step.
        double shown = screenWaits ? (double)Refreshes / refreshRate : Interval;
        if (Math.Abs(shown / Interval - 1) > 0.03) Interval = shown;
    }

    /// <summary>A frame begins: the seconds that it counts for.</summary>
    public float Begin(double now)
    {
        double passed = now - last, even = Math.Max(1, Math.Round(passed / Interval)) * Interval;
        last = now;
        return (float)(Math.Abs(passed - even) <= Interval * Jitter ? even : passed);
    }

    /// <summary>A frame is over: the time at which the next may begin.</summary>
    public double End(double now)
    {
        // A frame that was a little late is made up for; a long wait is not.
        due = Math.Max(due + Interval * (screenWaits ? 1 - Jitter : 1), now - Interval / 2);
        if (!screenWaits) return due;
        if (due - now < MostInAdvance * Interval) return now;
        screenWaits = false;
        due = now + Interval;
        return due;
    }
}
