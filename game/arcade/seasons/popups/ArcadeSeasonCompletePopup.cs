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
        Seasons.Data.TurnToUnpaidSeason(Seasons.SeasonCollection);
        Seasons.Save();
        MenuNavigation.ClosePopup();
    }

    public void OnCollectRewardsButtonClick()
    {
        if (_rewardIndexes is [] || SeasonPassEntry is not { } entry) return;
        var paid = Seasons.Claim(entry, _rewardIndexes);
        Seasons.Report(ObjectiveActionType.Claim, forced: true, entry);

        // The claim was not stored. The season stays open with its rewards, and the hub asks again.
        if (paid is null) MenuNavigation.ClosePopup();
        else OnContinueButtonClick();
        CurrencyReceivedPopup.ShowSeasonRewards(entry.SeasonPass, paid);
    }

    protected override void WhenEnabled()
    {
        StarsText.Set(SeasonProgressData?.RewardStarsEarned ?? 0);
        _rewardIndexes = SeasonPassEntry is { } entry ? Payable(SeasonTracks.Of(entry)) : [];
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

    List<SeasonLevel> Payable(SeasonTracks tracks) =>
        tracks.GetUnclaimed(SeasonProgressData).FindAll(level => SeasonCompositeReward.CanAward(tracks[level]!));
}
