using System.Diagnostics;

namespace Blueline.Desktop;

/// <summary>Measures how fast this computer filters pictures, which is where a card and a processor differ most.</summary>
static unsafe class DrawingBenchmark
{
    const int Side = 512, MostRounds = 256;
    const double EnoughSeconds = 0.01;

    /// <summary>Eight processor cores get about 5,000 points; the high class asks for six times that.</summary>
    const double PointsPerMegapixel = 25;

    public static int Measure(Painter painter)
    {
        RenderTarget source = new(Side, Side, Gl.Rgba8), target = new(Side, Side, Gl.Rgba8);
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
        for (int rounds = 4; ; rounds *= 4)
            if (SecondsFor(rounds) is var seconds && (seconds >= EnoughSeconds || rounds >= MostRounds))
                return (int)(rounds * Side * Side / 1e6 / seconds * PointsPerMegapixel);
    }
}
