using System.Text.Json;

namespace Blueline.Bench;

/// <summary>
/// How hard the game is at the ends of its climbs: for a newcomer, on the last ladder's last rungs and in the top league. The
/// menus are asked for every match, and it is really played; a missed aim fails the run.
/// </summary>
static class Rungs
{
    /// <summary>So many matches get a process of their own, started with this.</summary>
    public const string WorkerArgument = "--rungs-of";

    const int MatchesAWorker = 10;

    public enum Row { Newcomer, Idle, Alike, Highest, Founders, Best }

    /// <param name="Own">His team's rating, and then the computer's.</param>
    public sealed record Score(int Scored, int Conceded, int Own, int Other)
    {
        public int Lead => Scored - Conceded;
    }

    /// <param name="matches">Rounded up to tens.</param>
    /// <param name="rows">Without any, all.</param>
    public static void Print(int matches = 60, params Row[] rows)
    {
        var aims = new Aims();
        foreach (var row in rows is [] ? Enum.GetValues<Row>() : rows)
        {
            int workers = (matches + MatchesAWorker - 1) / MatchesAWorker;
            Judge(row, [.. Worker.Gather<List<Score>>(workers, WorkerArgument, $"{row}").SelectMany(scores => scores)], aims);
        }
        aims.FailIfMissed();
    }

    /// <summary>Plays one worker's matches and writes their scores.</summary>
    public static void Work(Row row, int worker)
    {
        int first = (worker - 1) * MatchesAWorker + 1;
        List<Score> scores = row == Row.Newcomer
            ? RungMatches.PlayAsNewcomer(seed: worker, MatchesAWorker)
            : [.. Enumerable.Range(first, MatchesAWorker).Select(seed => RungMatches.Play(row, seed))];
        Console.WriteLine(JsonSerializer.Serialize(scores));
    }

    static void Judge(Row row, List<Score> played, Aims aims)
    {
        string ratings = $"rated {played.Average(score => score.Own):0} against {played.Average(score => score.Other):0}";
        string wins = $"% ± {Margin(played, Won):0}, {ratings}";
        double won = played.Average(Won);
        switch (row)
        {
            case Row.Newcomer:
                aims.Between("a newcomer's first ten ladder matches, won", won, 50, 70, wins);
                aims.Between("goals in them", played.Average(Goals), 4, 7, $"a match ± {Margin(played, Goals):0.#}");
                break;
            case Row.Idle:
                aims.AtLeast("who does nothing loses by two or more", played.Average(LostClearly), 90,
                    $"% ± {Margin(played, LostClearly):0}");
                break;
            case Row.Alike: aims.Between("the last ladder's last three rungs, rated alike, won", won, 45, 70, wins); break;
            case Row.Highest: aims.Between("the same with everybody at the highest level", won, 65, 85, wins); break;
            case Row.Founders: aims.AtMost("the top league with the founding squad, won", won, 15, wins); break;
            case Row.Best: aims.Between("the same with the best squad there is", won, 50, 80, wins); break;
        }
        string name = $"{row}".ToLowerInvariant();
        Figure.Print($"{name}: scored", played.Average(score => score.Scored), "a match");
        Figure.Print($"{name}: conceded", played.Average(score => score.Conceded), "a match");
    }

    static double Won(Score score) => score.Lead > 0 ? 100 : 0;
    static double LostClearly(Score score) => score.Lead <= -2 ? 100 : 0;
    static double Goals(Score score) => score.Scored + score.Conceded;

    static double Margin(List<Score> played, Func<Score, double> value) => Aims.Margin([.. played.Select(value)]);
}
