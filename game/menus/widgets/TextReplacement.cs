/*
 * Replaces one kind of token in a text with a string or a number, numbers being written in the
 * invariant culture.
 */
using System.Globalization;

namespace ZazovaZido;

/// <summary>Fills prices, counts, kinds and countdowns into texts, also into those that were translated in capitals.</summary>
public static class TextReplacement
{
    public enum Token { Currency, XNum, Type, Countdown }

    /// <summary>
    /// Indexed by the value of Token, so both must keep the same order.
    /// </summary>
    static readonly string[] TokenStrings = ["{currency}", "{xnum}", "{type}", "{countdown}"];

    public static string ReplaceText(string text, Token token, string replacement, bool upperCase = false)
    {
        string written = TokenStrings[(int)token];
        // The capital form, such as {XNUM}, is sought only if the usual one is absent.
        string result = text.Replace(text.Contains(written) ? written : written.ToUpperInvariant(), replacement);
        return upperCase ? result.ToUpperInvariant() : result;
    }

    public static string ReplaceText(string text, Token token, int replacement, bool upperCase = false) =>
        ReplaceText(text, token, replacement.ToString(CultureInfo.InvariantCulture), upperCase);
}
