using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;
using Nimbar.Networking;

namespace ZazovaZido;

/// <summary>Knows the special offers, which of them runs, and which the player has had.</summary>
public sealed partial class SpecialOfferController : Singleton<SpecialOfferController>
{
    public const string kFilename = "SpecialOffer";

    /// <summary>The first that is ready is made first.</summary>
    public List<SpecialOffer> OfferInfo = [];

    readonly HeldRecord<SaveStructure> _saveData = new();

    public SaveStructure SaveData => _saveData.Data;

    /// <summary>An offer is made only once, so it waits until the player could pay for it.</summary>
    public bool CanTriggerOffer => Reachability.IsReachable
        && FindOfferReadyToTrigger() is { LocalisedPriceString: not "", VirtualItemInAppPurchase: { } purchase }
        && purchase.IsWithinPurse();
    public bool ShouldShowPopup => !SaveData.OfferTriggered && CanTriggerOffer;

    /// <summary>Asking ends an offer whose time is up.</summary>
    public bool OfferActive
    {
        get
        {
            if (FindActiveOffer() is not { } offer) return false;
            FollowClockBack();
            bool running = Now < EndOf(offer);
            if (!running) SetOfferExpired();
            return running;
        }
    }

    public int SecondsRemaining => OfferActive && FindActiveOffer() is { } offer ? Math.Max(0, (int)(EndOf(offer) - Now)) : 0;
    public TimeSpan TimeRemaining => TimeSpan.FromSeconds(SecondsRemaining);

    // Of the offer that runs.
    public string LocalisedPriceString => FindActiveOffer()?.LocalisedPriceString ?? "";
    public VirtualItemInfo? VirtualItemInfo => FindActiveOffer()?.VirtualItemInfo;
    public VirtualItemInAppPurchase? VirtualItemInAppPurchase => FindActiveOffer()?.VirtualItemInAppPurchase;
    public VirtualItemInfo? RewardPackVirtualItemInfo => FindActiveOffer()?.RewardPackVirtualItemInfo;
    public VirtualItemReward? RewardPack => FindActiveOffer()?.RewardPack;
    public CurrencyReward? RewardCash => FindActiveOffer()?.RewardCash;
    public CurrencyReward? RewardPucks => FindActiveOffer()?.RewardPucks;

    static double Now => TimeHelpers.SecondsSinceEpoch;

    public void AwardCurrencyRewards() => FindActiveOffer()?.AwardCurrencyRewards();

    public SpecialOffer? FindActiveOffer() => OfferInfo.Find(offer => offer.UniqueId == SaveData.ActiveOfferId);

    public SpecialOffer? FindOfferByIAPName(string? iapName) =>
        string.IsNullOrEmpty(iapName) ? null : OfferInfo.Find(offer => offer.ItemIAPName == iapName);

    public SpecialOffer? FindOfferReadyToTrigger()
    {
        FollowClockBack();
        return OfferInfo.Find(offer =>
            offer.UniqueId != SaveData.ActiveOfferId && !HasSeenOffer(offer.UniqueId) && offer.CanTriggerOffer);
    }

    public bool HasSeenOffer(string offerId) => SaveData.CompletedOfferIds?.Contains(offerId) == true;
    public bool HasPurchasedOffer(string offerId) => SaveData.PurchasedOfferIds?.Contains(offerId) == true;

    /// <summary>Starts the countdown of the first offer that is ready. The answer is always false.</summary>
    public bool TriggerOffer()
    {
        if (FindOfferReadyToTrigger() is { } offer) SaveData.ActiveOfferId = offer.UniqueId;
        SaveData.OfferTriggered = true;
        SaveData.OfferTriggeredTime = Now;
        SaveData.OfferPurchased = false;
        Save();
        return false;
    }

    public void SetOfferExpired()
    {
        if (string.IsNullOrEmpty(SaveData.ActiveOfferId)) return;
        SaveData.End(SaveData.ActiveOfferId, purchased: false);
        Save();
    }

    public void OnPurchasedOffer(string? offerId)
    {
        if (!string.IsNullOrEmpty(offerId)) SaveData.End(offerId, purchased: true);
        SaveData.OfferPurchased = true;
        Save();
    }

    public void Load()
    {
        _saveData.Load(kFilename);
        if (SaveData.PurchasedOfferIds is null)
        {
            SaveData.PurchasedOfferIds = [];
            UpgradeOldSave();
        }

        // What an update has dropped would run for ever, and hold up all that come after it.
        if (FindActiveOffer() is null) SaveData.OfferTriggered = false;
    }

    public void Save() => _saveData.Save(reload: Load);

    protected override void Established()
    {
        Listen(DataObjectManager.OnDataObjectsReloaded, OnReloadCloudSaveRequired);
        Load();
    }

    void OnReloadCloudSaveRequired() => Load();

    double EndOf(SpecialOffer offer) => SaveData.OfferTriggeredTime + offer.DurationSeconds;

    /// <summary>An offer begun on a device whose clock is years ahead would hold up the others for all those years.</summary>
    void FollowClockBack()
    {
        if (SaveData.OfferTriggeredTime <= Now) return;
        SaveData.OfferTriggeredTime = Now;
        Save();
    }
}
