/*
 * Draws the tab from the controller's record and carries out purchases of offers and of new draws.
 * While enabled it listens to the record, the seasons, the balance and the language, and redraws
 * what each affects; a repeating call updates the countdowns. A purchase changes the record
 * through the controller, whose save raises OnDataChange and so brings the new state back to
 * RefreshItems. The slot arrays share one index with the record's RefreshItems.
 */
using Nimbar.Economy;
using static Nimbar.Economy.Currency;
using static ZazovaZido.GameMode.Reward;
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>The store's tab of the changing offers, the featured character and the season's passes.</summary>
public sealed partial class StoreFeatured : Component
{
    /// <summary>
    /// The controller compares the ID of a completed purchase with kPlayerPurchaseName, so delivery
    /// for real money depends on this exact text.
    /// </summary>
    public const string kPlayerPurchaseName = "PlayerDirectUnlockLvl5", kStoreRefreshPurchaseName = "StoreRefresh";

    const float RefreshSeconds = 1;

    public required MenuNavigation MenuNavigation;
    public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public required Template CharacterRewardPrefab, ShardsRewardPrefab;
    public required Text RemainingTimeText, RefreshPriceText;

    /// <summary>These have one entry for each offer. The overlays mark those that are bought.</summary>
    public required SceneObject[] RefreshItemContainers, Disabled;
    public required Text[] NameText, PriceText;
    public required Button[] Buttons;

    /// <summary>
    /// The widgets now in the containers, kept so that the next redraw can destroy them.
    /// </summary>
    readonly List<SceneObject> _rewards = [];

    static FeaturedStoreController Featured => FeaturedStoreController.Instance!;
    static EconomyController Economy => EconomyController.Instance!;
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    public void OnBuyRefreshItemPressed(int index)
    {
        var offer = Featured.Data.RefreshItems[index];
        // Checked again although the question checked it too, since this runs only after the
        // player has answered.
        if (offer.Bought || ExchangeOf(offer) is not { } exchange) return;
        bool bought = exchange.Buy();
        PurchaseConfirmPopup.Report(exchange, bought);
        if (!bought)
        {
            CannotAffordPurchasePopup.Show(exchange.TakenCurrency.Currency!);
            return;
        }
        // Set before the controller's next Step, which swaps unbought token offers that exceed
        // what the character still lacks; these very tokens could cause that.
        offer.Bought = true;
        // Redraws the tab through OnDataChange. It may also load a newer record in place of this
        // one, so the code below keeps to the offer it already holds.
        Featured.Save();
        if (offer.Reward.RewardType == RewardTypes.Character)
        {
            // The exchange has already paid out the tokens; the collection is told about them and
            // saved apart from the store's record.
            Collection.PlayerAwardedTokens(offer.Reward.PlayerId);
            Collection.Save();
            CurrencyReceivedPopup.Show(offer.Reward);
        }
        else CurrencyReceivedPopup.Show(exchange.GivenCurrency);
    }

    public void OnBuyRefreshRefreshItems()
    {
        // Read before the draw, which raises RefreshBoughtCount and with it the price of the next
        // one.
        var price = GenerateStoreRefreshCurrency();
        StoreAction(StoreActionType.TapOnItem, kStoreRefreshPurchaseName, "");
        bool bought = Economy.BuyItemVariable(kStoreRefreshPurchaseName, (int)price.Amount);
        Conclude(kStoreRefreshPurchaseName, bought, price);
        if (bought) Featured.ForceGenerateRefreshItems();
    }

    protected override void WhenEnabled()
    {
        Featured.OnDataChange.Add(this, RefreshItems);
        Featured.OnFeaturedPlayerDelivered.Add(this, OnFeaturedPlayerDelivered);
        Seasons.OnSeasonChange.Add(this, OnSeasonChange);
        Seasons.OnDataChange.Add(this, RefreshSeasonPass);
        Events.OnBalanceChange.Add(this, (_, _, _) => RefreshPrices());
        Localisation.OnLanguageChanged.Add(this, Localize);
        // Comes after the listeners are added, and does the first full drawing, as nothing was
        // drawn while the tab was hidden.
        Localize();
        // Stops by itself when the tab is hidden, so WhenDisabled has nothing to undo for it.
        Repeat(RefreshTime, RefreshSeconds, RefreshSeconds).UntilHidden();
    }

    protected override void WhenDisabled()
    {
        // The controllers are reached through Instance with a null check, not through the
        // properties above, because they may be gone before this tab is.
        FeaturedStoreController.Instance?.OnDataChange.Remove(this);
        FeaturedStoreController.Instance?.OnFeaturedPlayerDelivered.Remove(this);
        SeasonPassController.Instance?.OnSeasonChange.Remove(this);
        SeasonPassController.Instance?.OnDataChange.Remove(this);
        Events.OnBalanceChange.Remove(this);
        Localisation.OnLanguageChanged.Remove(this);
        ClearRewards();
    }

