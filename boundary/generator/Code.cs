namespace Blueline.Boundary;

/// <summary>Small helps for putting C# together.</summary>
static class Code
{
    public static string Commas(IEnumerable<string> items) => string.Join(", ", items);
    public static string Lines(IEnumerable<string> lines) => string.Join("\n", lines);

    public static string Block(string head, params IEnumerable<string> body) =>
        $"{head}\n{{\n    {Lines(body).Replace("\n", "\n    ")}\n}}";
}
