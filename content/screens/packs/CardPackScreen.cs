/*
 * Builds the popup for a single card pack: its wrapper beside two lists of contents, and below
 * them one of five actions. Add creates the five action rows in the same box and gives each row
 * with its texts to a CardPackPopup, which chooses what to show and handles the clicks. Promises
 * and Chances each return their layout and pass out the ContentsIcons through which the popup
 * fills it in. Both follow the order of Kinds, so an index means the same kind of card in either
 * list.
 */
using static Blueline.Content.PackPieces;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A pack beside what it promises and what it may hold, above the one thing that can be done with it.</summary>
static class CardPackScreen
{
    const float Width = 900, PackHeight = 300, ActionHeight = 76;

    /// <summary>
    /// In enum order, which sets the order of the icons in both lists. A value added to the enum
    /// appears in both, and needs an icon and a term of its own.
    /// </summary>
    static readonly Pack.PackCard[] Kinds = Enum.GetValues<Pack.PackCard>();

    public static CardPackPopup Add(FrontEnd front)
    {
        var contents = Column(Gap.Small,
            Heading("CardPackInfo/Guaranteed"), Promises(out var promises),
            Heading("CardPackInfo/Chances"), Chances(out var chances));
        var unlock = Row(Gap.Large,
            Duration("CardPackInfo/UnlockTime", out var unlockTime),
            PushButton(Term("CardPackInfo/StartUnlock"), Gold).Take(out Button unlockButton));
        // Rush and other each have a timer and a price that change with the time left, so the
        // popup gets those three controls bundled as one Rush object.
        var rush = Row(Gap.Large,
            Duration("CardPackInfo/ReadyIn", out var timer),
            PriceButton(Term("CardPackInfo/OpenNow"), Green, out var rushPrice, out var rushIcon, out var rushButton));
        var buy = Row(Gap.Large, PriceButton(Term("Purchase/Buy"), Gold, out var buyPrice, out var buyIcon, out var buyButton));
        var open = Row(Gap.Large, PushButton(Term("PackSlots/Open"), Gold).Wide(PopupButtonWidth).Take(out Button openButton));
        var other = Row(Gap.Medium,
            Slot("Other pack").Sized(54, ActionHeight).Take(out Image otherImage),
            Column(Gap.Tiny,
                Label("").Take(out Text otherDescription),
                Duration("CardPackInfo/ReadyIn", out var otherTimer)).Growing(),
            PriceButton(Term("CardPackInfo/OpenThatNow"), Green, out var otherPrice, out var otherIcon, out var otherButton));

        // The close action looks the popup component up when it is used, because the component is
        // created only further down, from the controls made here. The title starts empty and is
        // passed out to be filled with the pack's name.
        var popup = Popup("", Width, () => front.Get<CardPackPopup>().ButtonCancel(),
            Row(Gap.Large, Displayed(PackHeight, out var wrapper), contents.Growing()),
            Box("Action", unlock, rush, buy, open, other).High(ActionHeight)).Take(out Text title);
        // The other popups are fetched here and kept, so they must be registered with the front
        // end before Add is called.
        var screen = new CardPackPopup
        {
            MenuNavigation = front.Navigation, CannotAffordPopup = front.Get<CannotAffordPurchasePopup>(),
            NotificationPopup = front.Get<NotificationRequestPopup>(),
            PackImage = wrapper, PackName = title, ContentsIconsGuaranteed = promises, ContentsIconsChance = chances,
            UnlockContainer = unlock, UnlockTime = unlockTime, RushBuyContainer = rush, Rush = new(timer, rushPrice, rushIcon),
            BuyContainer = buy, BuyPrice = buyPrice, BuyCurrencyIcon = buyIcon, OpenContainer = open,
            OpenOtherPackContainer = other, OtherPackImage = otherImage, OtherPackDescription = otherDescription,
            OtherPackRush = new(otherTimer, otherPrice, otherIcon), PackDescriptionText = "CardPackInfo/OtherPack",
        };
        // The handlers are added last, since they are methods of the screen and the screen needs
        // the rows that hold these buttons.
        unlockButton.OnClick.Add(screen, screen.Unlock);
        rushButton.OnClick.Add(screen, screen.RushBuy);
        buyButton.OnClick.Add(screen, screen.Buy);
        openButton.OnClick.Add(screen, screen.Open);
        otherButton.OnClick.Add(screen, screen.OpenOtherPack);
        front.Navigation.CustomBackMenus.Add(front.AddPopup("CardPack", popup, screen));
        return screen;
    }

    static SceneObject Heading(string term) => Label(Term(term), color: Gold, align: Anchor.Left);

    static SceneObject Promises(out CardPackPopup.ContentsIcons list)
    {
        const float IconSize = 44;
        // The line for the least number of cards stands first in the row but outside
        // PackCardIconPanel, so it doesn't shift the indexes of the kinds.
        var count = Line(Picture("Cards/back").Sized(IconSize, IconSize));
        // The Guaranteed strings are terms, not finished text. The count's text is found by
        // searching below its line, hidden objects included.
        list = new()
        {
            Guaranteed = true, PackCardIconPanel = [.. Kinds.Select(kind => Line(Icon(kind, IconSize)))],
            GuaranteedMinimumCardsPanel = count, GuaranteedMinimumCardsText = count.Below<Text>(includeInactive: true),
            GuaranteedCards = "CardPackInfo/Cards", GuaranteedCash = "CardPackInfo/Cash",
            GuaranteedGoldenPucks = "CardPackInfo/Pucks",
            GuaranteedBronzePlayers = "CardPackInfo/BronzePlayers", GuaranteedSilverPlayers = "CardPackInfo/SilverPlayers",
            GuaranteedGoldPlayers = "CardPackInfo/GoldPlayers", GuaranteedLegendaryPlayers = "CardPackInfo/LegendaryPlayers",
        };
        return Plate(Night.Faded(0.55f), null, Row(Gap.Large, [count, .. list.PackCardIconPanel]).Padded(Gap.Small));

        static SceneObject Line(SceneObject icon) => Row(Gap.Small, icon, Headline("", 26));
    }

    /// <summary>
    /// Leaves Guaranteed unset, which is how the popup's list of chances differs from the list of
    /// promises.
    /// </summary>
    static SceneObject Chances(out CardPackPopup.ContentsIcons list)
    {
        var cell = new Vector2(108, 90);
        list = new() { PackCardIconPanel = [.. Kinds.Select(Tile)] };
        // The height is fixed at two rows of tiles, 180 plus one gap. If more kinds need a third
        // row, this has to grow with them.
        return Grid(cell, Gap.Small, list.PackCardIconPanel).High(2 * cell.Y + Gap.Small);

        // The caption's term is made from the enum name, so a renamed or new kind needs a matching
        // CardPackInfo/Kind term. The empty headline at the top right receives the figure.
        static SceneObject Tile(Pack.PackCard kind) => Plate(Night.Faded(0.55f), null,
            Headline("", TextSize.Body).Place(Anchor.TopRight, -Gap.Tiny, -Gap.Large, 50, 26),
            Icon(kind, 50).Place(Anchor.TopLeft, Gap.Tiny, -Gap.Small, 50, 50),
            Label(Term($"CardPackInfo/Kind{kind}"), TextSize.Small, Palette.Ice).Place(Anchor.Bottom, 0, 6, 98, 20));
    }
}
