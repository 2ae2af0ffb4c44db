namespace ZazovaZido;

/// <summary>Tells a player who has taken the store's daily pack before that it can be had again.</summary>
public sealed class DailyBonusReadyPopup : AdvertPackPopup
{
    public const string kShowDailyBonusReadyPopupWhenReady = "ShowDailyBonusReadyPopupWhenReady";
    public const string PlacementName = "PlayerStoreDaily";

    /// <summary>A preference, which is on until the popup is first shown.</summary>
    public static bool ShowDailyBonusReadyPopupWhenReady
    {
        get
        {
            if (!Preferences.Has(kShowDailyBonusReadyPopupWhenReady)) ShowDailyBonusReadyPopupWhenReady = true;
            return Preferences.GetInt(kShowDailyBonusReadyPopupWhenReady) == 1;
        }
        set
        {
            Preferences.SetInt(kShowDailyBonusReadyPopupWhenReady, value ? 1 : 0);
            Preferences.Flush();
        }
    }

    /// <summary>The player wants to be told, and the advert can be watched.</summary>
    public static bool IsDue => ShowDailyBonusReadyPopupWhenReady && IsReady(PlacementName);

    public override void OnButtonOpenPack()
    {
        ShowDailyBonusReadyPopupWhenReady = true;
        AdvertisementController.Instance?.ShowAd(PlacementName, nameof(DailyBonusReadyPopup), allowConsentPrompt: true);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ShowDailyBonusReadyPopupWhenReady = false;
    }

    protected override void OnRewardedAdShowCompleted(bool success)
    {
        if (success) OpenPack(Pack.PackType.Club);
        Hide();
    }
}
