namespace Blueline.Bench;

/// <summary>What matches of one-minute periods are like, over many seeds.</summary>
static class MatchBalance
{
    public static void PrintEvenTeams(int matches)
    {
        var played = Play(matches, _ => HeadlessMatch.Even);
        void Mean(string name, Func<MatchTally, int> count) => Figure.Print(name, played.Average(count), "a match");
        void Share(string name, Func<MatchTally, bool> holds) => Figure.Print(name, 100.0 * played.Count(holds) / matches, "% of matches");

        Mean("goals", match => match.Goals);
        Mean("shots", match => match.Shots);
        Mean("saves", match => match.Saves);
        Mean("smothers", match => match.Smothers);
        Mean("passes", match => match.Passes);
        Mean("passes received", match => match.PassesReceived);
        Mean("body checks", match => match.BodyChecks);
        Mean("poke checks", match => match.PokeChecks);
        Mean("skaters knocked out", match => match.Knockouts);
        Figure.Print("home possession", played.Average(match => match.HomePossessionPercent), "%");
        Figure.Print("longest without a touch", played.Max(match => match.LongestUntouched), "s");
        Share("4 to 9 goals", match => match.Goals is >= 4 and <= 9);
        Share("both teams score", match => match.HomeGoals > 0 && match.AwayGoals > 0);
        Share("possession within 40 to 60 %", match => match.HomePossessionPercent is >= 40 and <= 60);
        Share("every skater has the puck", match => match.SkatersWhoHadThePuck == 6);
        Share("home wins", match => match.HomeGoals > match.AwayGoals);
        Share("away wins", match => match.HomeGoals < match.AwayGoals);
    }

    /// <summary>The strongest team against the weakest, at home in every other match.</summary>
    public static void PrintUnevenTeams(int matches)
    {
        HeadlessMatch.NewWorld(seed: 0);
        var teams = TeamContent.Teams.teams;
        var ranking = Enumerable.Range(0, teams.Length).OrderBy(team => teams[team].TeamAttributes.Overall).ToList();
        var (weak, strong) = (ranking[0], ranking[^1]);
        var played = Play(matches, i => i % 2 == 0 ? new() { HomeTeam = strong, AwayTeam = weak } : new() { HomeTeam = weak, AwayTeam = strong });
        var leads = played.Select((match, i) => (match.HomeGoals - match.AwayGoals) * (i % 2 == 0 ? 1 : -1)).ToList();
        Figure.Print("better team wins", 100.0 * leads.Count(lead => lead > 0) / matches, "% of matches");
        Figure.Print("better team's lead", leads.Average(), "goals a match");
    }

    static List<MatchTally> Play(int matches, Func<int, MatchOptions> options) =>
        [.. Enumerable.Range(0, matches).Select(i => new MatchTally(new HeadlessMatch(seed: i + 1, options(i))))];
}
