/*
 * Refreshes on a timer while the button is shown, because a building's remaining time runs down
 * and it may be delivered meanwhile. Refresh asks the economy for an undelivered item and shows
 * either that or the present stadium with its income. ShowBuilding also passes the item to
 * Remember, which writes it into the club's record if nothing is noted there.
 */
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Shows the club's stadium, or what is being built there and how long that takes.</summary>
public sealed class ArenaButton : HubButton
{
    const float RefreshSeconds = 0.5f;

    public required SceneObject BuildingContainer, CurrentContainer, IncomeContainer;
    public required Text BuildTime, RushAmount, IncomeBoost;
    public required Image BuildItem, CurrentStadium;
    public StoreArena? ArenaStore;
    public Sprite? DefaultStadiumImage;

    public override void Refresh()
    {
        if (EconomyController.Instance is not { } economy) return;
        var building = economy.GetUndeliveredItemInArenaStore();
        BuildingContainer.SetActive(building is not null);
        CurrentContainer.SetActive(building is null);
        if (building is not null)
        {
            ShowBuilding(building);
            return;
        }
        CurrentStadium.Sprite = ArenaStore?.GetItemSprite(economy.GetUserStadiumItemName()) ?? DefaultStadiumImage;
        CurrentStadium.Owner.SetActive(CurrentStadium.Sprite is not null);
        IncomeBoost.Value = Localisation.Format("Generic/Percent", economy.GetUserIncomeBoostPercent());
        IncomeContainer.SetActive(economy.GetUserIncomeBoostPercent() > 0);
    }

    protected override void WhenEnabled() => Repeat(Refresh, RefreshSeconds, RefreshSeconds).UntilHidden();

    /// <summary>The club's record learns of a building that it has missed, so that its end is announced.</summary>
    static void Remember(string item)
    {
        var stadium = Club.StadiumInfo;
        // Refresh comes here about twice a second during building, so this exit keeps the club
        // from being saved each time.
        if (stadium.GetBuildItem() == item) return;
        Log.Info($"We are building a {item} but apparently don't know it.");
        // Another item on record stays until it is cleared, so that its completion can still be
        // announced; a later refresh can then record this one.
        if (stadium.WasBuildingItem())
        {
            Log.Info("We think we are building " + stadium.GetBuildItem());
            return;
        }
        stadium.SetBuildItem(item);
        Club.Save();
    }

    void ShowBuilding(VirtualItem item)
    {
        BuildTime.Value = item.RemainingDeliveryTime.GetCountdownString();
        BuildItem.Sprite = ArenaStore?.GetItemSprite(item.Info!.ID);
        if (item.RushCurrency is { Currency: not null } price) RushAmount.Value = price.Amount.GetLocalisedString();
        Remember(item.Info!.ID);
    }
}
