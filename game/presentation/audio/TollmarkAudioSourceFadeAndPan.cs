namespace ZazovaZido;

/// <summary>A sound of the scenery that passes by: its volume and its side follow curves over a fixed time.</summary>
public sealed class TollmarkAudioSourceFadeAndPan : TollmarkAudioSource
{
    public required Curve FadeShape, PanShape;
    public float Duration = 1;

    public float PlayDurationNormalised => SecondsSincePlay / Duration;

    protected override void Step()
    {
        base.Step();
        if (Source is not { IsPlaying: true }) return;
        if (SecondsSincePlay >= Duration)
        {
            Stop();
            return;
        }
        Source.Volume = FadeShape.Evaluate(PlayDurationNormalised);
        Source.Pan = PanShape.Evaluate(PlayDurationNormalised);
    }
}
