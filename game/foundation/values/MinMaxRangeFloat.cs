namespace ZazovaZido;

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
