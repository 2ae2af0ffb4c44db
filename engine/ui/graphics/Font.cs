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

    Font(byte[] bytes)
    {
        source = new StbTrueTypeSharpLoader(new()).Load(bytes);
        source.GetGlyphMetrics(Glyph('H'), MeasuringSize, out _, out _, out int top, out _, out _);
        CapitalHeight = -top / MeasuringSize;
        for (char digit = '0'; digit <= '9'; digit++) WidestDigit = MathF.Max(WidestDigit, Advance(Glyph(digit)));
    }

    public static string[] Extensions => [".ttf"];

    public float CapitalHeight { get; }
    public float WidestDigit { get; }
    public GlyphAtlas Atlas => field ??= new(source);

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
        for (char letter = ' '; letter <= 'z'; letter++) _ = Atlas[Glyph(letter)];
    }

    internal int Glyph(char letter) => source.GetGlyphId(letter) ?? source.GetGlyphId('?') ?? 0;
    internal float Kerning(int before, int glyph) => source.GetGlyphKernAdvance(before, glyph, MeasuringSize) / MeasuringSize;

    internal float Advance(int glyph)
    {
        source.GetGlyphMetrics(glyph, MeasuringSize, out int advance, out _, out _, out _, out _);
        return advance / MeasuringSize;
    }
}
