namespace ZazovaZido;

/// <summary>A range whose two ends both grow with an attribute from 0 to 1.</summary>
public readonly record struct AbilityValueRange(float WorstMinimum, float BestMinimum, float WorstMaximum, float BestMaximum)
{
    public float GetSampleLerp(float attribute, float t) => For(attribute).GetSampleLerp(t);
    public float GetSampleSmoothStep(float attribute, float t) => For(attribute).GetSampleSmoothStep(t);
    public float GetInverseLerp(float attribute, float value) => For(attribute).GetInverseLerp(value);

    SimpleValueRange For(float attribute) =>
        new(Maths.Lerp(WorstMinimum, BestMinimum, attribute), Maths.Lerp(WorstMaximum, BestMaximum, attribute));
}
