using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// How the gentlest match goes for a newcomer at the keys and for somebody who does nothing, and how the newcomer fares on the
/// higher levels.
/// </summary>
static class NewcomerBalance
{
    public static void Print(int matches = 100)
    {
        Print("newcomer", matches, plays: true);
        Print("idle side", Math.Max(matches / 4, 1), plays: false);
    }

    public static void PrintLadder(int matches = 100)
    {
        foreach (string level in (string[])["Rookie", "Amateur", "Pro", "Champion"])
        {
            var played = Play(matches, plays: true, level);
            Figure.Print($"newcomer beats {level}", Wins(played), "% of matches");
            Figure.Print($"newcomer leads {level} by", played.Average(side => side.score - side.OpposingTeam.score), "goals");
        }
    }

    static void Print(string who, int matches, bool plays)
    {
        var played = Play(matches, plays, "Rookie");
        Figure.Print($"{who} wins", Wins(played), "% of matches");
        Figure.Print($"{who} loses", Wins([.. played.Select(side => side.OpposingTeam)]), "% of matches");
        Figure.Print($"{who} scores", played.Average(side => side.score), "goals a match");
        Figure.Print($"{who} concedes", played.Average(side => side.OpposingTeam.score), "goals a match");
        if (!plays) return;
        Figure.Print($"{who} shoots", played.Average(side => Total(side, period => period.ShotStats.Count)), "times a match");
        Figure.Print($"{who}'s opponents shoot",
            played.Average(side => Total(side.OpposingTeam, period => period.ShotStats.Count)), "times a match");
        Figure.Print($"{who} is penalised", played.Average(side => side.match.MatchStats.GetPenaltyCountTotal(side)),
            "times a match");
        double won = played.Sum(FaceoffsWon), lost = played.Sum(side => FaceoffsWon(side.OpposingTeam));
        Figure.Print($"{who}'s faceoffs won", 100 * won / (won + lost), "%");
    }

    static double Wins(List<Team> played) =>
        100.0 * played.Count(side => side.match.WinningTeamAtMatchComplete == side) / played.Count;

    static int FaceoffsWon(Team side) => Total(side, period => period.FaceoffWins);
    static int Total(Team side, Func<MatchStats.TeamPeriodStats, int> count) =>
        side.match.MatchStats.AllPeriodsOf(side).Sum(count);

    static List<Team> Play(int matches, bool plays, string against) =>
        [.. Enumerable.Range(1, matches).Select(seed => PlayOne(seed, plays, against))];

    static Team PlayOne(int seed, bool plays, string against)
    {
        _ = new World();
        Catalog.Register();
        var levels = TeamContent.Difficulties.Select(level => level.Name).ToList();
        var run = new HeadlessMatch(seed, HeadlessMatch.Even with
        {
            HomeTeamHuman = true, HomeTeamDifficulty = levels.IndexOf("Assisted"), AwayTeamDifficulty = levels.IndexOf(against),
        });
        var player = plays ? new KeyPlayer(run.Match, seed) : null;
        var result = run.Match.StateManager.State(StatePaths.PostMatch);
        var replay = run.Match.StateManager.State(StatePaths.Replay);
        var shootout = run.Match.StateManager.State(StatePaths.Shootout);

        // A replay and his own turn in a shootout would wait for ever for somebody who does nothing.
        while (!result.Active && (plays || !shootout.Active))
        {
            player?.Step();
            if (!plays && replay.Active) run.Match.StateManager.Skip(canTransition: false);
            run.Step();
        }
        return run.Match.HomeTeam;
    }
}
