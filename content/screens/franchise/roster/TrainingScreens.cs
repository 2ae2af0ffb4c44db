using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A card's promotion to the next rarity, and the card that has none left.</summary>
static class TrainingScreens
{
    const float CardWidth = 180;

    static Template Skater => ClubCard.Template(CardWidth);
    static Template Goalie => ClubCard.Template(CardWidth, goalie: true);

    public static void Add(FrontEnd front)
    {
        AddQualityLimit(front);
        var card = CardHost().Popping(delay: 0.1f);
        var close = front.Navigation.ClosePopup;
        var popup = Popup(Term("PlayerQuality/MaxPotential"), PopupWidth, close,
            card, Paragraph(Term("PlayerQuality/MaxPotential_Message")),
            PushButton(Term("Error/PurchaseButton_OK"), Gold, close).Wide(PopupButtonWidth));
        front.AddPopup("TrainingMaxPotential", popup,
            new TrainingMaxPotentialPopup { CardTemplate = Skater, GoalieTemplate = Goalie, CardHost = card });
    }

    static SceneObject CardHost() => Box("Card").Sized(CardWidth, CardWidth * ClubCard.Tallness);

    static void AddQualityLimit(FrontEnd front)
    {
        var present = CardHost();
        var promoted = CardHost().Popping(delay: 0.2f);
        var band = Plate(White, null, Label("", TextSize.Large).Inset(Gap.Small).Take(out Text header)).High(44);
        var upgrade = RosterPieces.PriceButton(Gold, "Training", out var cost, "Roster/Promote")
            .Sized(PopupButtonWidth, 64);
        var popup = Popup(Term("PlayerQuality/Promotion"), 680, front.Navigation.ClosePopup, Column(Gap.Medium,
            band, Row(Gap.Huge, present, Picture("chevron", Gold).Sized(56, 56).Pulsing(0.12f), promoted),
            Label("").Wrapping().Take(out Text message), upgrade));
        front.AddPopup("TrainingQualityLimit", popup, new TrainingQualityLimitPopup
        {
            MenuNavigation = front.Navigation, CannotAffordPurchasePopup = front.Get<CannotAffordPurchasePopup>(),
            CardTemplate = Skater, GoalieTemplate = Goalie, CardHost = present, UpgradedCardHost = promoted,
            Header = header, Message = message, Cost = cost, ColourChange = band.Get<Image>()!,
            UpgradeButton = upgrade.Get<Button>()!,
        });
    }
}
