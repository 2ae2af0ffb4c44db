/*
 * Lays out the standings menu and gives StandingsTable the empty column for the rows, the title's
 * text and three templates: a team's row and two dividing lines. TeamRow builds a row with blank
 * texts and a StandingsRow that knows each of them. The heading and the rows share the Figures
 * list and the width constants, which keeps the numbers under their headings.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The league's table.</summary>
static class StandingsScreen
{
    const float Width = 1120, RowHeight = 52, PlaceWidth = 48, FigureWidth = 64, PointsWidth = 90, IconSize = 42;

    /// <summary>
    /// Each name is the end of a heading's term, as in "Standings/ShortPlayed", and also a key in
    /// TeamRow; its place in the list is its place in the table.
    /// </summary>
    static readonly string[] Figures = ["Played", "Won", "Lost", "OTWon", "OTLost", "For", "Against", "Diff"];

    public static void Add(FrontEnd front)
    {
        var rows = Column(Gap.Tiny).Aligned(Anchor.Top);
        var heading = Row(Gap.Small,
        [
            Title("", TextSize.Heading).Growing().Take(out Text title),
            .. Figures.Select(figure => Label(Term($"Standings/Short{figure}"), TextSize.Body, Sky).Wide(FigureWidth)),
            Label(Term("Standings/Points"), TextSize.Body, Gold).Wide(PointsWidth),
        ]).Padded(Gap.Medium, 0).High(RowHeight);
        title.Align = Anchor.Left;
        var table = Panel("Table", Column(Gap.Small, heading, rows, Label(Term("Standings/Rules"), TextSize.Small, Steel))
            .Padded(Gap.Medium)).Sized(Width, Auto).Entering(0, -80);
        front.AddMenu(MenuNames.Standings, MenuPage(Term("Standings/Title"), front.Navigation.NavigateBack, table),
            new StandingsTable
            {
                TableParent = rows, Title = title, RowTemplate = new(TeamRow),
                ChampionRowTemplate = new(() => Wash(Gold).High(2)), PromotionRowTemplate = new(() => Wash(Green).High(3)),
            });
    }

    static SceneObject TeamRow()
    {
        var figures = Figures.ToDictionary(figure => figure, _ => Label("", TextSize.Large).Wide(FigureWidth));
        var champions = Picture("Ladders/trophy");
        var promotion = Picture("chevron", Green).Inset(Gap.Small).Rotated(90);
        // The name takes what the fixed widths leave: 48 + 46 + 42 + 8 × 64 + 90 = 738 are spoken
        // for before gaps and padding. The heading's title grows in the same way, so both lines
        // end in the same columns.
        var line = Row(Gap.Small,
        [
            Headline("").Wide(PlaceWidth).Take(out Text place),
            Slot("Crest").Sized(IconSize + 4, IconSize + 4).Take(out Image crest),
            Headline("", align: Anchor.Left).Growing().Take(out Text name),
            Box("Mark", champions, promotion).Sized(IconSize, IconSize),
            .. figures.Values,
            Headline("", 34, Gold).Wide(PointsWidth).Take(out Text points),
        ]).Padded(Gap.Medium, 0);
        var plate = Plate(White, null, line).High(RowHeight);
        return plate.With(new StandingsRow
        {
            Background = plate.Get<Image>()!, Crest = crest, Position = place, TeamName = name, Points = points,
            Played = Of("Played"), Won = Of("Won"), Lost = Of("Lost"), OTWon = Of("OTWon"), OTLost = Of("OTLost"),
            For = Of("For"), Against = Of("Against"), Diff = Of("Diff"), ChampionsIcon = champions, PromotionIcon = promotion,
            UserTeamColour = Blue, OtherTeamColourOdd = Night.Faded(0.6f), OtherTeamColourEven = Night.Faded(0.3f),
        });

        // The figure must be one of Figures, letter for letter, or the lookup throws as soon as a
        // row is made.
        Text Of(string figure) => figures[figure].Get<Text>()!;
    }
}
