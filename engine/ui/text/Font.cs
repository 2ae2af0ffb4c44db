using System.Buffers.Binary;
using FontStashSharp.Interfaces;
using FontStashSharp.Rasterizers.StbTrueTypeSharp;

namespace Blueline.Engine;

/// <summary>
/// A typeface. Its measures are fractions of the text size; its pictures are made when a letter is first drawn.
/// </summary>
public sealed class Font : IFileAsset<Font>
{
    // The rasteriser answers in whole pixels, so it is asked about a very large size.
    const float MeasuringSize = 2048;

    readonly IFontSource source;
    readonly Lazy<GlyphAtlas> atlas;

    Font(byte[] bytes)
    {
        source = new StbTrueTypeSharpLoader(new()).Load(bytes);
        atlas = new(() => new(source));
        source.GetGlyphMetrics(GlyphOf('H').Id, MeasuringSize, out _, out _, out int top, out _, out _);
        CapitalHeight = -top / MeasuringSize;
        for (char digit = '0'; digit <= '9'; digit++) WidestDigit = MathF.Max(WidestDigit, GlyphOf(digit).Advance);
    }

    public static string[] Extensions => [".ttf"];

    public float CapitalHeight { get; }
    public float WidestDigit { get; }
    public GlyphAtlas Atlas => atlas.Value;

    /// <summary>Where the letters come from that this font lacks.</summary>
    public Font? Fallback { get; private set; }

    // The rasteriser trusts the file's list of tables blindly.
    public static Font Read(string name, string path)
    {
        byte[] bytes = File.ReadAllBytes(path);
        for (int table = BinaryPrimitives.ReadUInt16BigEndian(bytes.AsSpan(4)) - 1; table >= 0; table--)
        {
            var entry = bytes.AsSpan(12 + 16 * table);
            long end = (long)BinaryPrimitives.ReadUInt32BigEndian(entry[8..]) + BinaryPrimitives.ReadUInt32BigEndian(entry[12..]);
            if (end > bytes.Length) throw new InvalidDataException("a table runs past its end.");
        }
        return new(bytes);
    }

    /// <summary>Makes the pictures of the common letters now, so that no later frame has to.</summary>
    public void DrawCommonLetters()
    {
        for (char letter = ' '; letter <= 'z'; letter++) _ = GlyphOf(letter).Cell;
    }

    /// <summary>Makes the pictures of these letters now. One picture serves every size.</summary>
    public void DrawLetters(string letters)
    {
        foreach (var letter in letters.EnumerateRunes()) _ = GlyphOf(letter.Value).Cell;
    }

    /// <summary>The same font with a fallback, which may have one of its own. The two share their pictures.</summary>
    public Font WithFallback(Font fallback)
    {
        var copy = (Font)MemberwiseClone();
        copy.Fallback = fallback;
        return copy;
    }

    /// <summary>Whether it or a fallback can write this letter.</summary>
    public bool Has(int letter) => source.GetGlyphId(letter) is not null || Fallback?.Has(letter) == true;

    /// <summary>A letter that no fallback has either is a question mark.</summary>
    internal Glyph GlyphOf(int letter)
    {
        for (var font = this; font is not null; font = font.Fallback)
            if (font.source.GetGlyphId(letter) is { } id)
                return new(font, id, font == this ? 1 : CapitalHeight / font.CapitalHeight);
        return new(this, source.GetGlyphId('?') ?? 0, Scale: 1);
    }

    internal float Kerning(int before, int glyph) => source.GetGlyphKernAdvance(before, glyph, MeasuringSize) / MeasuringSize;

    internal float Advance(int glyph)
    {
        source.GetGlyphMetrics(glyph, MeasuringSize, out int advance, out _, out _, out _, out _);
        return advance / MeasuringSize;
    }
}
