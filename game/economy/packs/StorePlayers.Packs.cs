using Nimbar.Economy;
using static ZazovaZido.Metrics;
using static ZazovaZido.Pack;
using static ZazovaZido.PackSpecification;

namespace ZazovaZido;

// The packs on the shelf. A layout may leave out any of their texts.
public sealed partial class StorePlayers
{
    /// <summary>The group of the catalogue in which the packs' items stand.</summary>
    public const string ItemGroup = "StorePacks";

    /// <summary>A pack on the shelf.</summary>
    public abstract class PlayerPackBase
    {
        public required PackType PackType;
        public required PackOpening PackOpening;
        public required CannotAffordPurchasePopup CannotAffordPurchasePopup;
        public string VirtualItemName = "";
        public Text? Cost, MinimumCash;

        /// <summary>Lies over a pack that can't be had, whose button is locked meanwhile.</summary>
        public SceneObject? Locked;
        public Button? Button;

        public bool CanBuy => Item?.CanBuy(InventoryCollection.Root!) == true;
        public Currency.CurrencyPair? PurchaseCurrency => Item?.PurchaseCurrency;

        protected static int PackSize => FranchiseTeamManager.Instance!.GetEconomyPackSettings().PackSize;

        MenuNavigation MenuNavigation => CannotAffordPurchasePopup.MenuNavigation;

        VirtualItemInfo? Item
        {
            get
            {
                var item = EconomyController.FindVirtualItemInfo(ItemGroup, VirtualItemName);
                if (item is null) Log.Error("Couldn't find " + VirtualItemName);
                return item;
            }
        }

        public virtual void Refresh()
        {
            if (RowOf(PackType) is { } row) MinimumCash?.Value = $"+{row.CashLower.GetLocalisedString()}";
            Cost?.Value = PurchaseCurrency?.Amount.GetLocalisedString() ?? "";
            var economy = EconomyController.Instance!;
            Cost?.Color = CanBuy ? economy.DefaultPriceColour : economy.CantAffordPriceColour;
        }

        public virtual void OnBuyButtonClick()
        {
            bool affordable = CanBuy;
            bool bought = affordable && Buy();
            StoreAction(bought ? StoreActionType.PurchaseCompleted : StoreActionType.PurchaseFailed, VirtualItemName, "");
            if (bought) Open(daily: false);
            else if (!affordable && PurchaseCurrency?.Currency is { } missing) CannotAffordPurchasePopup.Show(missing);
        }

        /// <summary>Nothing is charged for a pack that can't be opened.</summary>
        public bool Buy()
        {
            var root = InventoryCollection.Root!;
            if (Item is not { } item || !item.CanBuy(root))
            {
                Log.Info("No pack found: " + VirtualItemName);
                return false;
            }
            if (PackOpening.CanOpen(PackType, Club.Data.Tier) && item.Buy(root, overwrite: false, autoEquip: true)) return true;
            MenuNavigation.ShowCannotConnectToStore();
            return false;
        }

        public void Open(bool daily)
        {
            PackOpening.OpenPack(PackType, Club.Data.Tier, daily ? PackSource.Daily : PackSource.Bought);

            // Only now: the objectives save their progress, and no save is to hold the price without the goods.
            if (!daily) ObjectiveManager.Instance?.OnStorePurchase(VirtualItemName);
        }

        protected static PackRow? RowOf(PackType type) =>
            FranchiseTeamManager.Instance!.FindPackRow(type, Club.Data.Tier);

        protected void Lock(bool locked)
        {
            Locked?.SetActive(locked);
            Button?.Interactable = !locked;
        }
    }

    /// <summary>A pack that promises a player. The better ones are for a club that has enough players nearly as good.</summary>
    public sealed class PlayerPackBronzeSilverGold : PlayerPackBase
    {
        const int UsualMinimumPlayers = 3;

        public Text? GuaranteedPlayers, LockedReason;
        public Text? ChancePercentPlayerRarity1, ChancePercentPlayerRarity2, ChancePercentPlayerRarity3;

        /// <summary>The first of the three rarities whose chances it shows.</summary>
        public static PackCard LowestShownIn(PackType type) =>
            type == PackType.Gold ? PackCard.SilverPlayer : PackCard.BronzePlayer;

        public override void Refresh()
        {
            base.Refresh();
            if (RowOf(PackType) is { } row) ShowContents(row);
            var economy = EconomyController.Instance!;
            var club = Club.Data;
            if (PackType == PackType.Silver)
                RefreshLock(ref club.SilverCardPacksUnlocked, Card.Rarity.Bronze, economy.MinimumBronzePlayers, "Store/Bronze");
            if (PackType == PackType.Gold)
                RefreshLock(ref club.GoldCardPacksUnlocked, Card.Rarity.Silver, economy.MinimumSilverPlayers, "Store/Silver");
        }

