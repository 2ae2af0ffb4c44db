namespace ZazovaZido;

/// <summary>A place in the line. Choosing it selects its player, unless a card is carried, which is then put down.</summary>
public sealed class LinePlaceToggle : Toggle
{
    public required DragDropPlayerContainer Container;

    /// <summary>The place's name, and what stands there while its player is weaker than he would be in his own.</summary>
    public SceneObject? NamePlate, OutOfPlaceNotice;

    public void ShowOutOfPlace(bool isOutOfPlace)
    {
        NamePlate?.SetActive(!isOutOfPlace);
        OutOfPlaceNotice?.SetActive(isOutOfPlace);
    }

    protected override bool Submit()
    {
        if (DragDropPlayerContainer.DragContainer?.Carried is null) return base.Submit();
        Container.PickUpOrPutDown();
        return true;
    }
}
