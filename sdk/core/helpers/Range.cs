namespace Nimbar.Helpers;

/// <summary>A least and a greatest value.</summary>
public readonly record struct Range<T>(T Minimum, T Maximum)
{
    public override string ToString() => $"{Minimum}-{Maximum}";
}
