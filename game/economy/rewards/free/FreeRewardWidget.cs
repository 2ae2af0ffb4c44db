/*
 * Base of the free reward entries, which supply a configuration, a placement and a Refresh that
 * picks the panel. Initialise must run before a press, as it stores the popup that the press
 * writes to. While enabled, the widget repeats Refresh, so changes in the advert or the reward
 * show without an event.
 */
namespace ZazovaZido;

/// <summary>A reward of the <see cref="FreeRewardsPopup"/>, with one of several panels that say whether it can be had.</summary>
public abstract class FreeRewardWidget : Component
{
    const string Location = "FreeRewardPopup";
    const float RefreshSeconds = 1;

    public required SceneObject WatchVideo, NoAdsAvailable, FetchingAd;
    public required Text RewardValue;

    FreeRewardsPopup? _freeRewardsPopup;
    SceneObject? _shownPanel;

    public abstract FreeRewardConfiguration Configuration { get; }
    public abstract string AdPlacementName { get; }
    public bool AdAvailable => FreeRewardsController.IsAdAvailable(AdPlacementName);

    protected static FreeRewardsController Rewards => FreeRewardsController.Instance!;

    public abstract void Refresh();

    public void ShowWatchVideo() => ShowOnly(WatchVideo);
    public void ShowNoAdsAvailable() => ShowOnly(NoAdsAvailable);
    public void ShowFetchingAd() => ShowOnly(FetchingAd);

    public void Initialise(FreeRewardsPopup popup)
    {
        _freeRewardsPopup = popup;
        Refresh();
    }

    public void OnWatchVideoPressed()
    {
        // The panel can be out of date by up to a refresh interval, so availability is checked
        // again.
        if (!AdAvailable) return;
        _freeRewardsPopup!.MostRecentRewardedAdWasShortTerm = this is FreeRewardShortTerm;
        AdvertisementController.Instance!.ShowAd(AdPlacementName, Location, allowConsentPrompt: true);
        ShowFetchingAd();
    }

    protected override void WhenEnabled() => Repeat(Refresh, RefreshSeconds, RefreshSeconds).UntilHidden();

    /// <summary>All panels start hidden.</summary>
    protected void ShowOnly(SceneObject panel)
    {
        // Refresh often asks for the panel that is already up; the comparison keeps that one from
        // being switched off and on.
        if (panel != _shownPanel) _shownPanel?.SetActive(false);
        _shownPanel = panel;
        panel.SetActive(true);
    }

    protected void ShowAdvertState()
    {
        // This state belongs to the shared advert controller, so one advert being fetched or shown
        // puts every widget that gets here on the fetching panel, whatever its own placement.
        if (AdvertisementController.Instance is { IsFetchingRewardedAd: true } or { IsAdShowing: true }) ShowFetchingAd();
        else if (AdAvailable) ShowWatchVideo();
        else ShowNoAdsAvailable();
    }

    /// <summary>Writes the amount, and gives the picture.</summary>
    protected Sprite? Describe()
    {
        // A pack has no payment and so reads 1.
        RewardValue.Value = $"{Configuration.Payment?.Amount ?? 1}";
        return Configuration.GetIcon(MenuAssetReferences.Instance, Rewards.PackType);
    }
}
