using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static ZazovaZido.HockeyConstants;

namespace Blueline.Content;

/// <summary>The wall of all characters.</summary>
static class RosterScreen
{
    const float EntryWidth = 150, EntryGap = 20;

    public static void Add(FrontEnd front)
    {
        var grid = Grid(RosterEntry.Size(EntryWidth), EntryGap).Padded(Gap.Small, Gap.Large);
        var summary = Row(Gap.Medium,
            Headline("", TextSize.Large, Gold).Take(out Text collected),
            Label(Term("ArcadeRoster/Help"), TextSize.Small, Palette.Ice, Anchor.Left).Growing(),
            Row(Gap.Tiny, [.. Enum.GetValues<RarityType>().Select(Legend)])).Padded(Gap.Medium, Gap.Small);
        var body = Column(Gap.Tiny,
            Plate(Night.Faded(0.75f), null, summary).Entering(0, 30),
            Scrolling(grid).Growing());

        var page = MenuPage(Term("ArcadeRoster/Title"), front.Navigation.NavigateBack, body);
        front.AddMenu(MenuNames.Roster, page, new ArcadeRoster
        {
            MenuNavigation = front.Navigation, PlayerUpgrade = front.Menu(MenuNames.PlayerUpgrade), PlayersContainer = grid,
            ArcadeRosterCharacterPrefab = new(() => Entry(grid.Children.Count)), CollectedText = collected,
        });
    }

    /// <summary>The cards are dealt one after the other.</summary>
    static SceneObject Entry(int place)
    {
        const float SecondsApart = 0.018f;
        return RosterEntry.Pressable(EntryWidth).Entering(0, -40, delay: place * SecondsApart);
    }

    static SceneObject Legend(RarityType rarity) => Tag(Term($"ArcadeCharacterInfo/Keyword{rarity}"),
        PlayerCollectionController.Instance!.GetRarityColour(rarity), TextSize.Small - 2);
}
