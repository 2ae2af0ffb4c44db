namespace ZazovaZido;

/// <summary>Two values to blend between; the range may run downwards.</summary>
public readonly record struct SimpleValueRange(float Minimum, float Maximum)
{
    public float GetSampleLerp(float t) => Maths.Lerp(Minimum, Maximum, t);
    public float GetSampleSmoothStep(float t) => Maths.SmoothStep(Minimum, Maximum, t);
    public float GetInverseLerp(float value) => Maths.InverseLerp(Minimum, Maximum, value);
}
