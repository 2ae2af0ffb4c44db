using System.Runtime.InteropServices;
using System.Text;

namespace Blueline.Engine;

/// <summary>A text as a run of letters and pictures, measured in text sizes, and its breaking into lines.</summary>
sealed class Typesetting
{
    /// <summary>How high a picture stands in a line.</summary>
    public const float SpriteHeight = 1;

    // A line that was measured to fit must fit, also after rounding.
    const float Slack = 0.001f;

    readonly List<Piece> pieces = [];
    Stack<Color>? colors;
    int lineStart, tabsInLine;

    /// <summary>All but the text itself that decides how wide things are.</summary>
    public readonly record struct Settings(Font Font, float Spacing, bool EvenDigits, bool Rich, float[] Tabs);

    /// <param name="Lead">The room before it, unless it begins a line.</param>
    /// <param name="Indent">How far into its width it is drawn.</param>
    public readonly record struct Piece(
        int Letter, Glyph Glyph, Sprite? Sprite, Color? Color, bool Bold, float Lead, float Width, float Indent);

    /// <summary>The pieces from the start up to the end, at which a space, a line break or nothing follows.</summary>
    public readonly record struct Line(int Start, int End, float Width);

    public ReadOnlySpan<Piece> Pieces => CollectionsMarshal.AsSpan(pieces);

    /// <summary>Of the longest line, if none is broken.</summary>
    public float NaturalWidth { get; private set; }

    public void MakeRoom(int letters) => pieces.EnsureCapacity(letters);

    public void Set(ReadOnlySpan<char> text, in Settings settings)
    {
        pieces.Clear();
        lineStart = tabsInLine = 0;
        colors?.Clear();
        bool bold = false;
        while (!text.IsEmpty)
        {
            if (settings.Rich && RichText.ReadTag(text) is { } tag && Obey(tag, settings, ref bold))
            {
                text = text[tag.Length..];
                continue;
            }
            Rune.DecodeFromUtf16(text, out var letter, out int length);
            if (letter.Value == '\t') AddTab(settings);
            else AddLetter(letter.Value, settings, bold);
            if (letter.Value == '\n')
            {
                lineStart = pieces.Count;
                tabsInLine = 0;
            }
            text = text[length..];
        }
        NaturalWidth = Measure(float.PositiveInfinity).Width;
    }

    /// <summary>How many lines there are within so much room, and the width of the longest.</summary>
    public (int Lines, float Width) Measure(float room)
    {
        int lines = 0;
        float widest = 0;
        for (int start = 0; start < pieces.Count; lines++)
        {
            var line = LineFrom(start, room);
            widest = MathF.Max(widest, line.Width);
            start = line.End + 1;
        }
        return (lines, widest);
    }

    /// <summary>As many words as fit, and at least one.</summary>
    public Line LineFrom(int start, float room)
    {
        var all = Pieces;
        Line? toLastSpace = null;
        float width = 0;
        int end = start;
        for (; end < all.Length && all[end].Letter != '\n'; end++)
        {
            if (all[end].Letter == ' ') toLastSpace = new(start, end, width);
            width += (end > start ? all[end].Lead : 0) + all[end].Width;
            if (width > room + Slack && toLastSpace is { } broken) return broken;
        }
        return new(start, end, width);
    }

    /// <summary>False for a closing tag that has nothing to close.</summary>
    bool Obey(in RichText.Tag tag, in Settings settings, ref bool bold)
    {
        switch (tag.Kind)
        {
            case RichText.Kind.Color:
                colors ??= new();
                colors.Push(tag.Color);
                return true;
            case RichText.Kind.EndColor:
                return colors?.TryPop(out _) == true;
            case RichText.Kind.Sprite:
                float width = SpriteHeight * tag.Sprite!.Size.X / tag.Sprite.Size.Y;
                pieces.Add(new() { Sprite = tag.Sprite, Lead = settings.Spacing, Width = width });
                return true;
            default:
                bool wasBold = bold;
                bold = tag.Kind == RichText.Kind.Bold;
                return bold || wasBold;
        }
    }

    /// <summary>Leads to its place in the line; one that has none, or is past it, is no wider than a space.</summary>
    void AddTab(in Settings settings)
    {
        var space = settings.Font.GlyphOf(' ');
        float before = LineFrom(lineStart, float.PositiveInfinity).Width;
        float width = tabsInLine < settings.Tabs.Length ? settings.Tabs[tabsInLine] - before : 0;
        tabsInLine++;
        pieces.Add(new() { Letter = '\t', Glyph = space, Width = MathF.Max(width, space.Advance) });
    }

    void AddLetter(int letter, in Settings settings, bool bold)
    {
        var glyph = settings.Font.GlyphOf(letter == RichText.PlainBracket ? '<' : letter);
        float advance = glyph.Advance;
        float width = settings.EvenDigits && letter is >= '0' and <= '9' ? settings.Font.WidestDigit : advance;
        float kerning = settings.EvenDigits || pieces.Count == 0 ? 0 : glyph.KerningAfter(pieces[^1].Glyph);
        Color? color = colors is { Count: > 0 } ? colors.Peek() : null;
        pieces.Add(new(letter, glyph, Sprite: null, color, bold, settings.Spacing + kerning, width, (width - advance) / 2));
    }
}
