using System.Diagnostics;
using Blueline.Desktop;

namespace Blueline.Bench;

/// <summary>How fast the game starts and draws in the low class. It has to be the first thing that the process does.</summary>
static class WindowSpeed
{
    const int SettlingFrames = 60, MeasuredFrames = 900;

    public static void Print()
    {
        try
        {
            using var window = new Window(DrawingClass.Low);
            var match = Start(window);
            Measure(window, match);
        }
        catch (PlatformNotSupportedException fault)
        {
            Console.Error.WriteLine($"The window's figures are left out (xvfb-run gives a screen): {fault.Message}");
        }
    }

    static double SinceStart => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    static Match Start(Window window)
    {
        var world = new World(2) { Strict = true };
        window.Introduce();
        Catalog.Register();
        world.Scenes.Load(Launch.StartScene);
        window.Frame();
        Figure.Print("start to first picture", SinceStart, "s");
        while (World.Find<Menu>() is null) window.Frame();
        Figure.Print("start to menu", SinceStart, "s");

        long start = Stopwatch.GetTimestamp();
        var loader = World.Find<TestLoader>()!;
        var generator = loader.Generator;
        loader.Play(HeadlessMatch.Even);
        while (generator.GeneratedMatch is null) window.Frame();
        window.Frame();
        Figure.Print("menu to the match's first picture", Stopwatch.GetElapsedTime(start).TotalSeconds, "s");
        return generator.GeneratedMatch;
    }

    // Only running play counts; intro and stoppages pass undrawn. Where the screen paces the window, its rate is the ceiling.
    static void Measure(Window window, Match match)
    {
        var seconds = new List<double>(MeasuredFrames);
        long bytes = 0, allocatingFrames = 0;
        for (int inPlay = 0; seconds.Count < MeasuredFrames && match.Exists();)
        {
            inPlay = match.StateManager.timeKeeping.inPlay ? inPlay + 1 : 0;
            var (start, before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            window.Frame(draw: inPlay > 0);
            if (inPlay <= SettlingFrames || !match.StateManager.timeKeeping.inPlay) continue;
            long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            (bytes, allocatingFrames) = (bytes + allocated, allocatingFrames + Math.Sign(allocated));
            seconds.Add(Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        seconds.Sort();
        Figure.Print("low class, mean", 1 / seconds.Average(), "frames a second");
        Figure.Print("low class, slowest tenth", 1 / seconds[seconds.Count * 9 / 10], "frames a second");
        Figure.Print("allocated in drawn play", (double)bytes / seconds.Count, "bytes a frame");
        Figure.Print("drawn frames that allocate", 100.0 * allocatingFrames / seconds.Count, "%");
    }
}
