using System.Globalization;

namespace Blueline.Engine;

/// <summary>
/// The tags that a rich text understands: <c>&lt;color=#RRGGBB&gt;</c> and <c>&lt;b&gt;</c> with their closing forms, and
/// <c>&lt;sprite="set" name="x"&gt;</c>. Anything else is shown as it stands.
/// </summary>
public static class RichText
{
    /// <summary>Is drawn as an opening bracket, and opens no tag. Unicode keeps this code free for such use.</summary>
    internal const char PlainBracket = '\uFDD0';

    const int LongestTag = 160;
    const string ColorStart = "color=#", SpriteStart = "sprite=\"", SpriteMiddle = "\" name=\"";

    internal enum Kind { Color, EndColor, Bold, EndBold, Sprite }

    internal readonly record struct Tag(Kind Kind, int Length, Color Color = default, Sprite? Sprite = null);

    /// <summary>For words from outside, such as a name that a player typed: they look the same, and hold no tags.</summary>
    public static string Escape(string words) => words.Replace('<', PlainBracket);

    /// <summary>The tag with which a text begins, if it does.</summary>
    internal static Tag? ReadTag(ReadOnlySpan<char> text)
    {
        if (text is not ['<', ..]) return null;
        int length = text[..Math.Min(text.Length, LongestTag)].IndexOf('>') + 1;
        if (length == 0) return null;
        var inside = text[1..(length - 1)];
        return inside switch
        {
            "b" => new(Kind.Bold, length),
            "/b" => new(Kind.EndBold, length),
            "/color" => new(Kind.EndColor, length),
            _ when ReadColor(inside) is { } color => new(Kind.Color, length, color),
            _ when ReadSprite(inside) is { } sprite => new(Kind.Sprite, length, Sprite: sprite),
            _ => null,
        };
    }

    static Color? ReadColor(ReadOnlySpan<char> inside)
    {
        if (!inside.StartsWith(ColorStart)) return null;
        var digits = inside[ColorStart.Length..];
        if (digits.Length != 6 || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out uint rgb)) return null;
        return new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
    }

    static Sprite? ReadSprite(ReadOnlySpan<char> inside)
    {
        if (!inside.StartsWith(SpriteStart) || inside[SpriteStart.Length..] is not [.. var names, '"']) return null;
        int middle = names.IndexOf(SpriteMiddle);
        if (middle < 0) return null;
        var set = Assets.Load<SpriteSet>(names[..middle].ToString());
        return set?.GetValueOrDefault(names[(middle + SpriteMiddle.Length)..].ToString());
    }
}

/// <summary>Pictures by name that a rich text may show in its line. A set is registered as an asset.</summary>
public sealed class SpriteSet : Dictionary<string, Sprite>;
