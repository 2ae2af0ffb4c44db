using System.Reflection;

namespace ZazovaZido;

/// <summary>Names the term under which a member of an enumeration is translated.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TermAttribute(string termName) : Attribute
{
    public string TermName => termName;

    public static string? GetAttributeTermName(Enum value) =>
        value.GetType().GetField(value.ToString())?.GetCustomAttribute<TermAttribute>()?.TermName;
}
