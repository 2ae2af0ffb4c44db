/*
 * Builds a popup with two tables, one for the injured and one for expired contracts, each with its
 * own currency, store tab and kind of row. Table makes the frame with its buttons and keeps the
 * row's builder as a template; InjuryRow and ContractRow both rest on Line. Add joins the two
 * tables in one IneligiblePlayersPopup.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.RosterPieces;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The injured and those without a contract, side by side when there are both.</summary>
static class IneligibleScreen
{
    const float TableWidth = 520, RowHeight = 60, PriceWidth = 124;
    const string Medical = "Medical", Contracts = "Contracts";

    public static void Add(FrontEnd front)
    {
        var injured = Table("Injured", Medical, Store.Tab.Medical, InjuryRow);
        var expired = Table("OutOfContract", Contracts, Store.Tab.Contracts, ContractRow);
        // The other popup and the store are looked up now, not when this popup opens, so they have
        // to be with the front end before Add runs.
        var screen = new IneligiblePlayersPopup
        {
            InjuredTable = injured, OutOfContractTable = expired, MenuNavigation = front.Navigation,
            NotEnoughCurrencyPopup = front.Get<CannotAffordPurchasePopup>(), StoreMenu = front.Get<Store>(),
        };
        var popup = Popup(Term("Ineligible/Title"), Auto, screen.OnClosePressed,
            Row(Gap.Large, injured.Owner, expired.Owner), Label(Term("Ineligible/Message"), 20, Palette.Ice));

        // The first button that costs nothing leads to the store, also those who have plenty.
        popup.StartingAt(popup.Get<FocusScope>()!.WayOut!);
        front.Navigation.CustomBackMenus.Add(front.AddPopup("IneligiblePlayers", popup, screen));
    }

    static IneligiblePlayerTable Table(string name, string currency, Store.Tab tab, Func<SceneObject> row)
    {
        var rows = Column(Gap.Tiny);
        // The name makes two terms: "Injured" gives "Ineligible/FixAllInjured" for this button and
        // "Ineligible/Injured" for the heading, so a new table needs both.
        var fixAll = PriceButton(Gold, currency, out var total, $"Ineligible/FixAll{name}").High(RowHeight);
        var more = PushButton(Term("Ineligible/GetMore"), Blue, size: 24).Sized(170, RowHeight);
        var heading = Row(Gap.Small, Headline(Term($"Ineligible/{name}"), 30, Gold, Anchor.Left).Growing(),
            Purse(currency, out var amount));
        // This Add returns the component and not the column; the caller gets back to the column
        // through Owner.
        return Column(Gap.Medium, heading, rows, Spacer(), Row(Gap.Medium, more, fixAll.Growing())).Wide(TableWidth)
            .Add(new IneligiblePlayerTable
            {
                TableParent = rows, RowTemplate = new(row), AddCurrencyButton = more.Get<Button>()!, CurrencyAmount = amount,
                FixAllButton = fixAll.Get<Button>()!, FixAllCost = total, StoreTab = tab,
            });
    }

    /// <summary>
    /// The line holds a single button, the one with the price, so that is the one Take finds. The
    /// texts are set by Line before the row's component is made from them.
    /// </summary>
    static SceneObject InjuryRow() => Line(Medical, [], out var name, out var position, out var cost).Take(out Button fix)
        .With(new InjuredRow { PlayerName = name, Position = position, Cost = cost, FixButton = fix });

    static SceneObject ContractRow()
    {
        SceneObject[] seasons = [Headline("", color: Green).Take(out Text amount),
            Label(Term("Ineligible/Seasons"), TextSize.Small)];
        return Line(Contracts, seasons, out var name, out var position, out var cost).Take(out Button fix)
            .With(new OutOfContractRow { PlayerName = name, Position = position, Cost = cost, FixButton = fix, Amount = amount });
    }

    /// <summary>
    /// The details stand between the name and the price. An injury has none, so the name, which
    /// grows, takes that room; a contract has its amount and a word for the seasons there.
    /// </summary>
    static SceneObject Line(string currency, SceneObject[] details, out Text name, out Text position, out Text cost) =>
        Plate(Night.Faded(0.55f), null, Row(Gap.Small,
        [
            Tag("", Red).Sized(48, 34).Take(out position),
            Label("", 24, align: Anchor.Left).Growing().Take(out name),
            .. details,
            PriceButton(Green, currency, out cost).Sized(PriceWidth, RowHeight - Gap.Small),
        ]).Padded(Gap.Small, 0)).High(RowHeight);
}
