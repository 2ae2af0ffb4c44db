namespace Blueline.Content;

/// <summary>What a label says: a term, which follows the language, or any string as it stands.</summary>
public readonly record struct Wording(string Text, string? Term = null)
{
    public static implicit operator Wording(string text) => new(text);

    public override string ToString() => Text;
}