        void ShowContents(PackRow row)
        {
            GuaranteedPlayers?.Value = $"+{row.TotalGuaranteedPlayers}";
            MinimumCash?.Value = row.CashLower.GetLocalisedString();
            var lowest = LowestShownIn(PackType);
            ChancePercentPlayerRarity1?.Value = row.GetChanceText(lowest, PackSize);
            ChancePercentPlayerRarity2?.Value = row.GetChanceText(lowest + 1, PackSize);
            ChancePercentPlayerRarity3?.Value = row.GetChanceText(lowest + 2, PackSize);
        }

        void RefreshLock(ref bool unlocked, Card.Rarity needed, string minimumKey, string rarityTerm)
        {
            int owned = Club.Cards.Concat(Club.Squad).Count(card => card.RarityType >= needed);
            int missing = KeyValues.GetKeyValue(minimumKey, UsualMinimumPlayers) - owned;
            if (!unlocked && missing <= 0)
            {
                unlocked = true;
                Club.Save();
            }
            Lock(!unlocked);
            string message = Localisation.Get("Store/PlayerPackLockedMessage");
            message = TextReplacement.ReplaceText(message, TextReplacement.Token.XNum, missing);
            LockedReason?.Value = TextReplacement.ReplaceText(message, TextReplacement.Token.Type, Localisation.Get(rarityTerm));
        }
    }

    /// <summary>The Club pack that an advert pays for, once a day.</summary>
    public class PlayerPackDaily : PlayerPackBase
    {
        public Text? GuaranteedPucks, LockedReason;

        public override void Refresh()
        {
            base.Refresh();
            if (RowOf(PackType) is { } row) GuaranteedPucks?.Value = $"+{row.PucksLower.GetLocalisedString()}";
            if (Locked is null) return;

            Lock(!DailyBonusReadyToUnlockViaAd);
            int seconds = SecondsToDailyPack;
            LockedReason?.Value = seconds <= 0
                ? Localisation.Get("Store/NoAdAvailable")
                : TextReplacement.ReplaceText(Localisation.Get("Store/DailyPackAdAvailableIn"),
                    TextReplacement.Token.Countdown, TimeSpan.FromSeconds(seconds).GetCountdownString());
        }
    }

    /// <summary>The pack of the special offer that runs, with its money, for real money.</summary>
    public sealed class PlayerPackSpecialOffer : PlayerPackBase
    {
        public required SceneObject Container;
        public required MenuController MenuController;
        public required Text Timer, Price, CashAmount, PucksAmount;
        public required Image PackImage;
        public Text? WorthValue;

        static SpecialOffer? Running => SpecialOfferController.Instance is { OfferActive: true } offers
            ? offers.FindActiveOffer()
            : null;

        public override void Refresh()
        {
            base.Refresh();
            var offer = Running;
            Container.SetActive(offer is not null);
            if (offer is null) return;
            Price.Value = offer.LocalisedPriceString;
            Timer.Value = SpecialOfferController.Instance!.TimeRemaining.GetCountdownString();
            CashAmount.Value = $"x{offer.Cash.Amount.GetLocalisedString()}";
            PucksAmount.Value = $"x{offer.Pucks.Amount.GetLocalisedString()}";
            WorthValue?.Value = offer.WorthText;
            PackImage.Sprite = MenuAssetReferences.Instance.GetPackSprite(offer.RewardPackVirtualItemInfo);
        }

        public override void OnBuyButtonClick()
        {
            if (Running is { } offer) MenuController.Buy(offer);
        }
    }

    /// <summary>The pack with what a club needs besides players.</summary>
    public sealed class PlayerPackClub : PlayerPackDaily
    {
        /// <summary>Each lies in a box with its icon.</summary>
        public Text? ChancePercentArena, ChancePercentStrategy, ChancePercentContracts;

        /// <summary>The plate under all three.</summary>
        public SceneObject? Chances;

        public override void Refresh()
        {
            base.Refresh();
            if (RowOf(PackType) is not { } row) return;
            ShowChance(ChancePercentArena, row, PackCard.Arena);
            ShowChance(ChancePercentStrategy, row, PackCard.Strategy);
            ShowChance(ChancePercentContracts, row, PackCard.Contracts);
            Chances?.SetActive(row.ArenaChance + row.StrategyChance + row.ContractsChance > 0);
        }

        /// <summary>What the club has no use for isn't in the pack, and is left out as in the pack's popup.</summary>
        static void ShowChance(Text? text, PackRow row, PackCard kind)
        {
            text?.Value = row.GetChanceText(kind, PackSize);
            text?.Owner.Parent!.SetActive(row.WeightOf(kind) > 0);
        }
    }
}
