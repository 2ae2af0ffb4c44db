using System.Globalization;

namespace Blueline.Content;

/// <summary>The picture of name and number that the kit shader lays over a shirt's back and sleeves.</summary>
public static class ShirtPrint
{
    /// <summary>A line's middle, baseline, capital height, greatest width and outline, in pixels of the print.</summary>
    readonly record struct Line(float Middle, float Baseline, float Height, float Widest, float Outline);

    // The print covers the kit picture pixel for pixel from its top right corner; art/figures/layout.py says what lies there.
    const int KitSize = 1024, Width = 512, Height = 768;

    static readonly Line Name = new(256, 166, 38, 290, 2.5f);
    static readonly Line BackNumber = new(256, 346, 158, 270, 8);
    static readonly Line SleeveNumber = new(320, 722, 46, 90, 3);

    /// <summary>Where the print lies on the kit picture: u and v of its corner, its width and height.</summary>
    public static Vector4 Place => new Vector4(KitSize - Width, 0, Width, Height) / KitSize;

    public static Texture For(FigureDress dress) => new($"Shirt {dress.Number}", Width, Height, pixels => Paint(pixels, dress));

    static void Paint(byte[] pixels, FigureDress dress)
    {
        var (ink, edge) = Colours(dress);
        // Clear pixels have the edge's colour too, or smaller copies of the picture would get a black fringe.
        for (int i = 0; i < Width * Height; i++) Put(pixels, i, edge with { A = 0 });
        string number = dress.Number.ToString(CultureInfo.InvariantCulture);
        Write(pixels, dress.Name.ToUpperInvariant(), Name, ink, edge);
        Write(pixels, number, BackNumber, ink, edge);
        Write(pixels, number, SleeveNumber, ink, edge);
    }

    /// <summary>White on a dark shirt; on a light one the second colour, if that is dark enough to be read.</summary>
    static (Color Ink, Color Edge) Colours(FigureDress dress)
    {
        if (Brightness(dress.Base) < 0.62f) return (Color.White, Color.Lerp(dress.Base, Palette.Night, 0.8f));
        return (Brightness(dress.Second) < 0.45f ? dress.Second : Palette.Night, Color.White);
    }

    static float Brightness(Color colour) => 0.3f * colour.R + 0.59f * colour.G + 0.11f * colour.B;

    static void Write(byte[] pixels, string text, Line line, Color ink, Color edge)
    {
        var lettering = new Lettering(Style.Typeface, text, spacing: 0.06f);
        float across = MathF.Min(line.Height, line.Widest / lettering.Width);
        float half = lettering.Width * across / 2;
        for (int y = (int)(line.Baseline - line.Height * 1.4f); y < line.Baseline + line.Height * 0.3f; y++)
            for (int x = (int)(line.Middle - half - line.Outline) - 1; x <= line.Middle + half + line.Outline; x++)
            {
                var point = new Vector2((x + 0.5f - line.Middle + half) / across, (line.Baseline - y - 0.5f) / line.Height);
                float depth = lettering.Depth(point) * line.Height + 0.5f;
                if (depth + line.Outline > 0)
                    Put(pixels, y * Width + x, Color.Lerp(edge, ink, depth) with { A = Maths.Clamp01(depth + line.Outline) });
            }
    }

    static void Put(byte[] pixels, int index, Color colour)
    {
        var levels = colour.ToVector() * 255;
        for (int channel = 0; channel < 4; channel++) pixels[index * 4 + channel] = (byte)levels[channel];
    }
}
