/*
 * Deletes tags and non-breaking-space entities with one pattern, then trims the rest and brings it
 * to Unicode form C; null stays null.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace ZazovaZido;

/// <summary>Plain text out of marked-up text.</summary>
public static partial class StringExtensions
{
    [GeneratedRegex("<[^>]+>|&nbsp;")]
    private static partial Regex Markup { get; }

    [return: NotNullIfNotNull(nameof(text))]
    public static string? GetTagStrippedString(this string? text) =>
        text is null ? null : Markup.Replace(text, "").Trim().Normalize();
}
