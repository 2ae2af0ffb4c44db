namespace Blueline.Engine;

/// <summary>A colour over time, in straight lines between its keys.</summary>
public sealed class Gradient(params (float Time, Color Color)[] keys)
{
    public static readonly Gradient White = new((0, Color.White));
    public static readonly Gradient FadeOut = new((0, Color.White), (1, Color.White with { A = 0 }));

    public Color Evaluate(float time)
    {
        for (int next = 1; next < keys.Length; next++)
            if (time < keys[next].Time)
                return Color.Lerp(keys[next - 1].Color, keys[next].Color,
                    Maths.InverseLerp(keys[next - 1].Time, keys[next].Time, time));
        return keys[^1].Color;
    }
}
