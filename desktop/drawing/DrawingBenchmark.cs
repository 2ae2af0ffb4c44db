using System.Diagnostics;

namespace Blueline.Desktop;

/// <summary>
/// Measures how fast this computer filters pictures, which is where a card and a software renderer differ most.
/// </summary>
static unsafe class DrawingBenchmark
{
    const int Side = 512, MostRounds = 256;
    const double EnoughSeconds = 0.01;

    /// <summary>An idle card runs at a fraction of its clock, and takes about so long to wake.</summary>
    const double WakingSeconds = 0.25;

    /// <summary>A software renderer on eight cores gets about 5,000 points; the high class asks for six times that.</summary>
    const double PointsPerMegapixel = 25;

    /// <summary>The pixels of a usual screen. One that has more takes longer to fill, and the same speed earns fewer points.</summary>
    const double UsualPixels = 1920 * 1080;

    /// <summary>Gives the best of several tries, and stops trying when it has reached <paramref name="enough"/>.</summary>
    /// <param name="screenPixels">The most that a picture may have to fill.</param>
    public static int Measure(Painter painter, double screenPixels, int enough)
    {
        double points = PointsPerMegapixel * Math.Min(1, UsualPixels / screenPixels);
        using RenderTarget source = new(Side, Side, Gl.Rgba8), target = new(Side, Side, Gl.Rgba8);
        var blur = new Material("Blur") { DepthTest = false, Blend = Blend.Additive };

        double SecondsFor(int rounds)
        {
            long start = Stopwatch.GetTimestamp();
            for (int round = 0; round < rounds; round++) painter.Fill(target, blur, source);
            Gl.Finish();
            return Stopwatch.GetElapsedTime(start).TotalSeconds;
        }

        // The first round pays for compiling the shader.
        SecondsFor(1);
        var clock = Stopwatch.StartNew();
        double best = 0;
        for (int rounds = 4; best < enough && clock.Elapsed.TotalSeconds < WakingSeconds;)
        {
            double seconds = SecondsFor(rounds);
            best = Math.Max(best, rounds * Side * Side / 1e6 / seconds * points);
            if (seconds < EnoughSeconds) rounds = Math.Min(rounds * 4, MostRounds);
        }
        return (int)best;
    }
}
