namespace ZazovaZido;

/// <summary>Colour arithmetic for kits and stadiums.</summary>
public static class ColorExtensions
{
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
