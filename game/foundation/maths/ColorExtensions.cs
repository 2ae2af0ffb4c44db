namespace ZazovaZido;

/// <summary>Colour arithmetic.</summary>
public static class ColorExtensions
{
    /// <summary>From a hue, a saturation and a value, each from 0 to 1.</summary>
    public static Color FromHsv(float hue, float saturation, float value)
    {
        return new(Channel(5), Channel(3), Channel(1));

        float Channel(int turn)
        {
            float place = (turn + hue * 6) % 6;
            return value * (1 - saturation * Maths.Clamp01(MathF.Min(place, 4 - place)));
        }
    }

    /// <summary>The same hue and value with the saturation multiplied; always opaque.</summary>
    public static Color GetSaturatedColor(this Color color, float saturationMultiply)
    {
        float value = MathF.Max(color.R, MathF.Max(color.G, color.B));
        float spread = value - MathF.Min(color.R, MathF.Min(color.G, color.B));
        if (spread == 0) return color with { A = 1 };

        // At a fixed hue and value, each channel's distance below the value grows in step with the saturation.
        float factor = Maths.Clamp(saturationMultiply, 0, value / spread);
        return new(value - (value - color.R) * factor, value - (value - color.G) * factor, value - (value - color.B) * factor);
    }
}
