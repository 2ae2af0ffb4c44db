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

    public const string FirstTen = "newcomer", Idle = "idle", Alike = "alike", Highest = "highest", Founders = "founders",
        Best = "best";

    const int MatchesAWorker = 10, UsualMatches = 60;

    /// <param name="Own">His team's rating, and then the computer's.</param>
    public sealed record Score(int Scored, int Conceded, int Own, int Other)
    {
        public int Lead => Scored - Conceded;
    }

    /// <param name="arguments">How many matches, rounded up to tens, and if wanted which rows alone.</param>
    public static void Print(string[] arguments)
    {
        int matches = arguments is [var number, ..] ? int.Parse(number) : UsualMatches;
        string[] rows = arguments is [_, _, ..] ? arguments[1..] : [FirstTen, Idle, Alike, Highest, Founders, Best];
        var aims = new Aims();
        foreach (string row in rows)
        {
            int workers = (matches + MatchesAWorker - 1) / MatchesAWorker;
            Judge(row, [.. Worker.Gather<List<Score>>(workers, WorkerArgument, row).SelectMany(scores => scores)], aims);
        }
        aims.FailIfMissed();
    }

    /// <summary>Plays one worker's matches and writes their scores.</summary>
    public static void Work(string row, int worker)
    {
        int first = (worker - 1) * MatchesAWorker + 1;
        List<Score> scores = row == FirstTen
            ? RungMatches.PlayAsNewcomer(seed: worker, MatchesAWorker)
            : [.. Enumerable.Range(first, MatchesAWorker).Select(seed => RungMatches.Play(row, seed))];
        Console.WriteLine(JsonSerializer.Serialize(scores));
    }

    static void Judge(string row, List<Score> played, Aims aims)
    {
        string ratings = $"rated {played.Average(score => score.Own):0} against {played.Average(score => score.Other):0}";
        string wins = $"% ± {Margin(played, Won):0}, {ratings}";
        double won = played.Average(Won);
        switch (row)
        {
            case FirstTen:
                aims.Between("a newcomer's first ten ladder matches, won", won, 50, 70, wins);
                aims.Between("goals in them", played.Average(Goals), 4, 7, $"a match ± {Margin(played, Goals):0.#}");
                break;
            case Idle:
                aims.AtLeast("who does nothing loses by two or more", played.Average(LostClearly), 90,
                    $"% ± {Margin(played, LostClearly):0}");
                break;
            case Alike: aims.Between("the last ladder's last three rungs, rated alike, won", won, 45, 70, wins); break;
            case Highest: aims.Between("the same with everybody at the highest level", won, 65, 85, wins); break;
            case Founders: aims.AtMost("the top league with the founding squad, won", won, 15, wins); break;
            case Best: aims.Between("the same with the best squad there is", won, 50, 80, wins); break;
            default: throw new ArgumentException($"There is no row \"{row}\".");
        }
        Figure.Print($"{row}: scored", played.Average(score => score.Scored), "a match");
        Figure.Print($"{row}: conceded", played.Average(score => score.Conceded), "a match");
    }

    static double Won(Score score) => score.Lead > 0 ? 100 : 0;
    static double LostClearly(Score score) => score.Lead <= -2 ? 100 : 0;
    static double Goals(Score score) => score.Scored + score.Conceded;

    static double Margin(List<Score> played, Func<Score, double> value) => Aims.Margin([.. played.Select(value)]);
}
