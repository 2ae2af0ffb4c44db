namespace Blueline.Boundary;

/// <summary>Something that the library announces by itself.</summary>
sealed record NativeEvent(int Number, string Name, List<Value> Payload)
{
    /// <summary>The letters of the entry point that it goes through, such as "PLL".</summary>
    public string Shape => Payload.Count == 0 ? "V" : string.Concat(Payload.Select(LetterOf));

    static char LetterOf(Value value) => value.Element switch { "int" => 'I', "long" => 'L', _ => 'P' };
}
