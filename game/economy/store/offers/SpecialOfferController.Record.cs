using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;

namespace ZazovaZido;

public sealed partial class SpecialOfferController
{
    /// <summary>The offers that the player has had. The names of the class and of its fields are a format.</summary>
    [Serializable]
    public sealed class SaveStructure : IDataObject
    {
        public bool OfferTriggered;

        /// <summary>When the last offer began, in seconds since 2001.</summary>
        public double OfferTriggeredTime;
        public bool OfferPurchased;
        public string? ActiveOfferId;

        /// <summary>A record from the time of a single offer has neither, and is known by that.</summary>
        public List<string>? CompletedOfferIds, PurchasedOfferIds;

        public void InitialiseToDefaults(object? parentObject)
        {
            OfferTriggered = false;
            OfferTriggeredTime = 0;
            OfferPurchased = false;
            ActiveOfferId = null;
            CompletedOfferIds = [];
            PurchasedOfferIds = [];
        }

        /// <summary>The offer is never made again. Another one that runs goes on.</summary>
        public void End(string offerId, bool purchased)
        {
            CompletedOfferIds ??= [];
            PurchasedOfferIds ??= [];
            CompletedOfferIds.Add(offerId);
            if (purchased) PurchasedOfferIds.Add(offerId);
            if (offerId != ActiveOfferId) return;
            ActiveOfferId = "";
            OfferTriggered = false;
        }
    }

    const string OriginalOfferId = "original";

    public int OriginalOfferDurationSeconds => KeyValues.GetKeyValue("specialPack01Length", 0);

    /// <summary>What a record says of the single offer that there once was is taken for the first of the list.</summary>
    public void UpgradeOldSave()
    {
        var first = OfferInfo.FirstOrDefault();
        if (SaveData.OfferTriggered)
        {
            SaveData.ActiveOfferId = first?.UniqueId ?? OriginalOfferId;
            double end = SaveData.OfferTriggeredTime + (first?.DurationSeconds ?? OriginalOfferDurationSeconds);
            if (SaveData.OfferPurchased || Now >= end) SaveData.End(SaveData.ActiveOfferId, SaveData.OfferPurchased);
        }
        Save();
    }
}
