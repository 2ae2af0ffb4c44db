namespace Blueline.Engine;

/// <summary>A colour over time, in straight lines between its keys. Colour and alpha each have keys of their own.</summary>
public sealed class Gradient((float Time, Color Color)[] colorKeys, (float Time, float Alpha)[] alphaKeys)
{
    public static readonly Gradient White = new((0, Color.White));
    public static readonly Gradient FadeOut = new((0, Color.White), (1, Color.White with { A = 0 }));

    /// <summary>The alpha of each colour is a key too.</summary>
    public Gradient(params (float Time, Color Color)[] keys) : this(keys, [.. keys.Select(key => (key.Time, key.Color.A))]) { }

    public ReadOnlySpan<(float Time, Color Color)> ColorKeys => colorKeys;
    public ReadOnlySpan<(float Time, float Alpha)> AlphaKeys => alphaKeys;

    public Color Evaluate(float time)
    {
        var (from, to, share) = Around(ColorKeys, time);
        var (fromAlpha, toAlpha, alphaShare) = Around(AlphaKeys, time);
        return Color.Lerp(from, to, share) with { A = Maths.Lerp(fromAlpha, toAlpha, alphaShare) };
    }

    /// <summary>A copy in which one colour key has another colour.</summary>
    public Gradient WithKeyColor(int index, Color color)
    {
        (float Time, Color Color)[] keys = [.. colorKeys];
        keys[index].Color = color;
        return new(keys, alphaKeys);
    }

    static (T From, T To, float Share) Around<T>(ReadOnlySpan<(float Time, T Value)> keys, float time)
    {
        for (int next = 1; next < keys.Length; next++)
            if (time < keys[next].Time)
                return (keys[next - 1].Value, keys[next].Value, Maths.InverseLerp(keys[next - 1].Time, keys[next].Time, time));
        return (keys[^1].Value, keys[^1].Value, 0);
    }
}
