namespace ZazovaZido;

/// <summary>A range of whole numbers to pick from.</summary>
public sealed class MinMaxRangeInt(int minimumValue, int maximumValue) : MinMaxRange<int>(minimumValue, maximumValue)
{
    public int PickRandomInclusiveInclusive() => Rng.Range(MinimumValue, MaximumValue + 1);
    public int PickRandomInclusiveExclusive() => Rng.Range(MinimumValue, MaximumValue);
}
