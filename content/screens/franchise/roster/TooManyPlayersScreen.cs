using static Blueline.Content.Palette;
using static Blueline.Content.RosterPieces;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The sell slot between the club's cards and those from its latest packs.</summary>
static class TooManyPlayersScreen
{
    const float Width = 1180, ListHeight = 440, PackWidth = 280;

    public static SceneObject Add(FrontEnd front)
    {
        var lists = Row(Gap.Medium,
            List("Roster/Collection", out var collection).Growing(), SellSlot(out var area),
            List("TooManyPlayers/FromPacks", out var packs).Wide(PackWidth)).High(ListHeight);
        var popup = Popup(Term("TooManyPlayers/Title"), Width, close: null,
            Column(Gap.Medium, Headline("", color: Gold).Take(out Text message), lists));
        front.AddPopup("TooManyPlayers", popup, new TooManyPlayersPopup
        {
            MenuNavigation = front.Navigation, SellPlayersMessage = message, CollectionParent = collection, PackParent = packs,
            ContainerTemplate = Container, PlayerTemplate = Skater, GoalieTemplate = Goalie, TradePlayerArea = area,
            DragItem = AddHand(front, popup, _ => area.Owner.Get<Button>()),
        });
        SoundChanges(front, popup, "goods_received");
        return popup;
    }

    static SceneObject List(string term, out SceneObject grid) => Plate(Night.Faded(0.55f), null,
        Column(Gap.Tiny, Label(Term(term), color: Palette.Ice), CardList(out grid).Growing()).Padded(Gap.Small));
}
