/*
 * Builds and registers the five popups of a season: start, completion, buying the pass, having
 * received it, and buying stars. Each makes its own SeasonLook, whose pieces enrol in that look's
 * theme as they are made, and sets them in a poster through Frame, which adds the ornaments, the
 * sound, the scenery behind and, if asked, a close button. The theme and the controller are then
 * put on the popup itself by AddPopup. Offer, Perk, Words, PlusStars and Heap make the goods on
 * sale.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The popups of a season: its beginning and its end, and what can be bought in it.</summary>
static class SeasonPopups
{
    /// <summary>They all have the shape of a season's poster.</summary>
    static readonly Vector2 Large = new(928, 580), Small = new(768, 480);

    /// <summary>
    /// OfferWidth is for the two offers of stars; the passes have a width of their own. PriceHeight
    /// sizes the price button and also the room that Offer keeps free for it.
    /// </summary>
    const float OfferWidth = 300, PriceHeight = 62;

    /// <summary>
    /// The camera of SeasonLook.Stage stands at a depth of -6.4, so the first character is 6.1 away
    /// in depth and the two at the sides 7.3. As there are three places, the stage shows characters
    /// side by side and does not take them in turns.
    /// </summary>
    static readonly Vector3[] Trio = [new(0, 0, -0.3f), new(-1.2f, 0, 0.9f), new(1.2f, 0, 0.9f)];

    public static void Add(FrontEnd front)
    {
        // The inner call runs first. The purchase popup keeps the received popup it returns, so
        // this order cannot be turned round.
        AddPassPurchase(front, AddPassReceived(front));
        AddLevelsPurchase(front);
        AddStart(front);
        AddComplete(front);
    }

    static void AddStart(FrontEnd front)
    {
        const float WordsWidth = 370;
        var look = new SeasonLook();
        // Made before the layout, because the buttons below take its methods as they are built.
        // The other popups need texts from the layout and so make their controller after it.
        var start = new ArcadeSeasonStartPopup { GameModeController = front.Get<GameModeController>() };
        var words = Column(Gap.Small,
            look.Emblem().Sized(180, 144).Popping(0.2f, delay: 0.1f),
            Headline(Term("ArcadeSeason/NewSeason"), TextSize.Large, Palette.Ice),
            look.Name(48).High(56),
            look.Description(TextSize.Body).Growing(),
            PushButton(Term("ArcadeSeason/SeeRewards"), Gold, start.OnGotoRewardsPressed),
            PushButton(Term("ArcadeSeason/Later"), Blue, start.OnContinuePressed, TextSize.Body)).Padded(Gap.Large, Gap.Medium);
        // Closing by the corner button does the same as pressing Later: both call
        // OnContinuePressed. The words' box is 580 - 96 = 484 high.
        var popup = Frame(look, Large, start.OnContinuePressed, "trophy_won", look.Poster(),
            look.Stage(metres: 3.5f, Trio).Place(Anchor.Left, -20, -6, 590, 520),
            Box("Words", look.Shade(0.78f), words).Place(Anchor.Right, -Gap.Large, -Gap.Large, WordsWidth, Large.Y - 96));
        front.AddPopup("SeasonStart", popup, look.Theme, start);
    }

    static void AddComplete(FrontEnd front)
    {
        var look = new SeasonLook();
        // Neither button has an action yet, as the controller that handles them needs the buttons
        // first. Both handlers are added once it exists.
        var next = PushButton(Term("ArcadeSeason/Continue"), Gold).Wide(PopupButtonWidth);
        var collect = PushButton(Term("ArcadeSeason/CollectRewards"), Green);
        var tally = Row(Gap.Medium, Picture("Seasons/star").Sized(80, 80), Title("", 72).Take(out Text stars));
        // With no close action the frame has no close button and its focus scope no way out, so
        // the player leaves through the buttons in the row below.
        var popup = Frame(look, Small, close: null, "tier_up", look.Poster(0.5f), Column(Gap.Medium,
            look.Emblem().Sized(150, 110).Popping(0.2f, delay: 0.1f),
            look.Name(48),
            Headline(Term("ArcadeSeason/Complete"), TextSize.Large),
            tally.Popping(2, delay: 0.3f),
            Headline(Term("ArcadeSeason/StarsEarned"), TextSize.Body, Palette.Ice),
            Row(Gap.None, next, collect).High(72)));
        var complete = new ArcadeSeasonCompletePopup
        {
            MenuNavigation = front.Navigation, Theme = look.Theme, CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(),
            ContinueButton = next, CollectButton = collect, StarsText = stars,
        };
        next.Get<Button>()!.OnClick.Add(complete, complete.OnContinueButtonClick);
        collect.Get<Button>()!.OnClick.Add(complete, complete.OnCollectRewardsButtonClick);
        // Popups made without a close action are listed in CustomBackMenus; the one for a received
        // pass is the other.
        front.Navigation.CustomBackMenus.Add(front.AddPopup("SeasonComplete", popup, look.Theme, complete));
    }

    static void AddPassPurchase(FrontEnd front, ArcadeSeasonPassReceivedPopup received)
    {
        const float OfferHeight = 246, PassWidth = 390;
        var look = new SeasonLook();
        // One action for both ways of declining, the frame's close button and Later.
        var close = front.Navigation.ClosePopup;
        // Offer gives back three things: the box, the button to press and the text for the price.
        // The price is empty until the controller writes it.
        var plain = Offer(Blue, out var buyPlain, out var plainPrice, Title(Term("Products/SeasonPass"), 32),
            Perk("Seasons/elite_pass", Words("ArcadeSeason/PerkTrack")),
            Perk("Currency/Energy", Words("ArcadeSeason/PerkEnergy")),
            Perk("Cards/star_bright", Words("ArcadeSeason/PerkSkins")));
        var plus = Offer(Violet, out var buyPlus, out var plusPrice, Title(Term("Products/SeasonPassPlus"), 32),
            Perk("Seasons/elite_pass", Words("ArcadeSeason/PerkAll")),
            Perk("Seasons/star", PlusStars()));
        var popup = Frame(look, Large, close, "popup_open", look.Poster(0.8f), Column(Gap.Small,
            Title(Term("ArcadeSeason/GoElite"), 56),
            look.Cards(width: 118),
            Row(Gap.Large, plain.Sized(PassWidth, OfferHeight), plus.Sized(PassWidth, OfferHeight)),
            Row(Gap.Huge, SeasonLook.Countdown("ArcadeSeason/EndsIn", out var timeLeft),
                PushButton(Term("ArcadeSeason/Later"), Blue, close, TextSize.Body).Wide(180).Take(out Button later))));

        // The hub opens it unasked, and a key that was meant for something else must not buy.
        popup.StartingAt(later);
        // Of the two offers only the plus box is handed over whole; for the plain one the
        // controller has just the price text.
        var purchase = new ArcadeSeasonPassPurchasePopup
        {
            MenuNavigation = front.Navigation, Theme = look.Theme, SeasonRemainingTime = timeLeft,
            CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(), SeasonPassReceivedPopup = received,
            PurchaseConfirmPopup = front.Get<PurchaseConfirmPopup>(),
            SeasonPassText = plainPrice, SeasonPassPlusText = plusPrice, SeasonPassPlusBox = plus,
        };
        buyPlain.OnClick.Add(purchase, purchase.AskForElitePass);
        buyPlus.OnClick.Add(purchase, purchase.AskForElitePlusPass);
        front.AddPopup("SeasonPassPurchase", popup, look.Theme, purchase);
    }

    static ArcadeSeasonPassReceivedPopup AddPassReceived(FrontEnd front)
    {
        var look = new SeasonLook();
        // Kept in a variable because the controller gets the whole row, star and words together,
        // as SeasonPassPlusObject.
        var plus = Row(Gap.Small, Picture("Seasons/star").Sized(36, 36), PlusStars());
        var pass = Box("Pass", RewardSelectScreen.Halo(Gold, 330), Picture("Seasons/elite_pass").Popping(3, delay: 0.1f));
        var popup = Frame(look, Small, close: null, "trophy_won", look.Poster(0.5f), Column(Gap.Small,
            pass.Sized(180, 180),
            Title(Term("ArcadeSeason/EliteUnlocked"), 48),
            Words("ArcadeSeason/EliteWelcome"),
            plus,
            SeasonLook.Countdown("ArcadeSeason/EndsIn", out var timeLeft),
            PushButton(Term("ArcadeSeason/Continue"), Gold).Wide(PopupButtonWidth).Take(out Button next)));
        var received = new ArcadeSeasonPassReceivedPopup
        {
            MenuNavigation = front.Navigation, Theme = look.Theme, SeasonRemainingTime = timeLeft,
            CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(), SeasonPassPlusObject = plus,
        };
        next.OnClick.Add(received, received.ContinuePressed);
        front.Navigation.CustomBackMenus.Add(front.AddPopup("SeasonPassReceived", popup, look.Theme, received));
        // Handed back for AddPassPurchase, which sets it on the purchase popup.
        return received;
    }

    static void AddLevelsPurchase(FrontEnd front)
    {
        // Both offers start with this key as their text, and the texts go to the controller along
        // with the costs.
        const string GivenTerm = "ArcadeSeason/StarsGiven";
        const float OfferHeight = 280;
        var look = new SeasonLook();
        var close = front.Navigation.ClosePopup;
        // The two offers differ in colour and in the heap, one star against three. Box, given text
        // and cost are passed on for each.
        var small = Offer(Blue, out var buySmall, out var smallCost,
            Heap(isLarge: false), Title(GivenTerm, 36).Take(out Text smallGiven));
        var large = Offer(Violet, out var buyLarge, out var largeCost,
            Heap(isLarge: true), Title(GivenTerm, 36).Take(out Text largeGiven));
        var popup = Frame(look, Small, close, "popup_open", look.Poster(0.8f), Column(Gap.Medium,
            Title(Term("ArcadeSeason/GetStars"), 56),
            Row(Gap.Large, small.Sized(OfferWidth, OfferHeight), large.Sized(OfferWidth, OfferHeight)),
            SeasonLook.Countdown("ArcadeSeason/EndsIn", out var timeLeft)));
        var purchase = new ArcadeSeasonLevelsPurchasePopup
        {
            MenuNavigation = front.Navigation, Theme = look.Theme, SeasonRemainingTime = timeLeft,
            CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
            CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>(), PurchaseConfirmPopup = front.Get<PurchaseConfirmPopup>(),
            SmallBonusBox = small, SmallBonusGivenText = smallGiven, SmallBonusCostText = smallCost,
            LargeBonusBox = large, LargeBonusGivenText = largeGiven, LargeBonusCostText = largeCost,
        };
        buySmall.OnClick.Add(purchase, purchase.AskForSmall);
        buyLarge.OnClick.Add(purchase, purchase.AskForLarge);
        front.AddPopup("SeasonLevelsPurchase", popup, look.Theme, purchase);
    }

    /// <summary>The season's ornaments round its poster, which is the first of the parts.</summary>
    static SceneObject Frame(SeasonLook look, Vector2 size, Action? close, string sound, params ReadOnlySpan<IPart> parts)
    {
        // The outline and corners are added after the parts, so they lie over the poster. An inset
        // of -3 lets the outline reach 3 beyond the panel, and the corners reach 44 beyond it.
        var panel = Box("Panel", new Cover { Inset = Gap.Small }).With(parts).Sized(size)
            .With(look.Outline(Rim(White)).Inset(-3), look.Corners(size: 130, beyond: 44));
        // The way out stays unset when close is null; otherwise it is the close button.
        var scope = new FocusScope();
        if (close is not null)
            scope.WayOut = panel.Add(CloseButton(close).Place(Anchor.TopRight, -Gap.Medium, -Gap.Medium, 84, 48)).Get<Button>();
        var opening = new AudioSource { Clip = Sounds.One(sound), Group = AudioGroup.Interface, PlayWhenShown = true };

        // In place of a veil: the characters of the menu behind it need not be drawn.
        var dusk = look.Scenery(brightness: 0.35f).With(new PointerArea());
        // The scenery comes before the panel and so lies behind it. The panel is also passed by
        // itself, apart from the whole popup.
        return OpeningAndClosing(Box("Popup", scope, opening, dusk, panel), panel);
    }

    /// <summary>What is to be had, above the button with its price.</summary>
    static SceneObject Offer(Color colour, out Button buy, out Text price, params ReadOnlySpan<IPart> goods)
    {
        // One object yields both results: the button, and the text on it, which becomes the price.
        // It covers the strip from 12 to 12 + 62 = 74 above the lower edge.
        var button = PushButton("", Navy).Rich().Take(out buy).Take(out price).Place(Anchor.Bottom, 0, 12, 230, PriceHeight);
        // The goods' lower inset is the button's height plus a medium gap, which keeps them off
        // the price. A violet offer gets a gold rim and any other a sky one, so the colour passed
        // in also marks the better offer.
        return Plate(colour, Color.Lerp(colour, Night, 0.65f), Rim(colour == Violet ? Gold : Sky),
            Column(Gap.Tiny, goods).Aligned(Anchor.Top).Inset(Gap.Medium, PriceHeight + Gap.Medium, Gap.Medium, 12), button);
    }

    static SceneObject Perk(string picture, SceneObject words) =>
        Row(Gap.Small, Picture(picture).Sized(34, 34), words).Aligned(Anchor.Left);

    static SceneObject Words(string term) => Headline(Term(term), TextSize.Body);

    static SceneObject PlusStars()
    {
        var words = Words("ArcadeSeason/PerkStars");
        // The localised text runs its words through this method, which the plus offer and the
        // received popup thus share. It relies on Words making its headline from a Term, as that
        // is where the LocalisedText comes from.
        words.Get<LocalisedText>()!.Edit = ArcadeSeasonPopup.SeasonPassPlusInfoLocalize;
        return words;
    }

    static SceneObject Heap(bool isLarge)
    {
        const float Size = 130, Aside = 66;
        var heap = Box("Heap").Sized(Size, Size);
        // A large heap gets two more stars, at -66 and 66 from the middle, 130 * 0.7 = 91 wide and
        // turned by 18 and -18 degrees. For a small one the list is empty and the loop adds
        // nothing. The middle star follows after the loop and so lies over them.
        foreach (int side in isLarge ? (int[])[-1, 1] : [])
            heap.Add(Picture("Seasons/star").Place(side * Aside, -14, Size * 0.7f, Size * 0.7f).Rotated(-side * 18));
        return heap.With(Picture("Seasons/star").Pulsing());
    }
}
