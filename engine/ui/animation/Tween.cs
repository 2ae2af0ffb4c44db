namespace Blueline.Engine;

/// <summary>One line of an interface clip: how one property changes over time. <see cref="Tweens"/> begins them.</summary>
public abstract class Tween
{
    /// <summary>The pull that takes an overshooting value about 7% past its goal.</summary>
    const float Pull = 1.4f;

    readonly List<(float Time, Vector4 Value, Ease Ease)> keys;

    private protected Tween(Channel channel, Vector4 start)
    {
        Channel = channel;
        keys = [(0, start, Ease.Linear)];
    }

    public float Seconds => keys[^1].Time;

    internal Channel Channel { get; }

    private protected Vector4 LastValue => keys[^1].Value;

    internal Vector4 ValueAt(float time)
    {
        for (int next = 1; next < keys.Count; next++)
        {
            if (time >= keys[next].Time) continue;
            var (from, to) = (keys[next - 1], keys[next]);
            return Vector4.Lerp(from.Value, to.Value, Eased(Maths.InverseLerp(from.Time, to.Time, time), to.Ease));
        }
        return LastValue;
    }

    private protected void Append(Vector4 value, float seconds, Ease ease) => keys.Add((Seconds + seconds, value, ease));

    static float Eased(float share, Ease ease)
    {
        float rest = 1 - share;
        return ease switch
        {
            Ease.Smooth => Maths.SmoothStep(0, 1, share),
            Ease.In => share * share,
            Ease.Out => 1 - rest * rest,
            Ease.Overshoot => 1 - rest * rest * ((1 + Pull) * rest - Pull),
            _ => share,
        };
    }
}
