namespace ZazovaZido;

/// <summary>The areas of the goal mouth in the goalkeeping minigame, left and right as the goalie sees them.</summary>
public static class PenaltyMinigameConstants
{
    public enum Location { Unset = -2, NotInTarget, TopLeft, TopRight, BottomLeft, BottomCenter, BottomRight }

    const float HighFrom = 0.5f, WideFrom = 0.33f, LeastDeflection = 0.33f;

    /// <summary>The area for a shot's aim, which runs from -1 to 1 each way as the shooter sees it.</summary>
    public static Location ClosestTo(Vector2 target) => target switch
    {
        { Y: > HighFrom, X: >= WideFrom } => Location.TopLeft,
        { Y: > HighFrom } => Location.TopRight,
        { X: >= WideFrom } => Location.BottomLeft,
        { X: <= -WideFrom } => Location.BottomRight,
        _ => Location.BottomCenter,
    };

    /// <summary>The area that a stick points at; none when it rests or points straight up.</summary>
    public static Location? PointedAt(Vector2 stick) => stick.Length() < LeastDeflection
        ? null
        : MathfExtensions.GetAngleFromOrigin(stick) switch
        {
            < 22.5f => null,
            < 112.5f => Location.TopRight,
            < 157.5f => Location.BottomRight,
            < 202.5f => Location.BottomCenter,
            < 247.5f => Location.BottomLeft,
            < 337.5f => Location.TopLeft,
            _ => null,
        };
}
