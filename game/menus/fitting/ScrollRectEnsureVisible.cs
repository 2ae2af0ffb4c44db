namespace ZazovaZido;

/// <summary>Makes the scroll view of its object jump to one of its items.</summary>
public sealed class ScrollRectEnsureVisible : Component
{
    /// <summary>A setting without effect: all jumps are immediate.</summary>
    public float AnimTime = 0.15f;

    /// <summary>The box in whose middle a centred item comes to lie.</summary>
    public required UiRect MaskTransform;

    ScrollView View => field ??= Owner.Get<ScrollView>() ?? throw new ContentException($"{Owner.Path} has no scroll view.");

    public void CenterOnItem(UiRect target, bool abortIfNotScrolling = false)
    {
        var way = View.PlaceOf(MaskTransform).Center - View.PlaceOf(target).Center;
        var range = View.Content.Bounds.Size - View.Viewport.Bounds.Size;
        if (abortIfNotScrolling && View.Vertical && range.Y <= 0) return;

        var offset = new Vector2(
            View.Horizontal && range.X != 0 ? way.X / range.X : 0,
            View.Vertical && range.Y != 0 ? way.Y / range.Y : 0);
        var position = View.NormalizedPosition - offset;
        View.NormalizedPosition =
            View.Movement == ScrollMovement.Unrestricted ? position : Vector2.Clamp(position, Vector2.Zero, Vector2.One);
    }

    public void ItemAtTop(UiRect target) => Snap(target, Anchor.Top.Y);
    public void ItemAtBottom(UiRect target) => Snap(target, Anchor.Bottom.Y);
    public void SnapTo(UiRect target) => Snap(target, Anchor.Center.Y);

    /// <summary>Brings the pivot of the target to the point at which the content is anchored.</summary>
    void Snap(UiRect target, float pivotY)
    {
        var content = View.Content;
        content.Pivot.Y = pivotY;
        target.LayOutNow();
        content.Position = PivotInView(content) - PivotInView(target);
    }

    Vector2 PivotInView(UiRect box) => View.Viewport.ScreenToLocal(box.LocalToScreen(Vector2.Zero));
}