    /// <summary>
    /// Null when the exchange can't be found; callers then sell nothing and leave the price text
    /// alone.
    /// </summary>
    static CurrencyExchange? ExchangeOf(FeaturedStoreController.RefreshReward offer) =>
        Economy.GetCurrencyExchange(CurrencyCollection.GetCurrency(offer.CurrencyID), offer.ExchangeID);

    /// <summary>Each refresh that was bought doubles the price, up to the item's highest.</summary>
    static CurrencyPair GenerateStoreRefreshCurrency()
    {
        var price = Economy.GetVirtualItemInfo(kStoreRefreshPurchaseName).PurchaseCurrency;
        // With a minimum of 10 and a maximum of 100, the prices run 10, 20, 40, 80, 100. The power
        // is a double, so a large count can't overflow before the maximum caps it. A timed draw
        // sets the count back to 0.
        double doubled = price.VariableAmountRange.Minimum * Math.Pow(2, Featured.Data.RefreshBoughtCount);
        return new(price.Currency, (long)Math.Min(doubled, price.VariableAmountRange.Maximum));
    }

    /// <summary>
    /// Reaches the passes and prices too, since RefreshItems ends in RefreshPrices.
    /// </summary>
    void Localize()
    {
        RefreshLastSeasonPlayer();
        RefreshItems();
    }

    /// <summary>
    /// Ends a purchase of a variable price: it reports the outcome to the metrics, and any failure
    /// is shown as a lack of currency.
    /// </summary>
    void Conclude(string itemName, bool bought, CurrencyPair price)
    {
        StoreAction(bought ? StoreActionType.PurchaseCompleted : StoreActionType.PurchaseFailed, itemName, "");
        if (!bought) CannotAffordPurchasePopup.Show(price.Currency!);
    }

    void RefreshItems()
    {
        ClearRewards();
        // Offers beyond the number of containers are not shown.
        foreach (var (index, offer) in Featured.Data.RefreshItems.Take(RefreshItemContainers.Length).Index()) Show(offer, index);
        RefreshPrices();
        RefreshTime();
    }

    /// <summary>What was just spent may have put the other things out of reach.</summary>
    void RefreshPrices()
    {
        // Zip stops at the shorter of the two, so an empty record or a spare text does no harm.
        foreach (var (text, offer) in PriceText.Zip(Featured.Data.RefreshItems))
        {
            if (ExchangeOf(offer) is { } exchange) text.Value = Economy.GetCostColoredCurrencyAmountString(exchange.TakenCurrency);
        }
        RefreshPriceText.Value = Localisation.Format("ArcadeStore/RefreshStoreItems",
            Economy.GetCostColoredCurrencyAmountString(GenerateStoreRefreshCurrency()));
        RefreshPlayerPrice();
        RefreshSeasonPass();
    }

    void Show(FeaturedStoreController.RefreshReward offer, int index)
    {
        var reward = offer.Reward;
        // Null for shards, and also for a character whom the collection doesn't know; both get the
        // shards' widget and name.
        var character = reward.RewardType == RewardTypes.Character ? Collection.GetCollectionPlayerFromID(reward.PlayerId) : null;
        var prefab = character is null ? ShardsRewardPrefab : CharacterRewardPrefab;
        var widget = prefab.Copy(RefreshItemContainers[index]).Get<ArcadeRewardInfo>()!;
        _rewards.Add(widget.Owner);
        widget.Amount = reward.Amount.GetLocalisedString();
        widget.Character = character is null ? null : Collection.GetSpriteFromPlayerID(reward.PlayerId);
        widget.Rarity = reward.Rarity;

        NameText[index].Value = character is null
            ? Localisation.Get("Currency/Shards")
            : Localisation.Format("ArcadeStore/Tokens", character.FirstName);
        // A bought offer stays visible under its overlay, but can't be pressed.
        Buttons[index].Interactable = !offer.Bought;
        Disabled[index].SetActive(offer.Bought);
    }

    void RefreshTime()
    {
        RemainingTimeText.Value =
            Localisation.Format("ArcadeStore/RefreshTimer", Featured.GetDailyTimeRemaining().GetCountdownString());
        // Between seasons the texts keep their last value.
        if (Seasons.CurrentSeasonPassEntry is not { } season) return;
        foreach (var text in SeasonRemainingTimes) text.Value = season.TimeUntilEnd.GetCountdownString();
    }

    void ClearRewards()
    {
        // Destroyed at once, because RefreshItems copies new widgets into the same containers
        // straight afterwards.
        foreach (var widget in _rewards) widget.DestroyNow();
        _rewards.Clear();
    }
}
