using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The club's league, written out as text.</summary>
static class LeagueTestScene
{
    /// <summary>Where the columns of the table's figures begin, in text sizes.</summary>
    static readonly float[] Columns = [12, 13.8f, 15.6f, 17.4f, 19.6f, 21.8f];

    public static IEnumerable<SceneObject> Build()
    {
        var runner = new TournamentRunner
        {
            Mode = { TournamentData = LeagueTable.Definition },
            Rules = Rulebooks.League, Difficulties = LeagueTable.Difficulties,
        };
        var fixtures = Panel("Fixtures",
            Scrolling(Column(Gap.None, Lines().Take(out Text fixtureText))).Inset(Gap.Large)).Inactive();
        var table = Panel("Table", Lines().Inset(Gap.Large).Take(out Text tableText)).Inactive();
        tableText.Tabs = Columns;
        var display = new TestDisplay
        {
            MainHeader = Header(out var header), Fixtures = fixtureText, Table = tableText,
            FixturesObject = fixtures, TableObject = table,
        };
        var lists = Row(Gap.Large, fixtures.Growing(), table.Growing());
        var body = Column(Gap.Medium, header.High(TextSize.Heading), lists.Growing());
        return
        [
            New("League", runner, new LeagueTest { Display = display }),
            New("Display", display).Inactive(),
            Screen("Page", ScreenOrder.Menus, Backdrop("menu_backdrop"), MenuPage("LEAGUE AS TEXT", back: null, body)),
        ];
    }

    static Text Header(out SceneObject header)
    {
        header = Headline("No league is in play: found your club first.").Take(out Text text);
        return text;
    }

    static SceneObject Lines() => Label("", color: Palette.Ice, align: Anchor.TopLeft);
}
