using Nimbar.Device;
using Nimbar.Economy;

namespace ZazovaZido;

// One character of the season that ended last can be had at the fifth level in one purchase.
public sealed partial class FeaturedStoreController
{
    public const int kFeaturedCharacterLevel = 5;

    const int Nobody = 0, PriceModeChosen = 2, RealMoneyBit = 1;

    /// <summary>A character has been paid for, and has his levels. This is a copy of him as he was before.</summary>
    public readonly Event<HockeyPlayerData> OnFeaturedPlayerDelivered = new();

    int _orderedPlayerID;

    /// <summary>0 for nobody. Writing it saves.</summary>
    public int FeaturedPlayerUnlockID
    {
        get => Data.FeaturedPlayerUnlockID;
        set
        {
            Data.FeaturedPlayerUnlockID = value;
            if (value <= Nobody) Data.FeaturedPlayerSeasonID = "";
            else if (Seasons.CurrentSeasonPassEntry is { } season) Data.FeaturedPlayerSeasonID = season.SafeID;
            Save();
        }
    }

    public string FeaturedPlayerSeasonID => Data.FeaturedPlayerSeasonID;
    public bool ShowFeaturedPlayerIAP => (Data.ShowFeaturedPlayerIAP & RealMoneyBit) != 0;

    public bool IsFeaturedPlayerSoldForMoney =>
        ForcesRealMoney || (ShowFeaturedPlayerIAP && KeyValues.GetKeyValue("featureTabPlayerAllowIAP", 1) == 1);

    static SeasonPassController Seasons => SeasonPassController.Instance!;
    static bool ForcesRealMoney => KeyValues.GetKeyValue("featureTabPlayerForceIAP", 0) == 1;

    /// <summary>Features somebody who is below the level. With no such character it changes nothing and answers 0.</summary>
    public int GenerateFeaturedPlayerID()
    {
        var candidates = ForcesRealMoney
            ? Collection.GetGoalieLessPlayerCollection().Select(character => character.PlayerId)
            : Enumerable.Reverse(Seasons.LastSeasonPassEntry?.SeasonPass.FeaturedRewardPlayerIDs ?? []);
        int playerId = candidates.FirstOrDefault(IsBelowFeaturedLevel, Nobody);
        if (playerId > Nobody) FeaturedPlayerUnlockID = playerId;
        return playerId;
    }

    /// <summary>
    /// The next payment is for whoever is featured now: by the time that the platform's store answers, a new season may
    /// feature somebody else.
    /// </summary>
    public void OrderFeaturedPlayer() => _orderedPlayerID = FeaturedPlayerUnlockID;

    /// <summary>Gives the levels at once, whatever the player is looking at, so that none are lost if the game ends.</summary>
    public void DeliverFeaturedPlayer()
    {
        int playerId = _orderedPlayerID;
        _orderedPlayerID = Nobody;
        if (playerId <= Nobody) playerId = FeaturedPlayerUnlockID;
        if (playerId <= Nobody) playerId = GenerateFeaturedPlayerID();
        if (playerId <= Nobody || Collection.GetCollectionPlayerFromID(playerId) is not { } character)
        {
            Log.Error("A featured character has been paid for, but nobody is featured.");
            return;
        }
        var before = character.Copy();
        Collection.RaiseForFree(character, kFeaturedCharacterLevel);
        FeaturedPlayerUnlockID = Nobody;
        OnFeaturedPlayerDelivered.Raise(before);
    }

    public void OnSeasonChange(SeasonPassEntry? oldSeason, SeasonPassEntry? newSeason) => FeaturedPlayerUnlockID = Nobody;

    static bool IsBelowFeaturedLevel(int playerId) =>
        Collection.GetCollectionPlayerFromID(playerId)?.ArcadeAttributes.Level < kFeaturedCharacterLevel;

    void OnBuySuccess(InAppPurchase? purchase)
    {
        if (purchase?.ID == StoreFeatured.kPlayerPurchaseName) DeliverFeaturedPlayer();
    }

    /// <summary>Once for each player: half of them pay in pucks, and half in money.</summary>
    void ChoosePriceMode()
    {
        if (Data.ShowFeaturedPlayerIAP != 0) return;
        Data.ShowFeaturedPlayerIAP = PriceModeChosen | (Timing.CurrentTime.Second & RealMoneyBit);
        Save();
    }
}
