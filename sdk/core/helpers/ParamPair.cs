namespace Nimbar.Helpers;

/// <summary>One named value in an object's description of itself.</summary>
public readonly record struct ParamPair(string Name, object? Value)
{
    public static implicit operator ParamPair((string Name, object? Value) pair) => new(pair.Name, pair.Value);

    public override string ToString() => $"{Name}={Value ?? "<null>"}";
}
