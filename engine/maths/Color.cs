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

    /// <summary>What a body of this temperature glows like: orange at 2,000 kelvin, white at 6,500, bluish beyond.</summary>
    public static Color FromTemperature(float kelvin)
    {
        const float WhiteKelvin = 6500, Gamma = 2.2f;
        var light = Radiance(Maths.Clamp(kelvin, 1000, 40000)) / Radiance(WhiteKelvin);
        light /= MathF.Max(light.X, MathF.Max(light.Y, light.Z));
        return new(MathF.Pow(light.X, 1 / Gamma), MathF.Pow(light.Y, 1 / Gamma), MathF.Pow(light.Z, 1 / Gamma));

        // Planck's law at the wavelengths of red, green and blue, in micrometres, without what cancels out.
        static Vector3 Radiance(float kelvin) =>
            Vector3.One / (Vector3.Exp(new Vector3(14388) / (new Vector3(0.61f, 0.55f, 0.465f) * kelvin)) - Vector3.One);
    }

    public static Color From(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
    public static Color Lerp(Color from, Color to, float t) =>
        From(Vector4.Lerp(from.ToVector(), to.ToVector(), Maths.Clamp01(t)));
    public static Color operator *(Color a, Color b) => From(a.ToVector() * b.ToVector());
    public readonly Vector4 ToVector() => new(R, G, B, A);

    /// <summary>As RRGGBB, without the alpha.</summary>
    public readonly string ToHex() => $"{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}";

    static int Byte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
