using System.Runtime.CompilerServices;
using FontStashSharp.Interfaces;

namespace Blueline.Engine;

/// <summary>
/// How far the points of a letter lie from its border. Headlines show it several times as large as it is measured, so the
/// border's place is found within the pixels that it crosses: whole pixels would give it bumps.
/// </summary>
sealed class GlyphShape(IFontSource source)
{
    /// <summary>The text size at which letters are measured, and how far around them, both in pixels.</summary>
    public const int Size = 160, Margin = 20;

    // The rasteriser draws curves as chords that stray by a third of its pixels, so those are finer.
    const int Finer = 2, Covered = Finer * Finer * byte.MaxValue;

    // Rows have room for the last vector's end.
    const int Largest = 320, Row = Largest / 2 + 16;

    // A pixel's piece of border reaches a little into its neighbours, so that there are no gaps in bends.
    const float HalfPiece = 0.6f, Diagonal = 0.7071f;

    readonly byte[] drawn = new byte[Largest * Largest * Finer * Finer];
    readonly ushort[] coverage = new ushort[Largest * Largest];
    readonly float[] nearest = new float[Row * Largest / 2];

    /// <summary>Where the picture begins, from the pen; the margin is part of it. Both sides are even.</summary>
    public int Left { get; private set; }
    public int Top { get; private set; }
    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Measures a letter in place of the last one; not if there is nothing to see, or far too much.</summary>
    public bool Measure(int glyph)
    {
        source.GetGlyphMetrics(glyph, Size, out _, out int left, out int top, out int right, out int bottom);
        (Left, Top) = (left - Margin, top - Margin);
        (Width, Height) = ((right + Margin - Left + 1) & ~1, (bottom + Margin - Top + 1) & ~1);
        if (right <= left || Width > Largest || Height > Largest) return false;
        Draw(glyph);
        FollowBorder();
        return true;
    }

    /// <summary>How far inside the letter the middle of two by two pixels lies; negative outside.</summary>
    public float Depth(int x, int y)
    {
        int i = 2 * (y * Width + x);
        int covered = coverage[i] + coverage[i + 1] + coverage[i + Width] + coverage[i + Width + 1];
        float distance = MathF.Sqrt(nearest[y * Row + x]);
        return covered > 2 * Covered ? distance : -distance;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Draw(int glyph)
    {
        int row = Width * Finer;
        Array.Clear(drawn, 0, row * Height * Finer);
        source.GetGlyphMetrics(glyph, Size * Finer, out _, out int left, out int top, out int right, out int bottom);
        int start = (top - Top * Finer) * row + left - Left * Finer;
        source.RasterizeGlyphBitmap(glyph, Size * Finer, drawn, start, right - left, bottom - top, row);
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                int i = (y * row + x) * Finer;
                coverage[y * Width + x] = (ushort)(drawn[i] + drawn[i + 1] + drawn[i + row] + drawn[i + row + 1]);
            }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void FollowBorder()
    {
        Array.Fill(nearest, Margin * Margin, 0, Row * Height / 2);
        for (int y = Margin; y < Height - Margin; y++)
            for (int x = Margin; x < Width - Margin; x++)
            {
                int i = y * Width + x;
                if (!IsCrossed(i)) continue;
                var slope = Slope(i);
                if (slope == Vector2.Zero) continue;
                var outwards = Vector2.Normalize(slope);
                float beyond = ToBorder(outwards, coverage[i] / (float)Covered);
                Approach(new Vector2(x + 0.5f, y + 0.5f) + outwards * beyond, outwards);
            }
    }

    /// <summary>Whether the border runs through a pixel, or between it and an empty one.</summary>
    bool IsCrossed(int i) => coverage[i] > 0 && (coverage[i] < Covered
        || coverage[i - 1] == 0 || coverage[i + 1] == 0 || coverage[i - Width] == 0 || coverage[i + Width] == 0);

    /// <summary>Where the coverage falls.</summary>
    Vector2 Slope(int i)
    {
        int above = i - Width, below = i + Width;
        int falling = coverage[above - 1] - coverage[below + 1], rising = coverage[below - 1] - coverage[above + 1];
        return new(
            coverage[i - 1] - coverage[i + 1] + Diagonal * (falling + rising),
            coverage[above] - coverage[below] + Diagonal * (falling - rising));
    }

    /// <summary>How far beyond a pixel's middle a straight border lies that leaves so much of the pixel covered.</summary>
    static float ToBorder(Vector2 outwards, float covered)
    {
        var (larger, smaller) = (MathF.Abs(outwards.X), MathF.Abs(outwards.Y));
        if (larger < smaller) (larger, smaller) = (smaller, larger);
        float lesser = MathF.Min(covered, 1 - covered);

        // The lesser part is a triangle at first, and then has two sides of the pixel.
        float distance = lesser * larger * 2 < smaller
            ? (larger + smaller) / 2 - MathF.Sqrt(2 * larger * smaller * lesser)
            : larger * (0.5f - lesser);
        return covered < 0.5f ? -distance : distance;
    }

    /// <summary>Tells the points within the margin of a short, straight piece of border.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Approach(Vector2 middle, Vector2 outwards)
    {
        int startX = (int)(middle.X - Margin) / 2, endX = Math.Min((int)(middle.X + Margin) / 2 + 1, Width / 2);
        int startY = (int)(middle.Y - Margin) / 2, endY = Math.Min((int)(middle.Y + Margin) / 2 + 1, Height / 2);
        for (int y = startY; y < endY; y++)
        {
            float down = 2 * y + 1 - middle.Y;
            for (int x = startX; x < endX; x += Vector<float>.Count)
            {
                var right = Vector.CreateSequence(2 * x + 1 - middle.X, 2f);
                var across = right * outwards.X + new Vector<float>(down * outwards.Y);
                var along = Vector.Abs(right * outwards.Y - new Vector<float>(down * outwards.X));
                var beyondEnd = Vector.Max(along - new Vector<float>(HalfPiece), Vector<float>.Zero);
                ref float least = ref nearest[y * Row + x];
                var squared = across * across + beyondEnd * beyondEnd;
                Vector.Min(Vector.LoadUnsafe(ref least), squared).StoreUnsafe(ref least);
            }
        }
    }
}
