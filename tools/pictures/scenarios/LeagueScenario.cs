/*
 * Takes a new club through one match day by mouse and keys, then relaunches on the same folder and
 * checks that the next fixture and the table are still there. GoToTheClub serves both launches,
 * and CheckTable compares the table with the score that PlayMatch returned. Every click ends in
 * Reach, which waits for the expected menu, closes its popups and takes a picture. Differences are
 * logged and do not stop the run.
 */
using Blueline.Tools;
using static Blueline.Tools.FrontEndScripts;

namespace Blueline.Pictures;

/// <summary>A match day of the club with the real mouse and keys, and what is left of it after a restart.</summary>
public sealed class LeagueScenario : Scenario
{
    const int Columns = 3;
    const float PlayedSeconds = 5, LookingSeconds = 0.7f;

    readonly List<Picture> pictures = [];
    Studio studio = null!;

    public override string About => "the club's hub, its roster, a shortened match, the table, and the same after a restart";

    static MenuNavigation Navigation => MenuNavigation.Instance!;
    /// <summary>
    /// Looked up on each use, so that no button from before a relaunch is held on to.
    /// </summary>
    static PlayButton NextMatch => Find<PlayButton>();
    /// <summary>
    /// Number and team names together identify a match, so comparing this text shows whether the
    /// button has moved on.
    /// </summary>
    static string Fixture => $"{NextMatch.MatchNumber.Value}: {NextMatch.Home.TeamName.Value} - {NextMatch.Away.TeamName.Value}";

    public override void Play(Studio studio, string[] arguments)
    {
        this.studio = studio;
        var folder = Directory.CreateTempSubdirectory("blueline-league");
        try
        {
            GoToTheClub(folder);
            string first = Fixture;
            Click(NextMatch.ButtonName.Owner, MenuNames.TeamManagement);
            var score = PlayMatch();
            string next = Fixture;
            if (next == first) Log.Error($"The button still shows {first}.");
            CheckTable(score);

            GoToTheClub(folder);
            if (Fixture != next) Log.Error($"Before the restart the button showed {next}, and now {Fixture}.");
            CheckTable(score);
            Console.WriteLine($"{first}, {score.Scored}:{score.Conceded} for the club. Next is {next}.");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
        studio.Save("league", Picture.Sheet(pictures, Columns));
    }

    void GoToTheClub(DirectoryInfo folder)
    {
        studio.Relaunch(folder.FullName);
        Start(condition => studio.Until(condition));
        Reach(MenuNames.Hub);
        // The control is found by its caption in the current language, so the click does not
        // depend on the language chosen.
        string caption = Localisation.Get("ArcadeHub/League");
        Click(Named(MenuNames.Hub).AllBelow<Text>().First(text => text.Value == caption).Owner, MenuNames.FranchiseHub);
    }

    /// <summary>A few seconds are played, a puck is put into the net, and the last period runs out.</summary>
    (int Scored, int Conceded) PlayMatch()
    {
        studio.Tap("Return");
        studio.Until(() => Newcomer.RunningMatch is not null, 20);
        var match = Newcomer.RunningMatch!;
        var ours = match.HumanTeam!;
        var player = new KeyPlayer(match, World.Current.Seed, studio.Hold);
        PlayUntil(IsInPlay);
        float end = Time.RealNow + PlayedSeconds;
        // The five seconds may end during a stoppage, so it plays on until the puck is in play
        // again before the picture.
        PlayUntil(() => Time.RealNow >= end && IsInPlay());
        Photograph();
        // Goes on until the club leads, since CheckTable expects the points of a win and a tie
        // would not give them. From 0:2 it takes three goals. After each one, play must have
        // resumed before the next puck is dropped.
        while (ours.score <= ours.OpposingTeam.score)
        {
            MatchScripts.DropPuckIntoNet(ours.OpposingTeam);
            studio.Seconds(1);
            PlayUntil(IsInPlay);
        }
        player.LetGo();
        var clock = match.StateManager.timeKeeping;
        // Jumps to the last regular period with a hundredth of a second left, so the match ends at
        // once with the lead that was made above.
        clock.currentPeriodNumber = match.Rulebook.regulationPeriodCount;
        clock.remainingTime = 0.01f;
        studio.Until(() => match.StateManager.StateMachine.CurrentPath == StatePaths.MatchResults);
        // Read while the match is still there, as the loop below leaves it.
        var score = (ours.score, ours.OpposingTeam.score);
        // Presses Return once a second to get through the results. Whether the match is gone is
        // asked before each press, so that no further one lands in the menu behind it.
        studio.Until(() =>
        {
            studio.Seconds(1);
            if (Newcomer.RunningMatch is null) return true;
            studio.Tap("Return");
            return false;
        });
        Reach(MenuNames.FranchiseHub);
        return score;

        bool IsInPlay() => match.StateManager.StateMachine.CurrentPath == StatePaths.InPlay;

        // Steps the player before each test, so he keeps playing for as long as the wait lasts.
        void PlayUntil(Func<bool> condition) => studio.Until(() =>
        {
            player.Step();
            return condition();
        });
    }

    /// <summary>
    /// Expects exactly one match played and two points, so it fits only a club that has won its
    /// first match. It must be called where the standings button can be found, and it leaves the
    /// standings open.
    /// </summary>
    void CheckTable((int Scored, int Conceded) score)
    {
        Click(Find<StandingsButton>().Owner, MenuNames.Standings);
        var row = Named(MenuNames.Standings).AllBelow<StandingsRow>()
            .Single(row => row.RowData!.TeamId == LeagueScripts.League.GetUserTeamId());
        string shown = $"{row.Played.Value} played, {row.For?.Value}:{row.Against?.Value}, {row.Points.Value} points";
        // The row is compared as text, for instance "1 played, 3:1, 2 points". A missing goals
        // column leaves a gap in it and is reported as well.
        if (shown != $"1 played, {score.Scored}:{score.Conceded}, 2 points") Log.Error($"After {score} the table says: {shown}.");
    }

    void Click(SceneObject control, string leadingTo)
    {
        studio.Point(control.Rect.ScreenCenter);
        studio.HoldMouse(true);
        studio.HoldMouse(false);
        Reach(leadingTo);
    }

    /// <summary>Closes the popups with which the menu greets.</summary>
    void Reach(string menu)
    {
        // Waits for the right menu first, so that Escape is not pressed on the way there. Popups
        // can follow one another, so after each press it waits 0.7 seconds and looks again; the
        // picture is taken when none is left.
        studio.Until(() => IsSettled && Navigation.GetCurrentMenu()?.Name == menu, 20);
        studio.Until(() =>
        {
            studio.Seconds(LookingSeconds);
            if (Navigation.ShownPopup is null) return true;
            studio.Tap("Escape");
            return false;
        }, 20);
        Photograph();
    }

    void Photograph() => pictures.Add(studio.Photograph().Halved());
}
