using System.Runtime.CompilerServices;

namespace Blueline.Engine;

/// <summary>
/// One line of text as a shape, for painting into a picture. Its capitals are 1 high and stand on y = 0, from x = 0.
/// </summary>
public sealed class Lettering
{
    readonly Font font;
    readonly List<GlyphAtlas.Cell> letters = [];

    /// <summary>Letters stand <paramref name="spacing"/> further apart than the font sets them.</summary>
    public Lettering(Font font, string text, float spacing = 0)
    {
        this.font = font;
        foreach (var letter in text.EnumerateRunes())
        {
            var glyph = font.GlyphOf(letter.Value);
            var cell = glyph.Cell;
            if (letters.Count > 0) Width += spacing;
            letters.Add(cell with { Place = cell.Place with { X = cell.Place.X + Width * font.CapitalHeight } });
            Width += glyph.Advance / font.CapitalHeight;
        }
    }

    public float Width { get; }

    /// <summary>How far a point lies inside the ink; negative outside, where it is exact only near a letter.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float Depth(Vector2 point)
    {
        point *= font.CapitalHeight;
        float deepest = 0;
        foreach (var (place, uv, page) in letters)
        {
            float across = (point.X - place.X) / place.Width, down = 1 - (point.Y - place.Y) / place.Height;
            if (across is > 0 and < 1 && down is > 0 and < 1)
                deepest = MathF.Max(deepest, Sample(page!, uv.X + across * uv.Width, uv.Y + down * uv.Height));
        }
        return (deepest - 0.5f) * GlyphAtlas.Range / font.CapitalHeight;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static float Sample(Texture page, float u, float v)
    {
        const int Side = GlyphAtlas.Side, Pixel = 4, Row = Side * Pixel;
        float x = Math.Clamp(u * Side - 0.5f, 0, Side - 2), y = Math.Clamp(v * Side - 0.5f, 0, Side - 2);
        var around = page.Pixels.AsSpan((int)y * Row + (int)x * Pixel);
        float upper = float.Lerp(around[0], around[Pixel], x % 1);
        float lower = float.Lerp(around[Row], around[Row + Pixel], x % 1);
        return float.Lerp(upper, lower, y % 1) / 255;
    }
}
