using System.Globalization;
using System.Runtime.InteropServices;

namespace Blueline.Engine;

/// <summary>Lettering. What is too long for its box wraps if it may, and shrinks until it fits.</summary>
public sealed partial class Text : Graphic, IContent
{
    public required Font Font;
    public float Size = 24;
    public Vector2 Align = Anchor.Center;
    public bool Wrap;

    /// <summary>Reads the tags of <see cref="RichText"/>. Whatever a player wrote must be escaped for it.</summary>
    public bool Rich;

    /// <summary>All digits are equally wide, so that a running clock stands still.</summary>
    public bool EvenDigits;

    /// <summary>Where what follows each tab of a line begins, in text sizes from its start. Align such a text left.</summary>
    public float[] Tabs = [];

    /// <summary>
    /// Fractions of the size: extra room after each letter, the outline (up to 0.1), and how far the shadow falls.
    /// </summary>
    public float Spacing, Outline, Shadow;
    public Color OutlineColor = Color.Black;

    readonly List<char> letters = new(16);
    readonly Typesetting typesetting = new();
    Typesetting.Settings setWith;
    string? cached = "";

    public string Value
    {
        get => cached ??= new(Letters);
        set
        {
            Set(value);
            cached = value;
        }
    }

    /// <summary>The width of the longest line before any is broken.</summary>
    public float PreferredWidth => Typeset.NaturalWidth * Size;

    ReadOnlySpan<char> Letters => CollectionsMarshal.AsSpan(letters);

    Typesetting Typeset
    {
        get
        {
            SetType();
            return typesetting;
        }
    }

    public float PreferredHeight(float width) => Typeset.Measure(RoomIn(width, Size)).Lines * Size;

    /// <summary>Changes the text without allocating.</summary>
    public void Set(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(Letters)) return;
        letters.Clear();
        letters.AddRange(text);
        typesetting.MakeRoom(letters.Capacity);
        cached = null;
        setWith = default;
        if (ActiveAndEnabled) SetType();
    }

    public void Set(int number)
    {
        Span<char> digits = stackalloc char[11];
        number.TryFormat(digits, out int length, provider: CultureInfo.InvariantCulture);
        Set(digits[..length]);
    }

    /// <summary>The width of the first characters of one plain line at its full size: where a caret stands.</summary>
    public float WidthOfFirst(int count)
    {
        var pieces = Typeset.Pieces;
        float width = 0;
        for (int i = 0; i < pieces.Length && count > 0; i++)
        {
            width += (i > 0 ? pieces[i].Lead : 0) + pieces[i].Width;
            count -= pieces[i].Letter > char.MaxValue ? 2 : 1;
        }
        return width * Size;
    }

    // A text that is out of view has its type set all the same, so that scrolling to it costs nothing.
    protected internal override void WhenEnabled() => SetType();
    protected internal override void Rehearse() => SetType();

    void SetType()
    {
        var settings = new Typesetting.Settings(Font, Spacing, EvenDigits, Rich, Tabs);
        if (settings != setWith) typesetting.Set(Letters, settings);
        setWith = settings;
    }

    float RoomIn(float width, float size) => Wrap ? width / size : float.PositiveInfinity;
}
