using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The menu that sells buildings for the club's stadium, and knows their pictures and tabs for others.</summary>
public sealed class StoreArena : Component
{
    /// <summary>The statistics know them by these names.</summary>
    public enum Tab { Arenas, Seating, Screens, Shops, Concessions }

    public sealed record Page(Toggle Toggle, StoreArenaTabBase View);

    /// <summary>One for each tab, in their order.</summary>
    public readonly List<Page> Pages = [];
    public required Text ArenaCurrencyBalance;

    long? shownBalance;

    /// <summary>Is gone to at once if the menu is open, and otherwise when it opens.</summary>
    public Tab? TargetTab
    {
        get;
        set
        {
            field = value;
            if (!Owner.ActiveInHierarchy || value is not { } tab) return;
            MetricsChangeTabs(tab);
            ShowTargetTabIfSet();
        }
    }

    public Tab SelectedTab { get; private set; }
    public string[] ArenaStoreGroupNames => [.. Pages.Select(page => page.View.InventoryGroupName)];

    IEnumerable<StoreArenaTabBase.PurchasableItem> Items => Pages.SelectMany(page => page.View.PurchasableItems);

    public StoreArenaTabBase? GetTab(int index) => Pages.ElementAtOrDefault(index)?.View;

    public Tab? GetItemTab(string itemName) =>
        FirstTab(view => view.PurchasableItems.Any(item => item.EconomyItemName == itemName));

    public Sprite? GetItemSprite(VirtualItem item) => GetItemSprite(item.Info!);
    public Sprite? GetItemSprite(VirtualItemInfo itemInfo) => GetItemSprite(itemInfo.ID);

    public Sprite? GetItemSprite(string itemName) =>
        Pages.Select(page => page.View.FindSpriteForItem(itemName)).FirstOrDefault(sprite => sprite is not null);

    /// <summary>The first on which something can be built with what the club has.</summary>
    public Tab? GetAffordableTab() => FirstTab(view => view.CanBuySomething());
    public bool CanBuySomething() => GetAffordableTab() is not null;

    /// <summary>The stadium that every club starts with has no price, and doesn't count.</summary>
    public bool HasBoughtAnything() => Items.Any(item => item.IsInInventory && item.VirtualItemInfo.PurchaseCurrency.Amount > 0);

    public void OnToggleChanged(Tab tab, bool selected)
    {
        if (selected) MetricsChangeTabs(tab);
        Pages[(int)tab].View.Owner.SetActive(selected);
    }

    public void MetricsChangeTabs(Tab destination)
    {
        if (destination != SelectedTab)
            Metrics.StoreAction(Metrics.StoreActionType.ChangeTab, $"{SelectedTab}", $"{destination}");
        SelectedTab = destination;
    }

    public void ShowTargetTabIfSet()
    {
        if (TargetTab is not { } tab) return;
        if (!Enum.IsDefined(tab))
        {
            Log.Error("TargetTab set to value not covered in switch");
            tab = Tab.Arenas;
        }
        SelectedTab = tab;
        Pages[(int)tab].Toggle.IsOn = true;
    }

    protected override void Created()
    {
        foreach (var (index, page) in Pages.Index())
            Listen(page.Toggle.OnChanged, toggle => OnToggleChanged((Tab)index, toggle.IsOn));
    }

    protected override void WhenEnabled() => ShowTargetTabIfSet();
    protected override void WhenDisabled() => TargetTab = null;

    protected override void Step()
    {
        long balance = EconomyController.Instance!.GetArenaCurrency()!.DisplayBalance;
        if (balance == shownBalance) return;
        shownBalance = balance;
        ArenaCurrencyBalance.Value = balance.GetLocalisedString();
    }

    Tab? FirstTab(Func<StoreArenaTabBase, bool> fits)
    {
        int index = Pages.FindIndex(page => fits(page.View));
        return index < 0 ? null : (Tab)index;
    }
}
