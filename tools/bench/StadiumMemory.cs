using System.Diagnostics;
using Blueline.Desktop;

namespace Blueline.Bench;

/// <summary>
/// Forty matches in a row in a window, through all stadiums in turn: how long each takes to load,
/// and whether what it loaded is given back. It fails when memory grows, or when there is too much of it.
/// </summary>
sealed class StadiumMemory(Window window)
{
    const int Matches = 40, SettlingMatches = 10, PlayedFrames = 7200, DrawnEvery = 120;
    const double MostGrowthPercent = 5, MostMegabytes = 900, Megabyte = 1 << 20;

    public static void Print()
    {
        try
        {
            using var window = new Window(DrawingClass.Low);
            new StadiumMemory(window).Run();
        }
        catch (PlatformNotSupportedException fault)
        {
            Console.Error.WriteLine($"The memory's figures are left out (xvfb-run gives a screen): {fault.Message}");
        }
    }

    void Run()
    {
        var world = new World(2) { Strict = true };
        window.Introduce();
        Catalog.Register();
        world.Scenes.Load(MatchContent.BareLoaderScene);
        int stadiums = Stadiums.Names.Length;
        var loadSeconds = new double[Matches];
        (double Managed, double Process) settled = default;
        for (int match = 0; match < Matches; match++)
        {
            loadSeconds[match] = PlayIn(match % stadiums);
            if (match == SettlingMatches - 1) settled = Memory();
        }
        var (managed, process) = Memory();
        Figure.Print("loading a match, the first", loadSeconds[0], "s");
        Figure.Print("loading a match, the longest of the others", loadSeconds.Skip(1).Max(), "s");
        Compare("managed memory", settled.Managed, managed);
        Compare("memory of the process", settled.Process, process);
        if (process > MostMegabytes) throw new InvalidOperationException($"The game takes more than {MostMegabytes} MB.");
    }

    static void Compare(string name, double settled, double last)
    {
        double growth = 100 * (last / settled - 1);
        Figure.Print($"{name} after {SettlingMatches} matches", settled, "MB");
        Figure.Print($"{name} after {Matches} matches, more by", growth, "%");
        if (growth > MostGrowthPercent) throw new InvalidOperationException($"The {name} grows from match to match.");
    }

    /// <summary>Gives the seconds from the order to the match's first picture.</summary>
    double PlayIn(int stadium)
    {
        var loader = AwaitLoader();
        var generator = loader.Generator;
        long start = Stopwatch.GetTimestamp();
        loader.Play(new() { AwayTeam = 1, StadiumScene = stadium });
        while (generator.GeneratedMatch is null) window.Frame(hurried: true);
        window.Frame(hurried: true);
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;

        for (int frame = 0; frame < PlayedFrames; frame++) window.Frame(draw: frame % DrawnEvery == 0, hurried: true);
        generator.EndMatch(Match.MatchEndReason.Quit, unloadScene: false);
        AwaitLoader();
        return seconds;
    }

    TestLoader AwaitLoader()
    {
        while (World.Find<TestLoader>() is null) window.Frame(hurried: true);
        window.Frame(hurried: true);
        return World.Find<TestLoader>()!;
    }

    // What the graphics driver holds goes a frame after the finalisers have run.
    (double Managed, double Process) Memory()
    {
        for (int round = 0; round < 3; round++)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            GC.WaitForPendingFinalizers();
            window.Frame(hurried: true);
        }
        return (GC.GetTotalMemory(true) / Megabyte, Environment.WorkingSet / Megabyte);
    }
}
