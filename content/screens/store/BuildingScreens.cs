using static Blueline.Content.Palette;
using static Blueline.Content.PurchaseScreens;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The popups about buildings for the club's stadium.</summary>
static class BuildingScreens
{
    const float PriceIconSize = 44, BuildingSize = 200;

    public static void Add(FrontEnd front, Store store)
    {
        Confirmation(front);
        CannotAfford(front, store);
        InProgress(front, Complete(front));
    }

    static SceneObject Plans() => Spotlit(CurrencyIcon("Blueprints"));

    static SceneObject Building(out Image picture) =>
        Spotlit(Slot("Building").Take(out picture)).Sized(BuildingSize, BuildingSize);

    static SceneObject Price(SceneObject icon, out Text amount) =>
        Row(Gap.Small, Headline("", TextSize.Heading).Take(out amount), icon.Sized(PriceIconSize, PriceIconSize));

    static SceneObject Boost(string term, out Text percentage) =>
        Row(Gap.Small, Label(Term(term), TextSize.Large), Headline("", color: Green).Take(out percentage));

    static void Confirmation(FrontEnd front)
    {
        var building = Building(out var picture);
        var name = Headline("", TextSize.Heading, Gold).Take(out Text item);
        var price = Price(Slot("Currency").Take(out Image currency), out var amount);
        var screen = new ArenaPurchaseConfirmPopup
        {
            MenuNavigation = front.Navigation, CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
            GivenItemIcon = picture, GivenItemName = item, TakenAmount = amount, TakenCurrencyIcon = currency,
        };
        var popup = Popup(Term("Arenas/ConfirmTitle"), PopupWidth, screen.CloseButton,
            building, name, price, CancelOr(Term("Arenas/Build"), out var cancel, out var build));
        cancel.OnClick.Add(screen, screen.CloseButton);
        build.OnClick.Add(screen, screen.ConfirmButton);
        front.AddPopup("ArenaPurchaseConfirm", popup, screen);
    }

    static void CannotAfford(FrontEnd front, Store store)
    {
        var screen = new CannotAffordPurchaseArenaPopup { MenuNavigation = front.Navigation, Store = store };
        screen.FreeRewardsButton = PushButton(Term("FreeRewards/Title"), Green).Take(out Button free);
        var popup = Popup(Term("Purchase/CannotAffordTitle"), PopupWidth, front.Navigation.ClosePopup,
            Plans(), Paragraph(Term("Arenas/CannotAffordMessage")),
            Row(Gap.Medium, PushButton(Term("Purchase/GoToStore"), Gold, screen.OnButtonGoToStore), screen.FreeRewardsButton));
        front.Later(() =>
        {
            var rewards = front.Get<FreeRewardsPopup>().Owner;
            free.OnClick.Add(screen, () =>
            {
                // Whoever has won blueprints there must not come back to read that he has too few.
                front.Navigation.PopupHideAll();
                front.Navigation.PopupShow(rewards);
            });
        });
        front.AddPopup("CannotAffordArena", popup, screen);
    }

    static void InProgress(FrontEnd front, BuildingCompletePopup complete)
    {
        var buttons = CancelOr(Term("Arenas/FinishNow"), out var cancel, out var rush);
        var popup = Popup("", PopupWidth, cancel.Click,
            Paragraph("").Take(out Text message), Price(CurrencyIcon(CurrencyNames.Pucks), out var cost), buttons)
            .Take(out Text header);
        var screen = new BuildingAlreadyInProgressPopup
        {
            MenuNavigation = front.Navigation, HeaderText = header, MessageText = message, CostText = cost,
            CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(), BuildingCompletePopup = complete,
        };
        cancel.OnClick.Add(screen, screen.OnButtonCancel);
        rush.OnClick.Add(screen, screen.OnButtonRushBuy);
        front.AddPopup("BuildingInProgress", popup, screen);
    }

    static BuildingCompletePopup Complete(FrontEnd front)
    {
        var close = front.Navigation.ClosePopup;
        var more = PushButton(Term("Arenas/BuildMore"), Blue).Wide(PopupButtonWidth - Gap.Large);
        var ok = PushButton(Term("Error/PurchaseButton_OK"), Gold, close).Wide(PopupButtonWidth - Gap.Large);
        var popup = Popup(Term("Arenas/CompleteTitle"), PopupWidth, close,
            Building(out var picture), Paragraph("").Take(out Text message),
            Row(Gap.Large, Boost("Arenas/Fans", out var income), Boost("Arenas/Noise", out var advantage).Keep(out var noise)),
            Row(Gap.Large, ok, more));
        var screen = new BuildingCompletePopup
        {
            MenuNavigation = front.Navigation, ItemImage = picture, Message = message, IncomeBoost = income,
            HomeAdvantageBoost = advantage, HomeAdvantage = noise, ArenaStoreButton = more,
        };
        more.Get<Button>()!.OnClick.Add(screen, screen.OnClickGoToStore);
        front.AddPopup("BuildingComplete", popup, screen);
        return screen;
    }
}
