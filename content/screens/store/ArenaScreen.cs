using Nimbar.Economy;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using Tab = ZazovaZido.StoreArena.Tab;

namespace Blueline.Content;

/// <summary>The arena store: a tab for each kind of building, over the row of its ever better versions.</summary>
static class ArenaScreen
{
    const float TabWidth = 200, ShelfHeight = 490, BalanceWidth = 150;

    /// <summary>So many cards fit the screen side by side.</summary>
    const int CardsAcross = 4;

    /// <param name="Items">How the IDs of its buildings begin; a number from 01 on follows.</param>
    /// <param name="IsLoud">Its buildings also add to the noise of the home crowd.</param>
    sealed record Kind(Tab Tab, string Group, string Items, int Count, Color Color, bool IsLoud);

    static EconomyController Economy => EconomyController.Instance!;

    static Kind[] Kinds =>
    [
        new(Tab.Arenas, Economy.StadiumInventoryGroupName, "stadium", 6, Blue, IsLoud: true),
        new(Tab.Seating, Economy.SeatsInventoryGroupName, "seats", 4, Color.Hex("#12A5A0"), IsLoud: true),
        new(Tab.Screens, Economy.JumbotronsInventoryGroupName, "jumbotron", 4, Violet, IsLoud: true),
        new(Tab.Shops, Economy.ClubShopsInventoryGroupName, "shop", 4, Color.Hex("#2C9BE8"), IsLoud: false),
        new(Tab.Concessions, Economy.FastFoodInventoryGroupName, "food", 4, Color.Hex("#D9662B"), IsLoud: false),
    ];

    public static void Add(FrontEnd front)
    {
        var balance = Plate(Night.Faded(0.8f), null,
            Row(Gap.Small, CurrencyIcon(Economy.ArenaCurrencyName).Sized(48, 48), Headline("", 32).Take(out Text blueprints)));
        var arena = new StoreArena { ArenaCurrencyBalance = blueprints };
        var tabs = Row(Gap.Small).Padded(Gap.Small);
        var shelf = Box("Shelf");
        foreach (var kind in Kinds)
        {
            bool isFirst = arena.Pages.Count == 0;
            var view = Shelf(front, kind);
            tabs.Add(StoreScreen.TabButton(Term($"Arenas/Tab{kind.Tab}"), $"Arenas/{kind.Items}_02", TabWidth, out var toggle));
            toggle.Set(isFirst, notify: false);
            shelf.Add(view.Owner).SetActive(isFirst);
            arena.Pages.Add(new(toggle, view));
        }
        var body = Column(Gap.Small,
            Row(Gap.Medium, MenuLine("Tabs", new ToggleGroup(), tabs).Wide(Auto), balance.Wide(BalanceWidth)).Entering(0, 60),
            shelf.High(ShelfHeight),
            Label(Term("Arenas/Benefits"), color: Palette.Ice));
        front.AddMenu(MenuNames.StoreArena, MenuPage(Term("Arenas/Title"), front.Navigation.NavigateBack, body), arena);
        front.Get<ArenaPurchaseConfirmPopup>().ArenaStoreMenu = arena;
        front.Get<BuildingCompletePopup>().ArenaStore = arena;
    }

    static StoreArenaTabBase Shelf(FrontEnd front, Kind kind)
    {
        BuildingCard[] cards =
        [
            .. Enumerable.Range(0, kind.Count).Select(turn => new BuildingCard(
                VirtualItemInfoCollection.GetVirtualItemInfo($"{kind.Items}_{turn + 1:00}").ID, kind.Color, kind.IsLoud, turn)),
        ];
        var tab = new StoreArenaTabBase
        {
            MenuNavigation = front.Navigation, InventoryGroupName = kind.Group,
            PurchasableItems = [.. cards.Select(card => card.Item)],
            CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
            CannotAffordArenaTokensPopup = front.Get<CannotAffordPurchaseArenaPopup>().Owner,
            BuildingAlreadyInProgressPopup = front.Get<BuildingAlreadyInProgressPopup>(),
            PurchaseConfirmationPopup = front.Get<ArenaPurchaseConfirmPopup>(),
            BuildingCompletePopup = front.Get<BuildingCompletePopup>(),
        };
        foreach (var (index, card) in cards.Index())
        {
            card.Item.BuyButton.OnClick.Add(tab, () => tab.Buy(index));
            card.RushButton.OnClick.Add(tab, () => tab.RushBuy(index));
        }
        var row = Row(Gap.Large, [.. cards.Select(card => card.Root)]).Padded(Gap.Small, Gap.Medium);
        var view = kind.Count > CardsAcross ? ScrollingSideways(row) : row;
        if (view.Below<ScrollView>(includeInactive: true)?.Owner is { } window)
            tab.ScrollRectEnsureVisible = window.Add(new ScrollRectEnsureVisible { MaskTransform = window.Rect });
        return view.Add(tab);
    }
}
