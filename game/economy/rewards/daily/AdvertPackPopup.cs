namespace ZazovaZido;

/// <summary>A popup that offers a card pack of the day for an advert.</summary>
public abstract class AdvertPackPopup : Component
{
    public required MenuNavigation MenuNavigation;
    public required PackOpening PackOpening;
    public SceneObject? TooManyPlayersPopup;

    protected static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    public abstract void OnButtonOpenPack();

    /// <summary>Less than a second's wait counts as none.</summary>
    protected static bool IsReady(string placement) => FreeRewardsController.IsAdAvailable(placement)
        && (int)AdvertisementController.Instance!.SecondsUntilAdCanBeShown(placement) == 0;

    protected abstract void OnRewardedAdShowCompleted(bool success);

    protected override void WhenEnabled() => Listen(AdProvider.RewardedAdShowCompleted, OnRewardedAdShowCompleted);
    protected override void WhenDisabled() => StopListening();
    protected void Hide() => MenuNavigation.PopupHide(Owner);

    /// <summary>The popup is long gone when the pack has been looked at, so this listener outlasts its others.</summary>
    protected void OpenPack(Pack.PackType type)
    {
        PackOpening.PackOpeningCompleteEvent.Add(this, OnPackOpeningComplete);
        PackOpening.OpenPack(type, Club.Data.Tier, Metrics.PackSource.Daily);
    }

    void OnPackOpeningComplete()
    {
        PackOpening.PackOpeningCompleteEvent.Remove(this);
        if (TooManyPlayersPopup is not null && Club.HasTooManyPlayers()) MenuNavigation.PopupShow(TooManyPlayersPopup);
    }
}
