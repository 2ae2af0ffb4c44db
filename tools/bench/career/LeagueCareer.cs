using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>From a new profile straight into the club's league, until it is promoted.</summary>
static class LeagueCareer
{
    const int GivesUpAfterSeasons = 3;

    /// <param name="Seasons">One more than he played if he gave up.</param>
    public sealed record Result(int Seasons, int Matches, int Wins, bool LackedALine);

    public static Result Play(int seed)
    {
        var sitting = new Sitting(seed);
        sitting.BeginAsNewcomer();
        sitting.GoHome();
        List<bool> wins = [];
        sitting.ResultShown += match => wins.Add(Sitting.IsWon(match));

        var manager = new ClubManager(sitting);
        bool hasLine = true;
        while (hasLine && LeagueScripts.League.SaveData is { Level: 0, SeasonsPlayed: < GivesUpAfterSeasons })
            hasLine = manager.PlayNext();
        var standing = LeagueScripts.League.SaveData;
        int seasons = standing.Level > 0 ? standing.SeasonsPlayed : GivesUpAfterSeasons + 1;
        return new(seasons, wins.Count, wins.Count(won => won), !hasLine);
    }

    public static void Judge(List<Result> careers, Aims aims)
    {
        int matches = careers.Sum(career => career.Matches);
        Figure.Print("won in the first league", 100.0 * careers.Sum(career => career.Wins) / matches, $"% of {matches} matches");
        Figure.Print("promoted on average after", careers.Average(career => career.Seasons), "seasons");
        aims.AtMost("latest promotion after", careers.Max(career => career.Seasons), 2, "seasons");
        aims.AtMost("left without a legal line", careers.Count(career => career.LackedALine), 0, "careers");
    }
}
