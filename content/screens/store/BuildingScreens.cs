using static Blueline.Content.Palette;
using static Blueline.Content.PurchaseScreens;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The popups about buildings for the club's stadium.</summary>
static class BuildingScreens
{
    const float PriceIconSize = 44;

    public static void Add(FrontEnd front, Store store)
    {
        Confirmation(front);
        CannotAfford(front, store);
        InProgress(front, Complete(front));
    }

    static SceneObject Plans() => Spotlit(CurrencyIcon("Blueprints"));

    static SceneObject Price(SceneObject icon, out Text amount) =>
        Row(Gap.Small, Headline("", TextSize.Heading).Take(out amount), icon.Sized(PriceIconSize, PriceIconSize));

    static void Confirmation(FrontEnd front)
    {
        var name = Headline("", TextSize.Heading, Gold).Take(out Text item);
        var price = Price(Slot("Currency").Take(out Image currency), out var amount);
        var screen = new ArenaPurchaseConfirmPopup
        {
            MenuNavigation = front.Navigation, CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
            GivenItemName = item, TakenAmount = amount, TakenCurrencyIcon = currency,
        };
        var popup = Popup(Term("Arenas/ConfirmTitle"), PopupWidth, screen.CloseButton,
            name, price, CancelOr(Term("Arenas/Build"), out var cancel, out var build));
        cancel.OnClick.Add(screen, screen.CloseButton);
        build.OnClick.Add(screen, screen.ConfirmButton);
        front.AddPopup("ArenaPurchaseConfirm", popup.StartingAt(build), screen);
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
            free.OnClick.Add(screen, () => front.Navigation.PopupNavigateForward(rewards));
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
        var popup = Popup(Term("Arenas/CompleteTitle"), PopupWidth, close,
            Plans(), Paragraph("").Take(out Text message),
            Row(Gap.Small, Label(Term("Arenas/IncomeBoost"), TextSize.Large), Headline("", color: Green).Take(out Text boost)),
            PushButton(Term("Error/PurchaseButton_OK"), Gold, close).Wide(PopupButtonWidth));
        var screen = new BuildingCompletePopup { MenuNavigation = front.Navigation, Message = message, IncomeBoost = boost };
        front.AddPopup("BuildingComplete", popup, screen);
        return screen;
    }
}
