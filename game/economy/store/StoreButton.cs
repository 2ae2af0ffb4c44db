namespace ZazovaZido;

/// <summary>A hub's way into the store, which looks different while a special offer runs.</summary>
public sealed class StoreButton : HubButton
{
    const float RefreshSeconds = 1;

    public required SceneObject StoreItemsContainer, SpecialOfferContainer;

    public override void Refresh()
    {
        bool onOffer = SpecialOfferController.Instance?.OfferActive == true;
        SpecialOfferContainer.SetActive(onOffer);
        StoreItemsContainer.SetActive(!onOffer);
    }

    protected override void WhenEnabled() => Repeat(Refresh, delay: 0, RefreshSeconds).UntilHidden();
}
