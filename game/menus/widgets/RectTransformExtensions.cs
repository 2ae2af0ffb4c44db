namespace ZazovaZido;

/// <summary>Points between the space of a box and the world of the canvases, which is the screen.</summary>
public static class RectTransformExtensions
{
    /// <summary>The middle of the place that the box has in its parent, whatever its own scale and turn.</summary>
    public static Vector2 GetRectTransformWorldPoint(this UiRect rect)
    {
        rect.LayOutNow();
        if (rect.Owner.Get<Canvas>() is not null || rect.Owner.Parent?.Above<UiRect>() is not { } parent)
            return rect.ScreenCenter;
        return parent.LocalToScreen(rect.LocalPosition + rect.Shift + rect.Bounds.Center);
    }

    public static Vector2 GetWorldPointInRectTransform(this UiRect rect, Vector2 worldPoint)
    {
        rect.LayOutNow();
        return rect.ScreenToLocal(worldPoint);
    }
}
