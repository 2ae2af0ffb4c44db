using System.Diagnostics;

namespace Blueline.Bench;

/// <summary>How fast a match loads and runs without a window, and what it allocates.</summary>
static class MatchSpeed
{
    const int FramesASecond = 60, SettlingFrames = FramesASecond;

    public static void Print()
    {
        long start = Stopwatch.GetTimestamp();
        var warmUp = new HeadlessMatch(1, HeadlessMatch.Even);
        Figure.Print("match load", Stopwatch.GetElapsedTime(start).TotalSeconds, "s");

        // The first match is the compiler's: it is still optimising the code.
        while (!warmUp.IsOver) warmUp.Step();
        Measure(new HeadlessMatch(2, HeadlessMatch.Even));
    }

    static void Measure(HeadlessMatch match)
    {
        var speeds = new List<double>(capacity: 2000);
        long steadyBytes = 0, steadyFrames = 0, allocatingFrames = 0, framesInPlay = 0;
        while (!match.IsOver)
        {
            long start = Stopwatch.GetTimestamp();
            int frames = 0;
            for (; frames < FramesASecond && !match.IsOver; frames++)
            {
                long before = GC.GetAllocatedBytesForCurrentThread();
                match.Step();
                long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
                framesInPlay = !match.IsOver && match.InPlay ? framesInPlay + 1 : 0;
                if (framesInPlay <= SettlingFrames) continue;
                steadyBytes += bytes;
                steadyFrames++;
                if (bytes > 0) allocatingFrames++;
            }
            speeds.Add((double)frames / FramesASecond / Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        speeds.Sort();
        Figure.Print("match speed, median second", speeds[speeds.Count / 2], "x real time");
        Figure.Print("match speed, slowest tenth", speeds[speeds.Count / 10], "x real time");
        Figure.Print("allocated in play", (double)steadyBytes / steadyFrames, "bytes a frame");
        Figure.Print("frames in play that allocate", 100.0 * allocatingFrames / steadyFrames, "%");
    }
}
