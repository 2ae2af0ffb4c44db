namespace Blueline.Engine;

/// <summary>An sRGB colour with straight alpha, each from 0 to 1.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Hex(string code)
    {
        var bytes = Convert.FromHexString(code.AsSpan().TrimStart('#'));
        if (bytes.Length is not (3 or 4)) throw new FormatException($"'{code}' is no colour: write #RRGGBB or #RRGGBBAA.");
        return new(bytes[0] / 255f, bytes[1] / 255f, bytes[2] / 255f, bytes.Length == 4 ? bytes[3] / 255f : 1);
    }

    public static Color From(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
    public static Color Lerp(Color from, Color to, float t) =>
        From(Vector4.Lerp(from.ToVector(), to.ToVector(), Maths.Clamp01(t)));
    public static Color operator *(Color a, Color b) => From(a.ToVector() * b.ToVector());
    public readonly Vector4 ToVector() => new(R, G, B, A);
}
