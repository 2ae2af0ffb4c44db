/*
 * Evaluates a quadratic curve and its area between two x values.
 */
namespace ZazovaZido;

/// <summary>The curve A + B·x + C·x².</summary>
public sealed record Quadratic(float A = 1, float B = 0, float C = 0)
{
    public float Evaluate(float x) => A + B * x + C * x * x;

    /// <summary>
    /// Integrates term by term; swapping the bounds negates the result.
    /// </summary>
    public float EvaluateArea(float xMin, float xMax) =>
        (xMax - xMin) * A + (xMax * xMax - xMin * xMin) * (B * 0.5f)
            + (xMax * xMax * xMax - xMin * xMin * xMin) * (C * 0.3333333f);
}
