using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A player's card beside the two fields of his name.</summary>
static class RenameScreen
{
    /// <summary>The first field holds a whole first name until that is replaced.</summary>
    const int NameLength = 14;
    const float Width = 680, CardWidth = 200, PriceIconSize = 36;

    public static void Add(FrontEnd front)
    {
        var card = Box("Card").Sized(CardWidth, CardWidth * ClubCard.Tallness);
        var form = Column(Gap.Small,
            Field(Term("Rename/Initial"), NameLength).Take(out TextField initial),
            Field(Term("Rename/Surname"), NameLength).Take(out TextField surname),
            Row(Gap.Small,
                Headline("", 32).Take(out Text cost),
                CurrencyIcon(CurrencyNames.Pucks).Sized(PriceIconSize, PriceIconSize)),
            PushButton(Term("Rename/Confirm"), Gold).Costing().Take(out Button rename));
        var popup = Popup(Term("Rename/Title"), Width, front.Navigation.ClosePopup, Row(Gap.Large, card, form.Growing()));
        front.AddPopup("RenamePlayer", popup, new RenamePlayerPopup
        {
            Cost = cost, Initial = initial, Surname = surname, RenameButton = rename, PlayerCardContainer = card,
            PlayerTemplate = ClubCard.Template(CardWidth), GoalieTemplate = ClubCard.Template(CardWidth, goalie: true),
            MenuNavigation = front.Navigation, NotEnoughCurrencyPopup = front.Get<CannotAffordPurchasePopup>(),
        });
    }
}
