namespace TollmarkGameControls;

/// <summary>The trail behind a swiping finger, which hangs before the camera and fades from its start.</summary>
sealed class SwipeLine : Ribbon
{
    const float Width = 0.2f, Depth = 15, FadeFrom = 0.1f, FadeUntil = 0.4f;
    static readonly Color StartColor = new(0, 1, 1), EndColor = new(0, 0, 1);

    readonly List<Vector3> points = new(TouchSwipe.kMaxNumberPointsInSwipe);
    float startAlpha = 1, endAlpha = 1;

    protected override int PointCount => points.Count;

    public void Begin()
    {
        points.Clear();
        startAlpha = 1;
        endAlpha = 1;
    }

    public void Add(Camera? camera, Vector2 screenPoint)
    {
        if (camera.Exists()) points.Add(camera.ScreenToWorld(new(screenPoint, Depth)));
    }

    public void Fade(float sinceFirstPoint, float sinceLastPoint, bool swipeIsOver)
    {
        startAlpha = Maths.InverseLerp(FadeUntil, FadeFrom, sinceFirstPoint);
        endAlpha = Maths.InverseLerp(FadeUntil, FadeFrom, sinceLastPoint);
        if (swipeIsOver && sinceLastPoint >= FadeUntil) points.Clear();
    }

    protected override (Vector3, float, float, Color) PointAt(int index)
    {
        float along = index / MathF.Max(points.Count - 1, 1);
        var color = Color.Lerp(StartColor with { A = startAlpha }, EndColor with { A = endAlpha }, along);
        return (points[index], along, Width * (1 - along), color);
    }
}
