/*
 * Wraps each purchase made in game currency in a Purchase for PurchaseConfirmPopup: an ID, words,
 * a picture, a price, a test of whether the offer still stands, and the buying method to run on
 * consent. The buying methods check or price again for themselves, because time passes between the
 * question and the answer.
 */
using Nimbar.Economy;
using static ZazovaZido.FeaturedStoreController;
using static ZazovaZido.PurchaseConfirmPopup;

namespace ZazovaZido;

// What the buttons do: they ask before they buy, and each question goes away with its offer.
public sealed partial class StoreFeatured
{
    const string NewOffersPicture = "Seasons/clock";

    public required PurchaseConfirmPopup PurchaseConfirmPopup;

    public void AskForRefreshItem(int index)
    {
        var offer = Featured.Data.RefreshItems[index];
        // A bought offer, or one whose exchange can't be found, asks nothing.
        if (offer.Bought || ExchangeOf(offer) is not { } exchange) return;
        var reward = offer.Reward;
        var picture = reward.RewardType == GameMode.Reward.RewardTypes.Character
            ? Collection.GetSpriteFromPlayerID(reward.PlayerId)
            : MenuAssetReferences.Instance.GetCurrencyIcon(offer.CurrencyID);
        string goods = $"{NameText[index].Value} x{reward.Amount.GetLocalisedString()}";
        PurchaseConfirmPopup.Ask(new Purchase(exchange.ID, goods, picture,
            exchange.TakenCurrency, IsOffered, () => OnBuyRefreshItemPressed(index)));

        // Looks the slot up again, since a new draw or a reload replaces the entry that was read
        // above. A new entry with the same exchange still counts as the same offer.
        bool IsOffered() => Featured.Data.RefreshItems[index] is { Bought: false } now && ExchangeOf(now) == exchange;
    }

    public void AskForNewOffers()
    {
        // The button's own text takes the price here; the question carries the price separately,
        // so it is left empty and the spare space trimmed.
        string words = Localisation.Format("ArcadeStore/RefreshStoreItems", "").Trim();
        // A timed draw moves the expiry time, which withdraws the question.
        long end = Featured.Data.ExpiryTime;
        PurchaseConfirmPopup.Ask(new Purchase(kStoreRefreshPurchaseName, words,
            SeasonPassController.LoadSprite(NewOffersPicture), GenerateStoreRefreshCurrency(),
            () => Featured.Data.ExpiryTime == end, OnBuyRefreshRefreshItems));
    }

    /// <summary>For real money, the platform's store asks.</summary>
    public void AskForLastSeasonPlayer()
    {
        // Kept for the test below, so that the question lapses if somebody else gets featured.
        int playerId = Featured.FeaturedPlayerUnlockID;
        if (Featured.IsFeaturedPlayerSoldForMoney) BuyLastSeasonPlayer();
        else if (Collection.GetCollectionPlayerFromID(playerId) is { } character)
        {
            PurchaseConfirmPopup.Ask(new Purchase(kPlayerPurchaseName, character.FirstName ?? "",
                Collection.GetSpriteFromPlayerID(playerId), GeneratePlayerCurrency(),
                () => Featured.FeaturedPlayerUnlockID == playerId, BuyLastSeasonPlayer));
        }
    }

    public void AskForElitePass() =>
        PurchaseConfirmPopup.Ask(ArcadeSeasonPassPurchasePopup.PurchaseOf(Seasons.SeasonPassVItemInfo, BuyElitePass));

    public void AskForElitePlusPass() =>
        PurchaseConfirmPopup.Ask(ArcadeSeasonPassPurchasePopup.PurchaseOf(Seasons.SeasonPassPlusVItemInfo, BuyElitePlusPass));
}
