namespace ZazovaZido;

/// <summary>A goalie's chances in percent over the nine cells of the goal mouth.</summary>
public sealed record GoalieSaveMatrix(
    float topLeftSuccess, float topMiddleSuccess, float topRightSuccess,
    float centerLeftSuccess, float centerMiddleSuccess, float centerRightSuccess,
    float bottomLeftSuccess, float bottomMiddleSuccess, float bottomRightSuccess)
{
    /// <summary>The chance at a point whose coordinates run from -1 (left, bottom) to 1, blended between the cells.</summary>
    public float GetSuccessValue(Vector2 at) => Blend(
        Blend(bottomLeftSuccess, bottomMiddleSuccess, bottomRightSuccess, at.X),
        Blend(centerLeftSuccess, centerMiddleSuccess, centerRightSuccess, at.X),
        Blend(topLeftSuccess, topMiddleSuccess, topRightSuccess, at.X),
        at.Y);

    static float Blend(float low, float middle, float high, float at) => Maths.Lerp(middle, at < 0 ? low : high, MathF.Abs(at));
}
