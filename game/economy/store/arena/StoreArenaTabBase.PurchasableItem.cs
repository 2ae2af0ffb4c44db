/*
 * Ties the texts, buttons and containers of one panel to the building named by EconomyItemName. It
 * stores no state of its own: each property asks the economy or the inventory anew, so a redraw
 * shows the current truth. The tab calls ShowState for what is visible and pressable, and ShowData
 * for the texts and numbers; the tab also works out locked and replaced, since both depend on
 * neighbouring panels.
 */
using Nimbar.Economy;

namespace ZazovaZido;

public sealed partial class StoreArenaTabBase
{
    /// <summary>The panel of one building, which is for sale, being built, or owned.</summary>
    public sealed class PurchasableItem
    {
        /// <summary>How much shows of a building that a better one has replaced.</summary>
        const float ReplacedAlpha = 0.4f;

        /// <summary>
        /// The key for each lookup in the economy and the inventory, so it must match the item's ID
        /// there.
        /// </summary>
        public required string EconomyItemName;
        public bool ProvidesHomeAdvantageBoost;
        public required Text DisplayCost, DisplayBuildTime, DisplayRushBuyCost, DisplayBuildCountdownTime, LockedMessage;
        public required Text HomeIncomeBoostPercentage, HomeIncomeBoostPercentageOwned;
        public Text? HomeAdvantageBoostPercentage, HomeAdvantageBoostPercentageOwned;
        public required Slider BuildCompleteSlider;
        public Image? ItemImage;
        public required SceneObject ItemInfoContainer, BuildingInfoContainer, OwnedInfoContainer, Locked;
        public required Button BuyButton;
        public required CanvasGroup CanvasGroup;
        public required UiRect Rect;

        public VirtualItemInfo VirtualItemInfo => Economy.GetVirtualItemInfo(EconomyItemName);
        public VirtualItem? VirtualItem => Economy.GetVirtualItem(EconomyItemName);
        public bool CanBuy => Economy.CanBuyItem(EconomyItemName);
        public bool CanRushBuy => Economy.CanRushBuyItem(EconomyItemName);

        /// <summary>It is bought, but may not be finished.</summary>
        public bool IsInInventory => InventoryCollection.Root!.HasItem(EconomyItemName);
        /// <summary>
        /// False both for a building under construction and for one that was never bought, as
        /// VirtualItem is then undelivered or null.
        /// </summary>
        public bool IsDelivered => VirtualItem is { IsDelivered: true };
        public bool IsEquipped => VirtualItem is { IsEquipped: true };
        public bool IsInInventoryAndEquipped =>
            InventoryCollection.Root!.HasItemEquipped(EconomyItemName, recursiveSearch: false);

        /// <summary>
        /// As long as a delivered building is also in the inventory, exactly one of the three
        /// containers shows. The button depends on the lock alone and not on the balance, so that a
        /// press can still explain what is lacking.
        /// </summary>
        public void ShowState(bool locked, bool replaced)
        {
            OwnedInfoContainer.SetActive(IsDelivered);
            BuildingInfoContainer.SetActive(IsInInventory && !IsDelivered);
            ItemInfoContainer.SetActive(!IsInInventory);
            Locked.SetActive(locked);
            BuyButton.Interactable = !locked;
            CanvasGroup.Alpha = replaced ? ReplacedAlpha : 1;
        }

        public void ShowData()
        {
            var info = VirtualItemInfo;
            DisplayCost.Value = info.PurchaseCurrency.Amount.GetLocalisedString();
            DisplayBuildTime.Value = info.DeliveryTime.GetDeliveryString();

            // Entry 0 is the home income boost and entry 1 the home advantage boost. The second is
            // read only if the panel provides it, so other buildings may have a single entry, but
            // none may lack the array.
            int[] boosts = info.GamePerformanceData!;
            ShowPercentage(boosts[0], HomeIncomeBoostPercentage, HomeIncomeBoostPercentageOwned);
            if (ProvidesHomeAdvantageBoost)
                ShowPercentage(boosts[1], HomeAdvantageBoostPercentage, HomeAdvantageBoostPercentageOwned);

            // Ends here for a building that isn't bought or is already delivered. The rest applies
            // only during construction.
            if (VirtualItem is not { IsDelivered: false } building) return;
            DisplayRushBuyCost.Value = building.RushCurrency?.Amount.GetLocalisedString() ?? "";
            DisplayBuildCountdownTime.Value = building.RemainingDeliveryTime.GetCountdownString();
            // This is the share of the time still left: with 6 of 8 hours to go it is 0.75, and it
            // falls towards 0.
            BuildCompleteSlider.Value = (float)(building.RemainingDeliveryTime / info.DeliveryTime);
        }

        /// <summary>
        /// Fills both texts whatever the state, since ShowState decides which container is seen.
        /// Either text may be missing.
        /// </summary>
        static void ShowPercentage(int percent, Text? forSale, Text? owned)
        {
            string text = Localisation.Format("Generic/Percent", percent);
            forSale?.Value = text;
            owned?.Value = text;
        }
    }
}
