namespace ZazovaZido;

/// <summary>Scales each child that states a preferred size so that it just fits this box, in its own proportions.</summary>
public sealed class RescaleContainer : Component
{
    Vector2 room;

    UiRect Rect => field ??= Owner.Rect;

    public Vector2 Size
    {
        get
        {
            Rect.LayOutNow();
            return Rect.Bounds.Size;
        }
    }

    public void RecalculateScale()
    {
        room = Size;
        foreach (var child in Owner.Children)
        {
            if (child.Get<LayoutElement>() is not { PreferredSize: var wanted }) continue;
            if (wanted.X <= 0 || wanted.Y <= 0) throw new ContentException($"{child.Path} can't be fitted: it prefers no size.");
            var box = child.Rect;
            box.AnchorMin = box.AnchorMax = Anchor.Center;
            box.Size = wanted;
            box.Scale = new(MathF.Min(room.X / wanted.X, room.Y / wanted.Y));
            box.LocalPosition = Vector2.Zero;
        }
    }

    protected override void Started() => RecalculateNowAndNextFrame();
    protected override void WhenEnabled() => RecalculateNowAndNextFrame();
    protected override void ChildrenChanged() => RecalculateNowAndNextFrame();

    /// <summary>A window can be given another shape at any time.</summary>
    protected override void Step()
    {
        if (Rect.Bounds.Size != room) RecalculateScale();
    }

    // What stands around the box may not be finished yet.
    void RecalculateNowAndNextFrame()
    {
        RecalculateScale();
        if (Owner.ActiveInHierarchy) Run(RecalculateNextFrame());
    }

    IEnumerator<Wait> RecalculateNextFrame()
    {
        yield return Wait.NextFrame;
        RecalculateScale();
    }
}
