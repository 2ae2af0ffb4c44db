using Nimbar.Cloud.CloudSaveData;
using Nimbar.Device;
using Nimbar.Economy;
using static ZazovaZido.GameMode.Reward;
using static ZazovaZido.HockeyConstants;
using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

/// <summary>Keeps the store's changing offers, draws new ones when their time is up, and features a character.</summary>
public sealed partial class FeaturedStoreController : Singleton<FeaturedStoreController>
{
    const int Percent = 100;
    const int DefaultSlotSeconds = 60, DefaultTokenChance = 50, DefaultOwnedChance = 50, DefaultHighValue = 20;

    public int NumberOfRefreshRewards = 2;

    int _slotSeconds;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    /// <summary>No offers last longer than their slot, unless a device whose clock is ahead has drawn them.</summary>
    bool AreOffersStale => Data.RefreshItems is [] || SecondsLeft < 0 || SecondsLeft > _slotSeconds;
    long SecondsLeft => Data.ExpiryTime - ObjectiveManager.SecondsSince2001();

    public static DateTime GetDateFromTimeStamp(long secondsSince2001) => ObjectiveManager.GetDateFromTimeStamp(secondsSince2001);

    public TimeSpan GetDailyTimeRemaining()
    {
        var remaining = GetDateFromTimeStamp(Data.ExpiryTime) - Timing.CurrentTime;
        return remaining > TimeSpan.Zero ? remaining : TimeSpan.Zero;
    }

    /// <summary>For a refresh that was bought: the time runs on, and the next one costs more.</summary>
    public void ForceGenerateRefreshItems() => GenerateRefreshItems(force: true);

    public void GenerateRefreshItems(bool force)
    {
        _slotSeconds = KeyValues.GetKeyValue("featureTabSlotDuration", DefaultSlotSeconds);
        if (!force && !AreOffersStale) return;

        Data.RefreshBoughtCount = force ? Data.RefreshBoughtCount + 1 : 0;
        if (!force) Data.ExpiryTime = ObjectiveManager.SecondsSince2001() + _slotSeconds;
        while (Data.RefreshItems.Count < NumberOfRefreshRewards) Data.RefreshItems.Add(new());

        bool noShards = Collection.GetNumPlayersAboveLevel(kMinShardsPlayerLevel) == 0;
        for (int index = 0; index < NumberOfRefreshRewards; index++)
        {
            // Despite its name the key is the chance of tokens.
            bool tokens = Draws("featureTabShardChance", DefaultTokenChance) || noShards;
            Data.RefreshItems[index] = tokens && DrawCharacter() is { } character ? OfferTokens(character) : OfferShards();
            noShards |= !tokens;
        }
        Save();
    }

    protected override void Established()
    {
        Listen(DataObjectManager.OnDataObjectsReloaded, OnReloadCloudSaveRequired);
        Listen(InAppPurchase.Events.OnBuySuccess, OnBuySuccess);
        Load();
    }

    protected override void Started()
    {
        Listen(Seasons.OnSeasonChange, OnSeasonChange);
        GenerateRefreshItems(force: false);
        ChoosePriceMode();
    }

    protected override void Step()
    {
        if (AreOffersStale) GenerateRefreshItems(force: false);
    }

    /// <summary>An update has taken the character out of the game, and his tokens with him.</summary>
    static bool IsGone(RefreshReward offer) => offer.Reward.RewardType == RewardTypes.Character
        && Collection.GetCollectionPlayerFromID(offer.Reward.PlayerId) is null;

    static bool Draws(string chanceKey, int usualChance) => Rng.Range(0, Percent) < KeyValues.GetKeyValue(chanceKey, usualChance);

    /// <summary>
    /// Of those whom the player doesn't own, only the common and rare ones are for sale. Nobody is left once all have their
    /// tokens.
    /// </summary>
    static HockeyPlayerData? DrawCharacter()
    {
        var characters = Collection.GetGoalieLessPlayerCollection().FindAll(character => !Collection.HasAllTokens(character));
        var owned = characters.FindAll(character => !IsLocked(character));
        var strangers = characters.FindAll(
            character => IsLocked(character) && character.ArcadeAttributes.Rarity is RarityType.Common or RarityType.Rare);
        bool prefersOwned = Draws("featureTabPlayerOwnedChance", DefaultOwnedChance);
        var candidates = strangers is [] || (prefersOwned && owned is not []) ? owned : strangers;
        return candidates is [] ? null : candidates[Rng.Range(0, candidates.Count)];
    }

    static RefreshReward OfferTokens(HockeyPlayerData character) => Offer(Collection.GetPlayerCurrency(character.PlayerId)!,
        new() { RewardType = RewardTypes.Character, Rarity = character.ArcadeAttributes.Rarity, PlayerId = character.PlayerId });

    static RefreshReward OfferShards() => Offer(GetShardCurrency()!, new() { RewardType = RewardTypes.Shards });

    static RefreshReward Offer(Currency currency, GameMode.Reward reward)
    {
        bool isLarge = Rng.Range(0, Percent) <= KeyValues.GetKeyValue("featureTabHighValue", DefaultHighValue);
        var exchange = currency.GetCurrencyExchange(isLarge ? 1 : 0)!;
        reward.Amount = (int)exchange.GivenCurrency.Amount;
        return new() { Reward = reward, CurrencyID = currency.ID, ExchangeID = exchange.ID };
    }
}
