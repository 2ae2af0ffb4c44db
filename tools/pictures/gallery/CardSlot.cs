namespace Blueline.Pictures;

/// <summary>A place of the line, which lights up under a dragged card and takes it.</summary>
sealed class CardSlot : Component, IDropHandler, IHoverHandler
{
    public required Gallery.Place Place;
    public required SceneObject Lit;

    public void PointerEntered(PointerEvent pointer) => Lit.SetActive(CardOf(pointer) is not null);
    public void PointerExited(PointerEvent pointer) => Lit.SetActive(false);

    public void Drop(PointerEvent pointer)
    {
        Lit.SetActive(false);
        if (CardOf(pointer) is { } card) Owner.Above<Gallery>()!.Put(card.Player, Place);
    }

    static DraggedCard? CardOf(PointerEvent pointer) => pointer.Dragged?.Get<DraggedCard>() is { IsOut: true } card ? card : null;
}
