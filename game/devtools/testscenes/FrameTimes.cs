/*
 * Feeds each frame's unscaled duration to a graph shared with the view, so slowed or paused game
 * time does not distort it.
 */
namespace ZazovaZido;

/// <summary>Draws how long the last frames took.</summary>
public sealed class FrameTimes : Component
{
    public const string Milliseconds = "Milliseconds";

    public required ValueGraphView View;
    public required Text Latest;

    readonly ValueGraph times = new();

    protected override void Created() => View.Graph = times;

    protected override void Step()
    {
        float milliseconds = Time.UnscaledDelta * 1000;
        // Advances first, so the value lands in this frame's place.
        times.Advance();
        times.SubmitValue(Milliseconds, milliseconds);
        Latest.Value = $"{milliseconds:0} ms";
    }
}
