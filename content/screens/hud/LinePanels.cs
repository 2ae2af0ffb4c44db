using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What tells of the teams' lines: who is in them, how they compare, and which one comes on.</summary>
static class LinePanels
{
    const float RosterWidth = 340, DiscSize = 34;

    public static SceneObject FirstLine() => Box("First line",
        Row(Gap.None, Roster(Side.Home, out var home), Spacer(), Roster(Side.Away, out var away))
            .Padded(2 * Gap.Huge, Gap.None).Across(Anchor.Bottom.Y, Gap.Huge + Gap.Large, Auto),
        new MatchHUDFirstLine { HomeTeam = home, AwayTeam = away }).Inactive();

    public static SceneObject Comparison()
    {
        MatchHUDLines.TeamHUD home = new(), away = new();
        var name = Column(Gap.None,
            Title(Term("HUD/Lineups_Line1"), TextSize.Large),
            Label(Term("HUD/Lineups_Skill"), TextSize.Small, Palette.Ice)).Padded(Gap.Small);
        return TeamPlate.Pairing("Lines", Rated(Side.Home, home), name, Rated(Side.Away, away)).AtTheBottom(width: 960)
            .With(new MatchHUDLines { HomeTeam = home, AwayTeam = away });
    }

    // Its entrance is on a child, since a banner with an animator of its own is left to hide itself.
    public static SceneObject Change() => Box("Line change",
        Panel("Banner", Column(Gap.None,
            Title("", TextSize.Large).Take(out Text line),
            Label("", TextSize.Small, Palette.Ice).Take(out Text overall)).Padded(Gap.Large, Gap.Small))
            .Place(Anchor.BottomLeft, Gap.Large, Gap.Large, Auto, Auto).Entering(-240, 0),
        new MatchHUDLineChange { LineChangeText = line, LineOverallText = overall }).Inactive();

    static SceneObject Rated(Side side, MatchHUDLines.TeamHUD block)
    {
        var half = side.Row(Gap.Small,
            TeamPlate.Build(side, block, PeriodPanels.CrestSize).Growing(),
            Slot("Shirt").Sized(56, 56).Take(out block.TeamShirtImage),
            Headline("", TextSize.Heading).Take(out Text rating),
            Label("", TextSize.Small, Green).Take(out Text boost));
        block.LineRatings.Add(rating);
        block.LineBoosts.Add(boost);
        return half;
    }

    static SceneObject Roster(Side side, out MatchHUDFirstLine.TeamHUD block)
    {
        block = new();
        var players = Column(Gap.Tiny).Padded(Gap.Small);
        for (int i = 0; i < HockeyConstants.kTeamPlayerCount; i++) players.Add(Entry(block));
        var heading = TeamPlate.Build(side, block, crestSize: 88).High(52);
        var shirt = Slot("Shirt").Place(Anchor.BottomRight, -Gap.Small, Gap.Small, 72, 72).Take(out block.TeamShirtImage);
        return Panel("Team", shirt, Column(Gap.Small, heading, players).Padded(PanelRim))
            .Wide(RosterWidth).Entering(side.Sign * 440, 0);
    }

    static SceneObject Entry(MatchHUDFirstLine.TeamHUD block)
    {
        var entry = Row(Gap.Small,
            Picture("disc").Sized(DiscSize, DiscSize).Take(out Image disc).With(Label("", 19).Take(out Text number)),
            Label("", align: Anchor.Left).Growing().Take(out Text name));
        block.LineImages.Add(disc);
        block.LineNumbers.Add(number);
        block.LineNames.Add(name);
        return entry;
    }
}
