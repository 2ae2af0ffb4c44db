using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The screen at the end of a match.</summary>
static class ResultScreen
{
    public static SceneObject Build()
    {
        var panel = Panel("Panel",
            Team(Side.Home, out var home), Team(Side.Away, out var away), Headline(":", 64, Steel).Place(0, 118, 30, 90),
            Box("Characters",
                Character("Result/Shots", 0, out var shots), Character("Result/Possession", 1, out var possession),
                Character("Result/Checks", 2, out var checks), Character("Result/Faceoffs", 3, out var faceoffs))
                .Column(6).Place(0, -58, 700, 186));
        var summary = Box("Summary", Veil(0.3f).With(new Entrance()),
            panel.Place(0, -4, 780, 350).Entering(0, -120, delay: 0.15f),
            Box("Header", Title("", 110).Take(out Text header)).Place(0, 262, 1000, 110).Popping(2.5f)).Inactive();
        var result = new MatchHUDPostMatchRewards
        {
            SummaryPanel = summary, HeaderText = header, TeamInfoHome = home, TeamInfoAway = away,
            Shots = shots, Possession = possession, Checks = checks, Faceoffs = faceoffs,
            ContinueButton = summary.Add(Box("Continue", new Menu()).Place(0, -252, 340, 74).Popping(0.5f).Inactive()),
        };
        result.ContinueButton.Add(PushButton(Term("Result/Continue"), Gold, result.OnButtonContinue, 36));

        var graph = new StateGraph().Triggers("Show");
        graph.Base.State("Idle").To("Show", "Show");
        graph.Base.State("Show").Lasts(2).Calls(0.99f, nameof(result.SetStateWaitForUserInput)).To("Idle", Condition.Ended);
        return Box("Result", result, new Animator { Graph = graph }, summary);
    }

    static SceneObject Team(Side side, out TeamBadge badge)
    {
        badge = new();
        return Box("Team",
            side.Put(Plate(White), 8, 112, 266, 110).Take(out badge.TeamBackground),
            side.Put(Slot("Crest"), -72, 120, 170, 170).Take(out badge.TeamCrest),
            side.Put(Headline("", 31), 100, 112, 166, 100).Take(out badge.TeamName).Wrapping(),
            side.Put(Headline("", 104), 284, 114, 88, 100).Take(out badge.TeamScore));
    }

    static SceneObject Character(string term, int place, out MatchHUDPostMatchRewards.Comparison comparison)
    {
        var line = Box(term, Label(Term(term), 22, Palette.Ice),
            Side.Home.Put(Label("", 30), 0, 0, 66, 36).Take(out Text home),
            Side.Home.Put(Bar(White, out var homeBar), 74, 0, 200, 22),
            Side.Away.Put(Label("", 30), 0, 0, 66, 36).Take(out Text away),
            Side.Away.Put(Bar(White, out var awayBar), 74, 0, 200, 22));
        homeBar.FillMethod = FillMethod.FromRight;
        comparison = new(home, away, homeBar, awayBar);
        return line.Sized(700, 42).Entering(0, -24, delay: 0.5f + 0.15f * place);
    }
}
