using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A player's shirt beside the two fields of his name.</summary>
static class RenameScreen
{
    /// <summary>The first field holds a whole first name until that is replaced.</summary>
    const int NameLength = 14;
    const float Width = 680, CardWidth = 200, CardHeight = 230, PriceIconSize = 36;

    public static void Add(FrontEnd front)
    {
        var card = Box("Card").Sized(CardWidth, CardHeight);
        var form = Column(Gap.Small,
            Field(Term("Rename/Initial"), NameLength).Take(out TextField initial),
            Field(Term("Rename/Surname"), NameLength).Take(out TextField surname),
            Row(Gap.Small,
                Headline("", 32).Take(out Text cost),
                CurrencyIcon(CurrencyNames.Pucks).Sized(PriceIconSize, PriceIconSize)),
            PushButton(Term("Rename/Confirm"), Gold).Take(out Button rename));
        var popup = Popup(Term("Rename/Title"), Width, front.Navigation.ClosePopup, Row(Gap.Large, card, form.Growing()));
        front.AddPopup("RenamePlayer", popup, new RenamePlayerPopup
        {
            Cost = cost, Initial = initial, Surname = surname, RenameButton = rename, PlayerCardContainer = card,
            BuildCard = Card, MenuNavigation = front.Navigation, NotEnoughCurrencyPopup = front.Get<CannotAffordPurchasePopup>(),
        });
    }

    static SceneObject Card(PlayerCard player)
    {
        const float ShirtSize = 160;
        var kit = new KitData();
        FranchiseTeamManager.Instance!.GetFranchise().TeamInfo.Dress(new HockeyTeamData { Kits = [kit] });
        var shirt = new Image { Sprite = kit.GetKit2DSprite(), Recolouring = kit.GetKit2DMaterial(), KeepAspect = true };
        return Plate(Sky, Blue, Column(Gap.Small,
            Box("Shirt", shirt, Headline($"{player.ShirtNumber}", 56)).Sized(ShirtSize, ShirtSize),
            Headline(player.FullName, TextSize.Body)).Padded(Gap.Small));
    }
}
