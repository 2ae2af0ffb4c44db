namespace Blueline.Pictures;

/// <summary>A card of the list. Pulled sideways it comes out; a drag up or down is handed to the list.</summary>
sealed class DraggedCard(PlayerData player) : Component, IDragHandler
{
    public PlayerData Player => player;
    public bool IsOut { get; private set; }

    Gallery Gallery => Owner.Above<Gallery>()!;

    public void ExpectDrag(PointerEvent pointer) => Gallery.List.ExpectDrag(pointer);

    public void BeginDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        IsOut = way.X > way.Y;
        if (IsOut) Gallery.Ghost.Show(player);
        else Gallery.List.BeginDrag(pointer);
        Gallery.Ghost.Owner.SetActive(IsOut);
    }

    public void Drag(PointerEvent pointer)
    {
        if (IsOut) Gallery.Ghost.Owner.Rect.MoveToScreenPoint(pointer.Position);
        else Gallery.List.Drag(pointer);
    }

    public void EndDrag(PointerEvent pointer)
    {
        if (!IsOut) Gallery.List.EndDrag(pointer);
        IsOut = false;
        Gallery.Ghost.Owner.SetActive(false);
    }

    protected override void Created() => Listen(Owner.Get<Button>()!.OnClick, () => Gallery.Pick(player));

    protected override void WhenDisabled()
    {
        if (IsOut) Gallery.Ghost.Owner.SetActive(false);
        IsOut = false;
    }
}
