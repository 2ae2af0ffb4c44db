namespace ZazovaZido;

/// <summary>A place in the line. Choosing it selects its player, unless a card is carried, which is then put down.</summary>
public sealed class LinePlaceToggle : Toggle
{
    public required DragDropPlayerContainer Container;

    protected override bool Submit()
    {
        if (DragDropPlayerContainer.DragContainer?.Carried is null) return base.Submit();
        Container.PickUpOrPutDown();
        return true;
    }
}
