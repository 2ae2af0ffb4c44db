using FontStashSharp.Interfaces;

namespace Blueline.Engine;

/// <summary>
/// The letters of a font as distances to their borders, so that one picture serves every size and every outline.
/// A value of one half lies on the border. It grows by a page whenever one is full.
/// </summary>
public sealed class GlyphAtlas
{
    public const int Side = 1024;

    /// <summary>The text sizes that the values from 0 to 1 span.</summary>
    internal const float Range = 2f * Margin / DrawnSize;

    // Letters are drawn at twice the size at which they are kept.
    const int DrawnSize = 160, Margin = 20, LargestCell = 320;

    readonly IFontSource source;
    readonly Dictionary<int, Cell> cells = new(256);
    readonly byte[] coverage = new byte[LargestCell * LargestCell];
    readonly float[] toInk = new float[LargestCell * LargestCell], toPaper = new float[LargestCell * LargestCell];
    readonly List<Texture> pages = [];
    int shelfX, shelfY, shelfHeight;

    /// <summary>Where a letter lies from its pen, in text sizes, and where on which page. A space has no page.</summary>
    internal readonly record struct Cell(Rect Place, Rect Uv, Texture? Page);

    internal GlyphAtlas(IFontSource source) => this.source = source;

    /// <summary>The distances are in their red.</summary>
    public IReadOnlyList<Texture> Pages => pages;

    internal Cell this[int glyph]
    {
        get
        {
            if (cells.TryGetValue(glyph, out var cell)) return cell;
            cells[glyph] = Draw(glyph);
            return cells[glyph];
        }
    }

    Cell Draw(int glyph)
    {
        source.GetGlyphMetrics(glyph, DrawnSize, out _, out int left, out int top, out int right, out int bottom);
        int width = (right - left + 2 * Margin + 1) & ~1, height = (bottom - top + 2 * Margin + 1) & ~1;
        if (right <= left || width > LargestCell || height > LargestCell) return default;

        var page = FindRoom(width / 2, height / 2);
        Array.Clear(coverage);
        source.RasterizeGlyphBitmap(glyph, DrawnSize, coverage, Margin * width + Margin, right - left, bottom - top, width);
        MeasureDistances(width, height);
        for (int y = 0; y < height; y += 2)
            for (int x = 0; x < width; x += 2)
            {
                int i = y * width + x;
                float depth = (Depth(i) + Depth(i + 1) + Depth(i + width) + Depth(i + width + 1)) / 4;
                page.Pixels[((shelfY + y / 2) * Side + shelfX + x / 2) * 4] =
                    (byte)(255 * Maths.Clamp01(0.5f + depth / (2 * Margin)) + 0.5f);
            }
        page.Changed();

        var cell = new Cell(Shrunk(left - Margin, Margin - top - height, width, height, DrawnSize),
            Shrunk(shelfX, shelfY, width / 2, height / 2, Side), page);
        shelfX += width / 2;
        return cell;

        static Rect Shrunk(int x, int y, int width, int height, float by) => new(x / by, y / by, width / by, height / by);
    }

    /// <summary>Moves on to the next shelf or page if need be, and returns the page.</summary>
    Texture FindRoom(int width, int height)
    {
        if (shelfX + width > Side) BeginShelf(shelfY + shelfHeight);
        if (pages.Count == 0 || shelfY + height > Side)
        {
            pages.Add(new("Letters", Side, Side) { Mipmaps = false });
            BeginShelf(0);
        }
        shelfHeight = Math.Max(shelfHeight, height);
        return pages[^1];
    }

    void BeginShelf(int y)
    {
        shelfX = 0;
        shelfY = y;
        shelfHeight = 0;
    }

    float Depth(int i) => MathF.Sqrt(toPaper[i]) - MathF.Sqrt(toInk[i]);

    // A partly covered pixel tells how far the border is from its middle.
    void MeasureDistances(int width, int height)
    {
        const float Far = Margin * Margin * 4;
        for (int i = 0; i < width * height; i++)
        {
            float depth = coverage[i] / 255f - 0.5f;
            toInk[i] = coverage[i] == 0 ? Far : depth < 0 ? depth * depth : 0;
            toPaper[i] = coverage[i] == 255 ? Far : depth > 0 ? depth * depth : 0;
        }
        foreach (var field in (ReadOnlySpan<float[]>)[toInk, toPaper])
        {
            for (int x = 0; x < width; x++) Spread(field.AsSpan(x), width, height);
            for (int y = 0; y < height; y++) Spread(field.AsSpan(y * width), 1, width);
        }
    }

    /// <summary>Squared distances along one line: each becomes the least that a neighbour within the margin offers.</summary>
    static void Spread(Span<float> line, int stride, int count)
    {
        Span<float> before = stackalloc float[count];
        for (int i = 0; i < count; i++) before[i] = line[i * stride];
        for (int i = 0; i < count; i++)
        {
            float least = before[i];
            for (int step = 1; step <= Margin && step * step < least; step++)
            {
                float nearer = float.MinNative(before[Math.Max(i - step, 0)], before[Math.Min(i + step, count - 1)]);
                least = float.MinNative(least, nearer + step * step);
            }
            line[i * stride] = least;
        }
    }
}
