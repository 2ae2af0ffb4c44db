using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The popups on the way to a purchase: too little money, the question, and the wait for the store.</summary>
static class PurchaseScreens
{
    const float IconSize = 130;

    public static void Add(FrontEnd front, Store store)
    {
        var cannotAfford = CannotAfford(front, store);
        Confirmation(front, cannotAfford);
        var navigation = front.Navigation;
        navigation.Owner.Add(new MenuController { MenuNavigation = navigation, EconomyWaitingPopup = PleaseWait(front) });
    }

    /// <summary>A picture in front of rays.</summary>
    public static SceneObject Spotlit(SceneObject picture) =>
        Box("Spotlit", Picture("Menu/rays", Sky.Faded(0.5f)).Inset(-Gap.Huge), picture).Sized(IconSize, IconSize);

    /// <summary>The answers to a question about something that costs. Keys begin at the no.</summary>
    public static SceneObject CancelOr(Wording action, out Button cancel, out Button confirm) => Row(Gap.Large,
        PushButton(Term("Purchase/Cancel"), Blue).Growing().Take(out cancel),
        PushButton(action, Gold).Costing().Growing().Take(out confirm));

    static CannotAffordPurchasePopup CannotAfford(FrontEnd front, Store store)
    {
        var popup = Popup(Term("Purchase/CannotAffordTitle"), PopupWidth, front.Navigation.ClosePopup,
            Spotlit(Slot("Currency").Take(out Image icon)),
            Paragraph("").Rich().Take(out Text message),
            PushButton(Term("Purchase/GoToStore"), Gold).Wide(PopupButtonWidth).Take(out Button go));
        var screen = new CannotAffordPurchasePopup
        {
            MenuNavigation = front.Navigation, MessageText = message, CurrencyIcon = icon, Store = store,
        };
        go.OnClick.Add(screen, screen.OnButtonGoToStore);
        front.AddPopup("CannotAfford", popup, screen);
        return screen;
    }

    static void Confirmation(FrontEnd front, CannotAffordPurchasePopup cannotAfford)
    {
        var deal = Row(Gap.Huge,
            Spotlit(Slot("Goods").Take(out Image icon)),
            Column(Gap.Small,
                Title("", 60).Take(out Text given),
                Row(Gap.Small,
                    Label(Term("Purchase/For"), TextSize.Large, Palette.Ice),
                    Headline("", 34).Rich().Take(out Text taken))));
        var screen = new PurchaseConfirmPopup
        {
            MenuNavigation = front.Navigation, CannotAffordPurchasePopup = cannotAfford,
            CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(),
            GivenCurrencyIcon = icon, GivenAmount = given, TakenAmount = taken,
        };
        var popup = Popup(Term("Purchase/ConfirmTitle"), PopupWidth, screen.CancelButton,
            deal, CancelOr(Term("Purchase/Buy"), out var cancel, out var buy));
        cancel.OnClick.Add(screen, screen.CancelButton);
        buy.OnClick.Add(screen, screen.ConfirmButton);
        front.AddPopup("PurchaseConfirm", popup, screen);
    }

    /// <summary>Only the store's answer closes it.</summary>
    static SceneObject PleaseWait(FrontEnd front)
    {
        const float Width = 440, SpinnerSize = 72;
        var popup = Popup(Term("Purchase/WaitTitle"), Width, close: null,
            Waiting().Sized(SpinnerSize, SpinnerSize), Paragraph(Term("Purchase/WaitMessage")));
        front.Navigation.CustomBackMenus.Add(popup);
        return front.AddPopup("PleaseWait", popup);
    }
}
