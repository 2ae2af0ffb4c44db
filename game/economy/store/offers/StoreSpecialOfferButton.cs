namespace ZazovaZido;

/// <summary>The pack of the running special offer, and how long it is still to be had.</summary>
public sealed class StoreSpecialOfferButton : Component
{
    const float RefreshSeconds = 1;

    public required Text Timer;
    public Image? PackImage;

    public void Refresh() => Timer.Value = SpecialOfferController.Instance?.TimeRemaining.GetCountdownString() ?? "";

    protected override void WhenEnabled()
    {
        Repeat(Refresh, delay: 0, RefreshSeconds).UntilHidden();
        if (SpecialOfferController.Instance?.FindActiveOffer() is { } offer)
            PackImage?.Sprite = MenuAssetReferences.Instance.GetPackSprite(offer.RewardPackVirtualItemInfo);
    }
}
