using System.Diagnostics;

namespace Blueline.Pictures;

/// <summary>Rolls the list through all its cards, and prints how fast that is drawn. It fails if that allocates.</summary>
sealed class TimedVisit(Studio studio, Gallery gallery) : GalleryVisit(studio, gallery, "speed")
{
    const int Frames = 400, WarmingFrames = 90;

    public override void Play()
    {
        Gallery.Spotlight.SetActive(false);
        Input.Feed.MousePosition = Gallery.List.Viewport.ScreenCenter;
        for (int frame = 0; frame < WarmingFrames; frame++) Roll(notches: frame < WarmingFrames / 2 ? -1 : 1);

        var milliseconds = new double[Frames];
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < Frames; frame++) milliseconds[frame] = Roll(notches: -1);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;

        Array.Sort(milliseconds);
        Console.WriteLine($"500 cards, mean: {1000 / milliseconds.Average():0.#} frames a second");
        Console.WriteLine($"500 cards, slowest tenth: {1000 / milliseconds[Frames * 9 / 10]:0.#} frames a second");
        Console.WriteLine($"500 cards, allocated: {allocated} bytes in {Frames} frames");
        Check(Gallery.List.NormalizedPosition.Y < 0.01f, "the list has rolled to its end");
        Check(allocated == 0, "scrolling allocates nothing");
    }

    /// <summary>One frame with a turn of the wheel, and its milliseconds.</summary>
    double Roll(int notches)
    {
        long start = Stopwatch.GetTimestamp();
        Input.Feed.TurnWheel(new(0, notches));
        Studio.Window.Frame(hurried: true);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
