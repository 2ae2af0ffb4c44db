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

/// <summary>A tween that is written step by step: <c>box.Scales(0).To(1, 0.3f, Ease.Overshoot).Hold(2).To(0, 0.2f)</c>.</summary>
public sealed class Tween<T> : Tween
{
    readonly Func<T, Vector4> toNumbers;

    internal Tween(Channel channel, T from, Func<T, Vector4> toNumbers) : base(channel, toNumbers(from)) =>
        this.toNumbers = toNumbers;

    /// <summary>Goes on to a value; in no time, it jumps there.</summary>
    public Tween<T> To(T value, float seconds = 0, Ease ease = Ease.Smooth)
    {
        Append(toNumbers(value), seconds, ease);
        return this;
    }

    public Tween<T> Hold(float seconds)
    {
        Append(LastValue, seconds, Ease.Linear);
        return this;
    }
}

/// <summary>How a value goes on its way: gently at both ends, evenly, gathering speed, losing it, or a little too far.</summary>
public enum Ease { Smooth, Linear, In, Out, Overshoot }

/// <summary>One property that clips may change, as up to four numbers. Target and name tell it from all others.</summary>
sealed record Channel(object Target, string Name, Func<Vector4> Read, Action<Vector4> Write);
