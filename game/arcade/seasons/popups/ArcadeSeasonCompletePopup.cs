using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>Looks back on a season that has ended, pays what was left in it, and closes its record.</summary>
public sealed class ArcadeSeasonCompletePopup : ArcadeSeasonPopup
{
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public required SceneObject ContinueButton, CollectButton;
    public required Text StarsText;

    List<SeasonLevel> _rewardIndexes = [];

    public void OnContinueButtonClick()
    {
        if (Seasons.Data.PreviousSeasonID is { Length: > 0 } ended) Seasons.Data.RemoveSeason(ended);
        Seasons.Data.PreviousSeasonID = null;
        Seasons.Save();
        MenuNavigation.ClosePopup();
    }

    public void OnCollectRewardsButtonClick()
    {
        if (_rewardIndexes is [] || SeasonPassEntry is not { } entry) return;
        var record = Seasons.Data;
        var paid = Seasons.Claim(entry, _rewardIndexes);
        Seasons.Report(ObjectiveActionType.Claim, forced: true, entry);

        // A newer record has replaced the claim. The season stays open in it, and the hub asks again.
        if (paid is null && Seasons.Data != record) MenuNavigation.ClosePopup();
        else OnContinueButtonClick();
        CurrencyReceivedPopup.ShowSeasonRewards(entry.SeasonPass, paid);
    }

    protected override void WhenEnabled()
    {
        StarsText.Set(SeasonProgressData?.RewardStarsEarned ?? 0);
        _rewardIndexes = SeasonPassEntry is { } entry ? SeasonTracks.Of(entry).GetUnclaimed(SeasonProgressData) : [];
        ContinueButton.SetActive(_rewardIndexes is []);
        CollectButton.SetActive(_rewardIndexes is not []);
        Seasons.Report(ObjectiveActionType.SeasonComplete, forced: false, SeasonPassEntry);
    }

    protected override void WhenDisabled() => _rewardIndexes = [];

    /// <summary>Merely closed, it would come straight back.</summary>
    protected override void Step()
    {
        if (!MenuNavigation.TakeBackKey(Owner)) return;
        if (_rewardIndexes is []) OnContinueButtonClick();
        else OnCollectRewardsButtonClick();
    }
}
