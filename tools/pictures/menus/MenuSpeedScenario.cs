using System.Diagnostics;

namespace Blueline.Pictures;

/// <summary>How fast each of the <see cref="MenuSamples"/> is drawn once it stands.</summary>
public sealed class MenuSpeedScenario : Scenario
{
    const int WarmingFrames = 20, MeasuredFrames = 80;

    public override string Name => "menu-speed";
    public override string About => "[NAME...]: no pictures, but the frame rate of all menus and popups, or of these";

    public override void Play(Studio studio, string[] arguments)
    {
        foreach (string name in arguments is [] ? ScreenStage.NamesIn(typeof(MenuSamples)) : arguments)
        {
            ScreenStage.Photograph(studio, name);
            studio.Frames(WarmingFrames, draw: true);
            double[] seconds = [.. Enumerable.Range(0, MeasuredFrames).Select(_ => TimeFrame(studio)).Order()];
            Console.WriteLine($"{name}, slowest tenth: {1 / seconds[MeasuredFrames * 9 / 10]:0} frames a second");
        }
    }

    static double TimeFrame(Studio studio)
    {
        long start = Stopwatch.GetTimestamp();
        studio.Window.Frame(hurried: true);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
