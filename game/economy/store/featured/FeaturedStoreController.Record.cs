using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

public sealed partial class FeaturedStoreController
{
    /// <summary>One of the changing offers: some tokens of a character, or some shards.</summary>
    [Serializable]
    public sealed class RefreshReward
    {
        public GameMode.Reward Reward = new();
        public bool Bought;

        /// <summary>The currency that it gives, and the exchange through which that is bought.</summary>
        public string CurrencyID = "", ExchangeID = "";
    }

    /// <summary>What the featured tab has on offer. The names of the classes and of their fields are a format.</summary>
    [Serializable]
    public sealed class SaveData : IDataObject
    {
        public List<RefreshReward> RefreshItems = [];

        /// <summary>In seconds since 2001.</summary>
        public long ExpiryTime;
        public int FeaturedPlayerUnlockID;
        public string FeaturedPlayerSeasonID = "";

        /// <summary>How the featured character is paid for: 0 is not chosen yet, 2 pucks, 3 real money.</summary>
        public int ShowFeaturedPlayerIAP;

        /// <summary>Since the offers last changed by themselves.</summary>
        public int RefreshBoughtCount;

        public void InitialiseToDefaults(object? parentObject)
        {
            RefreshItems = [];
            ExpiryTime = 0;
            FeaturedPlayerUnlockID = 0;
            FeaturedPlayerSeasonID = "";
            ShowFeaturedPlayerIAP = 0;
            RefreshBoughtCount = 0;
        }
    }

    public const string kDefaultSaveDataName = "featurestore";

    /// <summary>The record has been saved or loaded. Loading replaces it, so nobody may keep a part of it across this.</summary>
    public readonly Event OnDataChange = new();

    readonly HeldRecord<SaveData> _record = new();

    public SaveData Data => _record.Data;

    /// <summary>False when the user has no record yet; he then has the defaults, which the next save stores.</summary>
    public bool Load(string? filename = null)
    {
        bool wasStored = _record.Load(filename ?? kDefaultSaveDataName);
        if (Data.RefreshItems.Exists(IsGone)) Data.RefreshItems.Clear();
        if (wasStored) OnLoaded();
        return wasStored;
    }

    /// <summary>True when the record was stored. If the store holds a newer one, that replaces the changes.</summary>
    public bool Save(string? filename = null)
    {
        bool isStored = _record.Save(reload: () => Load(filename));
        OnDataChange.Raise();
        return isStored;
    }

    /// <summary>This record never waits for a signal before it is saved.</summary>
    public void SetReadyToSave() { }

    /// <summary>Saving tells the listeners.</summary>
    void OnLoaded() => Save();

    void OnReloadCloudSaveRequired() => Load();
}
