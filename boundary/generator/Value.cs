using System.Text.RegularExpressions;

namespace Blueline.Boundary;

/// <summary>A parameter or a result as it is declared, such as "out int amount" or "owned handle[length]".</summary>
/// <param name="Mode">"out", "ref", "owned", "retained", "kept" or empty.</param>
/// <param name="Length">For an array, the expression that gives its length.</param>
sealed record Value(string Mode, string Type, string? Length, string Name)
{
    static readonly Regex Form = new(@"^(?:(out|ref|owned|retained|kept) )?([\w<>]+)(?:\[(.+)\])? (\w+)$");

    public bool IsArray => Length is not null;
    public bool IsWrittenBack => Mode is "out" or "ref";
    public bool IsNativeObject => Type is "handle" or "nbstring" or "nbbytes" or "nbints";

    /// <summary>What one such value is in C.</summary>
    public string Element => Type switch
    {
        "void" or "int" or "long" or "ulong" or "byte" or "char" or "float" or "double" => Type,
        "bool" or "enum" or "error" or "callback<bool>" or "callback<handle>" => "int",
        "time" => "long",
        "text" or "pointer" => "nint",
        _ => IsNativeObject ? "nint" : throw new FormatException($"\"{Type}\" is no type of the boundary."),
    };

    public string Wire => IsArray || IsWrittenBack ? Element + "*" : Element;

    public static Value Parse(string text)
    {
        var parts = Form.Match(text.Trim()).Groups;
        if (!parts[0].Success) throw new FormatException($"\"{text.Trim()}\" is no type with a name.");
        return new(parts[1].Value, parts[2].Value, parts[3].Success ? parts[3].Value : null, parts[4].Value);
    }
}
