/*
 * Builds a scene of two objects: "League", which carries the runner and its view, and a screen
 * with the table, the round and a row of buttons. Build makes the teams and the runner first, then
 * the view, because both the table's columns and the buttons hold on to that view. A button runs
 * its action on the runner and then refreshes the view, which is how the texts follow the league.
 */
using Championship;
using Championship.Example;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The developers' scene that shows the championships alone: a table, a round, and a button for each result.</summary>
public static class SampleLeagueScene
{
    static readonly string[] TeamNames = ["Alder", "Birch", "Cedar", "Elm", "Fir", "Hazel", "Larch"];

    public static IEnumerable<SceneObject> Build()
    {
        var teams = new ExampleTeamList();
        // Ids count from 1 though the index counts from 0: "Cedar", at index 2, becomes team 3
        // with "C" as its last argument. A name needs at least one letter, or name[..1] throws.
        teams.Teams.AddRange(TeamNames.Select((name, index) => new ExampleTeamData(index + 1, name, name[..1])));
        var league = new ExampleLeagueDefinition { SaveFileName = "sampleLeague", EligibleTeams = teams, StartingTeams = teams };
        var runner = new ExampleTournamentRunner { Mode = { TournamentData = league } };
        var round = Panel("Round", Column(Gap.Medium,
            Headline("").High(44).Take(out Text status),
            Label("", align: Anchor.Top).Growing().Take(out Text fixtures)).Padded(Gap.Large));
        var view = new ExampleLeagueView { Runner = runner, Status = status, Fixtures = fixtures };
        // The arguments run from left to right, so view.Columns fills in the order in which the
        // columns stand, from Team to Pts.
        var table = Panel("Table", Row(Gap.Small,
            TableColumn(view, "Team", row => $"{row.DisplayPosition}. {view.NameOf(row.TeamId)}", Anchor.TopLeft).Growing(),
            Figures(view, "GP", row => row.Played), Figures(view, "W", row => row.Wins), Figures(view, "D", row => row.Draws),
            Figures(view, "L", row => row.Loss), Figures(view, "+/-", row => row.Difference),
            Figures(view, "Pts", row => row.TablePoints)).Padded(Gap.Large));
        var magic = Command("Next step", Gold, runner.OnMagicButtonClicked);
        var buttons = Row(Gap.Small,
            magic, Command("Start", Green, runner.OnStartExampleLeagueClicked),
            Command("Win", Blue, runner.OnWinClicked), Command("Draw", Blue, runner.OnDrawClicked),
            Command("Lose", Blue, runner.OnLoseClicked), Command("Home win", Blue, runner.OnHomeWinClicked),
            Command("Away win", Blue, runner.OnAwayWinClicked), Command("Quit", Red, runner.OnQuitClick));
        var page = Column(Gap.Large,
            Title("SAMPLE LEAGUE").High(90), Row(Gap.Large, table.Growing(), round.Wide(440)).Growing(), buttons.High(72))
            .Sized(1200, 600).With(new FocusScope()).StartingAt(magic.Get<Button>()!);
        return [New("League", runner, view), Screen("Sample league", ScreenOrder.Menus, Backdrop("menu_backdrop"), page)];

        // The two delegates run in the order they are joined, so the view reads the league after
        // the action has changed it. If the action throws, there is no refresh.
        SceneObject Command(string name, Color color, Action action) =>
            PushButton(name, color, action + view.Refresh, TextSize.Body).Growing();
    }

    static SceneObject Figures(ExampleLeagueView view, string heading, Func<LeagueTeam, int> figure) =>
        TableColumn(view, heading, row => $"{figure(row)}", Anchor.Top).Wide(60);

    static SceneObject TableColumn(ExampleLeagueView view, string heading, Func<LeagueTeam, string> cell, Vector2 align)
    {
        var column = Column(Gap.Small,
            Label(heading, TextSize.Body, Sky, align).High(32),
            Label("", TextSize.Large, align: align).Growing().Take(out Text text));
        // One text serves the whole column, not one for each team; the view gets it paired with
        // the function that turns a team into its cell.
        view.Columns.Add((text, cell));
        return column;
    }
}
