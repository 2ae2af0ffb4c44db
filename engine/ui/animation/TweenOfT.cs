namespace Blueline.Engine;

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
