namespace ZazovaZido;

/// <summary>Two values to blend between; the range may run downwards.</summary>
public readonly record struct SimpleValueRange(float Minimum, float Maximum)
{
    public float GetSampleLerp(float t) => Maths.Lerp(Minimum, Maximum, t);
    public float GetSampleSmoothStep(float t) => Maths.SmoothStep(Minimum, Maximum, t);
    public float GetInverseLerp(float value) => Maths.InverseLerp(Minimum, Maximum, value);
}

/// <summary>A range whose two ends both grow with an attribute from 0 to 1.</summary>
public readonly record struct AbilityValueRange(float WorstMinimum, float BestMinimum, float WorstMaximum, float BestMaximum)
{
    public float GetSampleLerp(float attribute, float t) => For(attribute).GetSampleLerp(t);
    public float GetSampleSmoothStep(float attribute, float t) => For(attribute).GetSampleSmoothStep(t);
    public float GetInverseLerp(float attribute, float value) => For(attribute).GetInverseLerp(value);

    SimpleValueRange For(float attribute) =>
        new(Maths.Lerp(WorstMinimum, BestMinimum, attribute), Maths.Lerp(WorstMaximum, BestMaximum, attribute));
}
