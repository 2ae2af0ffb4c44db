using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using TeamText = ZazovaZido.MatchHUDEndPeriodStats.TeamText;

namespace Blueline.Content;

/// <summary>The score before a period, and the figures after it.</summary>
static class PeriodPanels
{
    public const float CrestSize = 124;
    const float Width = 820, Height = 76, ShirtSize = 52, CellWidth = 84;

    public static SceneObject Start()
    {
        TeamBadge home = new(), away = new();
        var homeHalf = Half(Side.Home, home);
        var awayHalf = Half(Side.Away, away);
        var score = TeamPlate.Score(out var homeScore, out var awayScore);
        return TeamPlate.Pairing("Period", homeHalf, score, awayHalf).AtTheBottom(Width).With(
            Heading(Tag("", Blue, TextSize.Body)).Take(out Text title),
            new MatchHUDPeriod
            {
                HomeTeam = home, AwayTeam = away, HomeTeamScoreText = homeScore, AwayTeamScoreText = awayScore, Title = title,
            });
    }

    public static SceneObject Summary()
    {
        TeamText home = Block(), away = Block();
        var score = TeamPlate.Score(out var homeScore, out var awayScore);
        home.TeamScore = homeScore;
        away.TeamScore = awayScore;
        var final = Heading(Tag(Term("HUD/FinalScore"), Blue, TextSize.Body));
        var top = TeamPlate.Pairing("Score", Half(Side.Home, home), score, Half(Side.Away, away)).High(Height).With(final);
        var goals = Panel("Goals", Column(Gap.Tiny, GoalHeadings(), Goals(home), Goals(away)).Padded(Gap.Medium));
        var figures = Panel("Figures", Column(Gap.Tiny,
            Title("", TextSize.Heading).Take(out Text title),
            Figure("HUD/Summary_EvenStrength", home.EvenStrengthGoals, away.EvenStrengthGoals),
            Figure("HUD/Summary_Powerplay", home.PowerplayGoals, away.PowerplayGoals),
            Figure("HUD/Summary_ShortHanded", home.ShortHandedGoals, away.ShortHandedGoals),
            Figure("Result/Shots", home.Shots, away.Shots),
            Figure("Result/Possession", home.Possession, away.Possession)).Padded(Gap.Medium));

        return Column(Gap.Large,
            top.Popping().Inactive(),
            goals.Entering(0, -Gap.Huge, delay: 0.1f).Inactive(),
            figures.Entering(0, -Gap.Huge, delay: 0.2f).Inactive(),
            new MatchHUDEndPeriodStats
            {
                HomeTeam = home, AwayTeam = away, Title = title,
                TopScore = top, MatchSummary = goals, PeriodSummary = figures, FinalText = final,
            }).Sized(Width, Auto);
    }

    /// <summary>Slides in a little late, so that it does not flash where a period goes straight to its faceoff.</summary>
    public static SceneObject AtTheBottom(this SceneObject pairing, float width) =>
        pairing.Place(Anchor.Bottom, 0, Height, width, Height).Entering(0, -180, delay: 0.2f).Inactive();

    static SceneObject Half(Side side, TeamBadge badge) => side.Row(Gap.Small,
        TeamPlate.Build(side, badge, CrestSize).Growing(),
        Slot("Shirt").Sized(ShirtSize, ShirtSize).Take(out badge.TeamShirtImage));

    static SceneObject Heading(SceneObject tag) => tag.Place(Anchor.Top, 0, 28, 200, Auto);

    static TeamText Block() => new()
    {
        TableName = Label("", align: Anchor.Left).Get<Text>()!,
        PeriodGoals = [.. Enumerable.Range(0, MatchHUDEndPeriodStats.Periods).Select(_ => Number(White))],
        OvertimeGoals = Number(White), FinalGoals = Number(Gold),
        EvenStrengthGoals = Number(White), PowerplayGoals = Number(White), ShortHandedGoals = Number(White),
        Shots = Number(White), Possession = Number(White),
    };

    static Text Number(Color color) => Label("", TextSize.Large, color).Wide(CellWidth).Get<Text>()!;

    static SceneObject GoalHeadings()
    {
        string[] terms =
            ["HUD/Timer_1stPeriod", "HUD/Timer_2ndPeriod", "HUD/Timer_3rdPeriod", "HUD/Timer_Overtime", "HUD/Summary_Total"];
        return Row(Gap.None, [Spacer(), .. terms.Select(term => Label(Term(term), TextSize.Small, Sky).Wide(CellWidth))])
            .Padded(Gap.Medium, Gap.None);
    }

    static SceneObject Goals(TeamText team) => Line(
    [
        team.TableName.Owner.Growing(), .. team.PeriodGoals.Select(goals => goals.Owner),
        team.OvertimeGoals.Owner, team.FinalGoals.Owner,
    ]);

    static SceneObject Figure(string term, Text home, Text away) =>
        Line(home.Owner, Label(Term(term), color: Palette.Ice).Growing(), away.Owner);

    static SceneObject Line(params ReadOnlySpan<IPart> cells) =>
        Plate(Night.Faded(0.55f), null, Row(Gap.None, cells).Padded(Gap.Medium, Gap.Tiny));
}
