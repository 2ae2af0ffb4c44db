using Blueline.Tools;
using static ZazovaZido.StopPlayInfo.Reason;

namespace Blueline.Bench;

/// <summary>What matches of one-minute periods are like without abilities, over many seeds.</summary>
static class MatchBalance
{
    public static void PrintLeague(int matches = 100, int framesASecond = 60) =>
        PrintEvenTeams(Rulebooks.League, matches, framesASecond);

    public static void PrintArcade(int matches = 100, int framesASecond = 60) =>
        PrintEvenTeams(Rulebooks.Arcade, matches, framesASecond);

    static void PrintEvenTeams(Rulebook rules, int matches, int framesASecond)
    {
        HeadlessMatch.FramesASecond = framesASecond;
        var played = Play(matches, _ => HeadlessMatch.Even, rules);
        void Mean(string name, Func<MatchTally, int> count) => Figure.Print(name, played.Average(count), "a match");
        void Share(string name, Func<MatchTally, bool> holds) =>
            Figure.Print(name, 100.0 * played.Count(holds) / matches, "% of matches");

        Mean("goals", match => match.Goals);
        Mean("shots", match => match.Shots);
        Mean("saves", match => match.Saves);
        Mean("smothers", match => match.Smothers);
        Mean("passes", match => match.Passes);
        Mean("passes received", match => match.PassesReceived);
        Mean("body checks", match => match.BodyChecks);
        Mean("poke checks", match => match.PokeChecks);
        Mean("skaters knocked out", match => match.Knockouts);
        Mean("penalties", match => match.Calls(Tripping, Charging, CheckFromBehind));
        Mean("of them tripping", match => match.Calls(Tripping));
        Mean("of them charging", match => match.Calls(Charging));
        Mean("offsides", match => match.Calls(Offside));
        Mean("icings", match => match.Calls(Icing));
        Mean("frozen pucks", match => match.Calls(FrozenPuck));
        Mean("pucks out of play", match => match.Calls(PuckOutOfBounds));
        Mean("panes broken", match => match.PanesBroken);
        Figure.Print("home possession", played.Average(match => match.HomePossessionPercent), "%");
        Figure.Print("longest without a touch", played.Max(match => match.LongestUntouched), "s");
        Share("4 to 9 goals", match => match.Goals is >= 4 and <= 9);
        Share("both teams score", match => match.HomeGoals > 0 && match.AwayGoals > 0);
        Share("possession within 40 to 60 %", match => match.HomePossessionPercent is >= 40 and <= 60);
        Share("every skater has the puck", match => match.SkatersWhoHadThePuck == 6);
        Share("at most 4 offsides and icings", match => match.Calls(Offside, Icing) <= 4);
        Share("shootout", match => match.ShootoutTurns > 0);
        Share("home wins", match => match.HomeGoals > match.AwayGoals);
        Share("away wins", match => match.HomeGoals < match.AwayGoals);
    }

    public static void PrintShootouts(int matches)
    {
        var played = Play(matches, _ => HeadlessMatch.Even, Rulebooks.League, MatchScripts.SkipToShootout);
        int turns = played.Sum(match => match.ShootoutTurns);
        Figure.Print("shootout attempts that score", 100.0 * played.Sum(match => match.ShootoutGoals) / turns, "%");
        Figure.Print("attempts", (double)turns / matches, "a shootout");
        Figure.Print("longest shootout", played.Max(match => match.ShootoutTurns), "attempts");
    }

    public static void PrintUnevenTeams(int matches = 100)
    {
        HeadlessMatch.NewWorld(seed: 0);
        var teams = TeamContent.Teams.teams;
        var ranking = Enumerable.Range(0, teams.Length).OrderBy(team => teams[team].TeamAttributes.Overall).ToList();
        PrintWins("best team beats a middling one", ranking[^1], ranking[ranking.Count / 2], matches);
        PrintWins("best team beats the worst", ranking[^1], ranking[0], matches);
    }

    /// <summary>Home ice is worth something, so the two take turns on it.</summary>
    static void PrintWins(string name, int better, int worse, int matches)
    {
        MatchOptions atHome = new() { HomeTeam = better, AwayTeam = worse }, away = new() { HomeTeam = worse, AwayTeam = better };
        int wins = Play(matches, i => i % 2 == 0 ? atHome : away)
            .Where((match, i) => i % 2 == 0 ? match.HomeGoals > match.AwayGoals : match.AwayGoals > match.HomeGoals).Count();
        Figure.Print(name, 100.0 * wins / matches, "% of matches");
    }

    static List<MatchTally> Play(
        int matches, Func<int, MatchOptions> options, Rulebook? rules = null, Action<Match>? prepare = null)
    {
        return [.. Enumerable.Range(0, matches).Select(PlayOne)];

        MatchTally PlayOne(int index)
        {
            var played = new HeadlessMatch(seed: index + 1, options(index), rules, AbilityScripts.Disarm);
            prepare?.Invoke(played.Match);
            return new(played);
        }
    }
}
