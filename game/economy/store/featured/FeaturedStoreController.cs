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

    /// <summary>The player has got tokens of a character who is on offer, here or elsewhere.</summary>
    bool _hasNewTokens = true;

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
            Data.RefreshItems[index] = tokens ? OfferAnyTokens() : OfferShards();
            noShards |= !tokens;
        }
        Save();
    }

    protected override void Established()
    {
        Listen(DataObjectManager.OnDataObjectsReloaded, OnReloadCloudSaveRequired);
        Listen(InAppPurchase.Events.OnBuySuccess, OnBuySuccess);
        Listen(Currency.Events.OnBalanceChange, (currency, _, _) =>
            _hasNewTokens |= Data.RefreshItems.Exists(offer => offer.CurrencyID == currency?.ID));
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
        if (_hasNewTokens) ReplaceUselessOffers();
        _hasNewTokens = false;
    }

    /// <summary>Whoever lacks fewer tokens than are on offer finds the smaller amount, or somebody else's tokens.</summary>
    void ReplaceUselessOffers()
    {
        bool changed = false;
        for (int index = 0; index < Data.RefreshItems.Count; index++)
        {
            var offer = Data.RefreshItems[index];
            if (offer.Bought || offer.Reward.RewardType != RewardTypes.Character) continue;
            var character = Collection.GetCollectionPlayerFromID(offer.Reward.PlayerId)!;
            int missing = Collection.GetMissingTokens(character);
            if (missing >= offer.Reward.Amount) continue;
            var better = missing == 0 ? OfferAnyTokens() : OfferTokens(character);
            if (better.ExchangeID == offer.ExchangeID) continue;
            Data.RefreshItems[index] = better;
            changed = true;
        }
        if (changed) Save();
    }

    /// <summary>An update has taken the character out of the game, and his tokens with him.</summary>
    static bool IsGone(RefreshReward offer) => offer.Reward.RewardType == RewardTypes.Character
        && Collection.GetCollectionPlayerFromID(offer.Reward.PlayerId) is null;

    static bool Draws(string chanceKey, int usualChance) => Rng.Range(0, Percent) < KeyValues.GetKeyValue(chanceKey, usualChance);

    /// <summary>
    /// Of those whom the player doesn't own, only the common and rare ones are for sale. Whoever lacks fewer tokens than are sold
    /// at once comes last, and nobody is left once all have theirs.
    /// </summary>
    static HockeyPlayerData? DrawCharacter()
    {
        var characters = Collection.GetGoalieLessPlayerCollection().FindAll(character => !Collection.HasAllTokens(character)
            && (!IsLocked(character) || character.ArcadeAttributes.Rarity is RarityType.Common or RarityType.Rare));
        var takers = characters.FindAll(character => Collection.GetMissingTokens(character) >= SmallestOffer(character));
        if (takers is not []) characters = takers;
        var owned = characters.FindAll(character => !IsLocked(character));
        var strangers = characters.FindAll(character => IsLocked(character));
        bool prefersOwned = Draws("featureTabPlayerOwnedChance", DefaultOwnedChance);
        var candidates = strangers is [] || (prefersOwned && owned is not []) ? owned : strangers;
        return candidates is [] ? null : candidates[Rng.Range(0, candidates.Count)];
    }

    static long SmallestOffer(HockeyPlayerData character) =>
        Collection.GetPlayerCurrency(character.PlayerId)!.GetCurrencyExchange(0)!.GivenCurrency.Amount;

    static RefreshReward OfferAnyTokens() => DrawCharacter() is { } character ? OfferTokens(character) : OfferShards();

    static RefreshReward OfferTokens(HockeyPlayerData character) => Offer(Collection.GetPlayerCurrency(character.PlayerId)!,
        new() { RewardType = RewardTypes.Character, Rarity = character.ArcadeAttributes.Rarity, PlayerId = character.PlayerId },
        Collection.GetMissingTokens(character));

    static RefreshReward OfferShards() => Offer(GetShardCurrency()!, new() { RewardType = RewardTypes.Shards });

    /// <param name="mostOfUse">The larger amount is for whoever has a use for all of it.</param>
    static RefreshReward Offer(Currency currency, GameMode.Reward reward, int mostOfUse = int.MaxValue)
    {
        bool isLarge = Rng.Range(0, Percent) <= KeyValues.GetKeyValue("featureTabHighValue", DefaultHighValue);
        var exchange = currency.GetCurrencyExchange(isLarge ? 1 : 0)!;
        if (exchange.GivenCurrency.Amount > mostOfUse) exchange = currency.GetCurrencyExchange(0)!;
        reward.Amount = (int)exchange.GivenCurrency.Amount;
        return new() { Reward = reward, CurrencyID = currency.ID, ExchangeID = exchange.ID };
    }
}
