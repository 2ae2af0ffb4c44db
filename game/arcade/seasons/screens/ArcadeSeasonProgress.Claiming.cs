/*
 * Turns clicks on the track into claims or into a purchase popup. A click that collects generates
 * the tracks anew and checks them against the player's record, not against what the cards show.
 * AwardRewards then makes the claim; the cards are not touched here, but redrawn when the season
 * controller announces changed data.
 */
using static ZazovaZido.Metrics;

namespace ZazovaZido;

// Collecting rewards, and the ways to the two purchases.
public sealed partial class ArcadeSeasonProgress
{
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public required ArcadeSeasonPassPurchasePopup SeasonPassPopup;
    public required ArcadeSeasonLevelsPurchasePopup SeasonLevelsPopup;
    public required SceneObject BuyElitePassButtonBox, BuySeasonLevelsButtonBox;
    public required Button CollectRewardsButton;

    public void OnRewardButtonClick(SeasonLevel level)
    {
        if (_currentSeasonPassEntry is not { } entry) return;
        var tracks = SeasonTracks.Of(entry);
        // An elite reward that is not ready leads to the offer of the pass, which opens only while
        // the elite track is locked. An empty level does nothing.
        if (tracks.IsUnclaimed(level, Progress))
        {
            Seasons.Report(ObjectiveActionType.ClaimIndividual, forced: false, entry);
            AwardRewards(entry, [level]);
        }
        else if (level.Elite && tracks[level] is not null) OnSeasonPassButtonClick();
    }

    public void OnRewardAllUnclaimedButtonClick()
    {
        if (_currentSeasonPassEntry is not { } entry) return;
        AwardRewards(entry, SeasonTracks.Of(entry).GetUnclaimed(Progress));
        Seasons.Report(ObjectiveActionType.Claim, forced: false, entry);
    }

    public void OnSeasonPassButtonClick()
    {
        if (Progress is not { EliteTrackUnlocked: false }) return;
        SeasonPassPopup.SeasonPassEntry = _currentSeasonPassEntry;
        Navigation.PopupShow(SeasonPassPopup.Owner);
    }

    public void OnBonusLevelsButtonClick()
    {
        SeasonLevelsPopup.SeasonPassEntry = _currentSeasonPassEntry;
        Navigation.PopupShow(SeasonLevelsPopup.Owner);
    }

    /// <summary>
    /// Claim runs first, being an argument, and the popup shows what it returned.
    /// </summary>
    void AwardRewards(SeasonPassEntry entry, List<SeasonLevel> levels) =>
        CurrencyReceivedPopup.ShowSeasonRewards(entry.SeasonPass, Seasons.Claim(entry, levels));
}
