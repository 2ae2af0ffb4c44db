namespace ZazovaZido;

/// <summary>A lowest and a highest value; nothing keeps them in that order.</summary>
public class MinMaxRange<T>(T minimumValue, T maximumValue) where T : INumber<T>
{
    public T MinimumValue { get; init; } = minimumValue;
    public T MaximumValue { get; init; } = maximumValue;

    public T ClampValue(T value) => value < MinimumValue ? MinimumValue : value > MaximumValue ? MaximumValue : value;
    public bool ContainsValue(T value) => MinimumValue <= value && value <= MaximumValue;
}

/// <summary>A range of whole numbers to pick from.</summary>
public sealed class MinMaxRangeInt(int minimumValue, int maximumValue) : MinMaxRange<int>(minimumValue, maximumValue)
{
    public int PickRandomInclusiveInclusive() => Rng.Range(MinimumValue, MaximumValue + 1);
    public int PickRandomInclusiveExclusive() => Rng.Range(MinimumValue, MaximumValue);
}

/// <summary>A range of real numbers to pick from and blend along.</summary>
public sealed class MinMaxRangeFloat(float minimumValue = 0, float maximumValue = 0)
    : MinMaxRange<float>(minimumValue, maximumValue)
{
    public float PickRandom() => Rng.Range(MinimumValue, MaximumValue);

    /// <summary>For what is only seen or heard.</summary>
    public float PickCosmetic() => Rng.Cosmetic.Range(MinimumValue, MaximumValue);

    public bool IntersectsRange(float min, float max) => min < MaximumValue && MinimumValue < max;
    public bool ContainsValueAngle(float value) =>
        Maths.DeltaAngle(MinimumValue, value) >= 0 && Maths.DeltaAngle(MaximumValue, value) <= 0;
    public float Lerp(float delta) => Maths.Lerp(MinimumValue, MaximumValue, delta);
    public float SmoothStep(float delta) => Maths.SmoothStep(MinimumValue, MaximumValue, delta);
    public float InverseLerp(float value) => Maths.InverseLerp(MinimumValue, MaximumValue, value);
}
