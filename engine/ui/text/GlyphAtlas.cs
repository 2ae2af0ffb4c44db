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
    internal const float Range = 2f * GlyphShape.Margin / GlyphShape.Size;

    readonly Dictionary<int, Cell> cells = new(256);
    readonly GlyphShape shape;
    readonly List<Texture> pages = [];
    int shelfX, shelfY, shelfHeight;

    /// <summary>Where a letter lies from its pen, in text sizes, and where on which page. A space has no page.</summary>
    internal readonly record struct Cell(Rect Place, Rect Uv, Texture? Page);

    internal GlyphAtlas(IFontSource source) => shape = new(source);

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
        if (!shape.Measure(glyph)) return default;
        int width = shape.Width / 2, height = shape.Height / 2;
        var page = FindRoom(width, height);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                page.Pixels[((shelfY + y) * Side + shelfX + x) * 4] =
                    (byte)(255 * Maths.Clamp01(0.5f + shape.Depth(x, y) / (2 * GlyphShape.Margin)) + 0.5f);
        page.Changed();

        var cell = new Cell(Shrunk(shape.Left, -shape.Top - shape.Height, shape.Width, shape.Height, GlyphShape.Size),
            Shrunk(shelfX, shelfY, width, height, Side), page);
        shelfX += width;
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
}
