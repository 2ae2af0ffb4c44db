/*
 * Lays out a text in lines and paints it as one quad per visible glyph. Set changes the letters
 * and drops the layout; measuring and painting both go through PlaceLetters, which places them
 * anew only when the text, the font, the room, the spacing or the digit setting differs. Positions
 * and widths are fractions of the size, so Paint can shrink the lettering without another layout.
 * Paint has to measure first, because PaintLayer reads the placed letters as they stand.
 */
using System.Runtime.InteropServices;

namespace Blueline.Engine;

/// <summary>Lettering. A line that is too long for its box is broken when it may wrap, and made smaller otherwise.</summary>
public sealed class Text : Graphic, IContent
{
    public required Font Font;
    public float Size = 24;
    public Vector2 Align = Anchor.Center;
    public bool Wrap;

    /// <summary>All digits are equally wide, so that a running clock stands still.</summary>
    public bool EvenDigits;

    /// <summary>
    /// Fractions of the size: extra room after each letter, the outline (up to 0.1), and how far the shadow falls.
    /// </summary>
    public float Spacing, Outline, Shadow;
    public Color OutlineColor = Color.Black;

    readonly List<char> letters = new(16);
    /// <summary>
    /// X counts from the start of the line in fractions of the size, and Line is an index into
    /// lineWidths.
    /// </summary>
    readonly List<(int Glyph, float X, int Line)> placed = new(16);
    readonly List<float> lineWidths = new(2);
    (Font?, float Width, float Spacing, bool EvenDigits) placedFor;
    string? cached = "";

    public string Value
    {
        get => cached ??= new(Letters);
        set
        {
            Set(value);
            // Set drops the cached string when the letters change, so this comes after it. After a
            // null the getter builds an empty string.
            cached = value;
        }
    }

    /// <summary>The width of the longest line.</summary>
    public float PreferredWidth
    {
        get => WidthWithin(float.MaxValue);
    }

    public float PreferredHeight(float width)
    {
        PlaceLetters(width);
        return letters.Count == 0 ? 0 : lineWidths.Count * Size;
    }

    float WidthWithin(float room)
    {
        PlaceLetters(room);
        float widest = 0;
        foreach (float width in lineWidths) widest = MathF.Max(widest, width);
        return widest * Size;
    }

    ReadOnlySpan<char> Letters => CollectionsMarshal.AsSpan(letters);

    /// <summary>Changes the text without allocating.</summary>
    public void Set(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(Letters)) return;
        letters.Clear();
        letters.AddRange(text);
        cached = null;
        placedFor = default;
    }

    public void Set(int number)
    {
        // Eleven places hold the longest int, -2147483648.
        Span<char> digits = stackalloc char[11];
        number.TryFormat(digits, out int length, provider: System.Globalization.CultureInfo.InvariantCulture);
        Set(digits[..length]);
    }

    internal override void Paint(UiDrawList list)
    {
        if (letters.Count == 0) return;
        float needed = WidthWithin(Rect.Bounds.Width), room = Rect.Bounds.Width;
        // A line that needs 120 in a room of 100 takes size 24 down to 20, and all other lines
        // with it.
        float size = room > 0 && needed > room ? Size * room / needed : Size;
        var outline = OutlineColor with { A = OutlineColor.A * Color.A };
        list.Use(new(Font: Font));
        if (Shadow > 0) PaintLayer(list, size, Outline, Shadow, outline);
        if (Outline > 0) PaintLayer(list, size, Outline, 0, outline);
        PaintLayer(list, size, 0, 0, null);
    }

    void PaintLayer(UiDrawList list, float size, float grown, float drop, Color? plain)
    {
        var bounds = Rect.Bounds;
        float pixels = size * MathF.Sqrt(MathF.Abs(Rect.ToScreen.GetDeterminant()));
        var edge = new Vector2(0.5f - grown / GlyphAtlas.Range, pixels * GlyphAtlas.Range);
        float height = (Font.CapitalHeight + lineWidths.Count - 1) * size;
        // Height runs from the last baseline to the top of the first line's capitals. With a box
        // 100 high, size 20, capitals of 0.7, two lines and Align.Y 0.5 it is 34, so the baselines
        // lie 53 and 33 above the bottom.
        float firstBaseline = bounds.Y + (bounds.Height - height) * Align.Y + (lineWidths.Count - 1) * size;
        foreach (var (glyph, x, line) in placed)
        {
            var (place, uv) = Font.Atlas[glyph];
            if (place.Width == 0) continue;
            var pen = new Vector2(bounds.X + (bounds.Width - lineWidths[line] * size) * Align.X + x * size,
                firstBaseline - (line + drop) * size);
            Vector2 min = pen + place.Min * size, max = pen + place.Max * size;
            Color low = plain ?? ColorAt(place.Y / Font.CapitalHeight), high = plain ?? ColorAt(place.Max.Y / Font.CapitalHeight);
            list.Quad(Vertex(min, new(uv.X, uv.Max.Y), low, edge), Vertex(new(max.X, min.Y), uv.Max, low, edge),
                Vertex(max, new(uv.Max.X, uv.Y), high, edge), Vertex(new(min.X, max.Y), uv.Min, high, edge));
        }
    }

    void PlaceLetters(float width)
    {
        // The small surplus keeps a text from wrapping through rounding in a box of just its
        // preferred width.
        float room = Wrap ? width / Size + 0.001f : float.MaxValue;
        if (placedFor == (Font, room, Spacing, EvenDigits)) return;
        placedFor = (Font, room, Spacing, EvenDigits);
        placed.Clear();
        lineWidths.Clear();
        // A line ends at a space, a newline or the end of the text, and the + 1 steps over it.
        // Because of the <=, "a\n" has two lines and an empty text has one of width 0.
        for (int start = 0; start <= letters.Count;) start = PlaceLine(start, room) + 1;
    }

    /// <summary>Places as many words as fit, and returns where the line ends.</summary>
    int PlaceLine(int start, float room)
    {
        (int End, int Placed, float Width) lastGap = (-1, 0, 0);
        float x = 0;
        int end = start;
        for (; end < letters.Count && letters[end] != '\n'; end++)
        {
            // Remembers the line as it was before the space, so that a break here leaves the space
            // out of the width.
            if (letters[end] == ' ') lastGap = (end, placed.Count, x);
            int glyph = Font.Glyph(letters[end]);
            float advance = Font.Advance(glyph);
            float cell = EvenDigits && char.IsAsciiDigit(letters[end]) ? Font.WidestDigit : advance;
            if (end > start) x += Spacing + (EvenDigits ? 0 : Font.Kerning(placed[^1].Glyph, glyph));
            placed.Add((glyph, x + (cell - advance) / 2, lineWidths.Count));
            x += cell;
            // A first word that is too long has no gap to break at and runs on; Paint then shrinks
            // it.
            if (x <= room || lastGap.End < 0) continue;
            // With cells of 1 and a room of 3, "ab cd" overflows at c: the space and c are taken
            // back, the width is 2 again, and the next line starts at c.
            placed.RemoveRange(lastGap.Placed, placed.Count - lastGap.Placed);
            end = lastGap.End;
            x = lastGap.Width;
            break;
        }
        lineWidths.Add(x);
        return end;
    }
}
