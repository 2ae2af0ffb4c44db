namespace ZazovaZido;

/// <summary>The key that picks up and puts down a card, also in the line, where the confirming key selects him.</summary>
public sealed class PickUpKey : Component
{
    public required FocusScope Scope;

    protected override void Step()
    {
        if (!Input.WentDown(Key.X) && !Input.WentDown(Key.PadWest)) return;
        if (Scope.Selected is not { IsSelected: true, IsUsable: true, Owner: var place }) return;
        place.Get<DragDropPlayerContainer>()?.PickUpOrPutDown();
        place.Get<SellPlayerArea>()?.PutDown();
    }
}
