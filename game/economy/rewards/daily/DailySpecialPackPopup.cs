/*
 * Shows the least cash and pucks of a special pack and trades the pack for a rewarded advert.
 * Enabling it records the day and fills in the contents; the button only starts the advert. The
 * pack opens when the matching reward event arrives, while a failed advert just closes the popup.
 */
using Nimbar.Cloud;
using static ZazovaZido.AdvertisementPlacement;

namespace ZazovaZido;

/// <summary>The special pack that the club is offered once a day, with the least that is in it.</summary>
public sealed class DailySpecialPackPopup : AdvertPackPopup
{
    const string Location = "SpecialDailyPackPopup";

    /// <summary>The placement of its advert, and what that calls its reward.</summary>
    public required string PlacementName, RewardId;
    public Pack.PackType RewardPackType;
    public Text? CashAmount, PucksAmount;
    public required Image PackImage;

    /// <summary>Opening the popup uses the day up.</summary>
    public bool DailySpecialPackReadyToUnlockViaAd => PlacementName is not ""
        && FreeRewardsController.Instance?.Progress.DailySpecialPackPopupLastShown < CloudServices.DaysSinceInstall
        && IsReady(PlacementName);

    public override void OnButtonOpenPack() =>
        AdvertisementController.Instance?.ShowAd(PlacementName, Location, allowConsentPrompt: true);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Listen(RewardGivenEvent, OnRewardGiven);
        // Shown on day 5, this stores 5, so 5 < 5 keeps the offer shut until day 6. The initial -1
        // lets it open on day 0.
        FreeRewardsController.Instance?.Progress.DailySpecialPackPopupLastShown = CloudServices.DaysSinceInstall;
        FreeRewardsController.Instance?.Save();
        if (FranchiseTeamManager.Instance!.PackDefinitions?.FindRow(RewardPackType, Club.Data.Tier) is not { } contents) return;
        CashAmount?.Value = $"x{contents.CashLower.GetLocalisedString()}";
        PucksAmount?.Value = $"x{contents.PucksLower.GetLocalisedString()}";
        PackImage.Sprite = MenuAssetReferences.Instance.GetPackSprite(RewardPackType);
    }

    protected override void OnRewardedAdShowCompleted(bool success)
    {
        // Success leaves the popup enabled, because hiding it ends its listening and OnRewardGiven
        // has yet to open the pack.
        if (!success) Hide();
    }

    void OnRewardGiven(AdvertisementPlacement placement, AdRewardType type, string identifier, int amount)
    {
        // The event also reports rewards of other placements, so the identifier must match too.
        if (type != AdRewardType.GameCustom || identifier != RewardId) return;
        OpenPack(RewardPackType);
        Hide();
    }
}
