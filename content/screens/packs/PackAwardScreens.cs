/*
 * Builds the two popups that follow a pack being earned: one offers to start unlocking it, the
 * other, for when no slot is free, offers to open it at once for a price. Both show the wrapper
 * and a message that their component fills in later. In each the layout comes first, then the
 * component that takes its controls, then the click handler, and last the registration with the
 * front end.
 */
using static Blueline.Content.PackPieces;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The news of a pack that was earned: with a slot for it, and without.</summary>
static class PackAwardScreens
{
    const float Width = 640, PackHeight = 230;

    public static void Add(FrontEnd front)
    {
        Awarded(front);
        NotAwarded(front);
    }

    static void Awarded(FrontEnd front)
    {
        var now = PushButton(Term("CardPackInfo/StartUnlock"), Gold).Growing().Take(out Button unlock);
        var later = PushButton(Term("CardPackInfo/Later"), Blue, front.Navigation.ClosePopup).Growing();
        // No close action is given, so the player answers with one of the two buttons; later
        // simply closes the popup.
        var popup = Popup(Term("CardPackInfo/AwardedTitle"), Width, close: null,
            Displayed(PackHeight, out var wrapper),
            Paragraph("").Take(out Text message),
            Duration("CardPackInfo/UnlockTime", out var time),
            Row(Gap.Large, later, now));
        // Both buttons are handed over as objects too, so the component can hide or show them.
        var screen = new CardPackAwardedPopup
        {
            MenuNavigation = front.Navigation, NotificationPopup = front.Get<NotificationRequestPopup>(),
            Message = message, UnlockTime = time, CardPackImage = wrapper,
            UnlockNowButtonPanel = now, UnlockLater = later,
        };
        unlock.OnClick.Add(screen, screen.OnButtonPressedStartUnlock);
        // The selection starts on the unlock button, so a player with a gamepad can accept at
        // once.
        front.AddPopup("CardPackAwarded", popup.StartingAt(unlock), screen);
    }

    static void NotAwarded(FrontEnd front)
    {
        var popup = Popup(Term("CardPackInfo/NoSlotTitle"), Width, front.Navigation.ClosePopup,
            Displayed(PackHeight, out var wrapper),
            Paragraph("").Take(out Text message),
            Label("", color: Palette.Ice).Wrapping().Take(out Text waiting),
            Row(Gap.Large,
                PushButton(Term("CardPackInfo/Later"), Blue, front.Navigation.ClosePopup),
                PriceButton(Term("CardPackInfo/OpenNow"), Green, out var price, out var currency, out var buy)));
        // PackOpening and the popup for what can't be afforded are fetched now, so they must be
        // registered before Add is called.
        var screen = new CardPackNotAwardedPopup
        {
            MenuNavigation = front.Navigation, PackOpening = front.Get<PackOpening>(),
            CannotAffordPopup = front.Get<CannotAffordPurchasePopup>(),
            Message = message, WaitingMessage = waiting, CardPackImage = wrapper,
            RushBuyPrice = price, RushBuyCurrencyIcon = currency,
        };
        // Added only here because the handler belongs to the screen, which in turn needs the price
        // and icon made with this button.
        buy.OnClick.Add(screen, screen.OnButtonPressedBuy);
        front.AddPopup("CardPackNotAwarded", popup, screen);
    }
}
