namespace ZazovaZido;

/// <summary>Where the boards stand: at an even distance round a rectangle, so that the corners are round.</summary>
public static class Boards
{
    /// <summary>Off the ice, or less than so far from the boards.</summary>
    public static bool IsBeyond(Vector2 place, float margin) =>
        Vector2.Distance(place, InRectangle(place)) > RinkConstants.kRinkCornerRadius - margin;

    /// <summary>The nearest place that is so far from the boards; a negative distance is behind them.</summary>
    public static Vector2 At(Vector2 place, float margin)
    {
        var within = InRectangle(place);
        return within + (place - within).Normalized() * (RinkConstants.kRinkCornerRadius - margin);
    }

    /// <summary>The place itself, or the nearest that is so far from the boards.</summary>
    public static Vector2 Inside(Vector2 place, float margin) => IsBeyond(place, margin) ? At(place, margin) : place;

    static Vector2 InRectangle(Vector2 place) => Vector2.Clamp(place, -RinkConstants.CornerCenter, RinkConstants.CornerCenter);
}
