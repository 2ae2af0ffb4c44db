using System.Text.Json;

namespace Blueline.Bench;

/// <summary>The scripted newcomer's evenings with the game. Every match is really played; a missed aim fails the run.</summary>
static class Career
{
    /// <summary>Each seed gets a process of its own, started with this.</summary>
    public const string WorkerArgument = "--career-of";

    const int UsualStarts = 40, UsualSeeds = 10, UsualDays = 56, UsualDailySeeds = 4, UsualEvenings = 42, UsualClubs = 8,
        EveningsOfNeglect = 14;

    /// <summary>By who has little time, by who has some, and by who has much.</summary>
    static readonly int[] MatchesADay = [1, 3, DailyCareer.UsualMatches];

    public enum Kind { Start, Ladder, Days, League, Neglect }

    /// <param name="careersOrDays">How long the careers are that go by the day, and how many of the others there are.</param>
    public static void Print(Kind? kind = null, int? careersOrDays = null, int? careers = null, int? matchesADay = null)
    {
        int given = new[] { careersOrDays, careers, matchesADay }.Count(number => number is not null);
        int most = kind switch { null => 0, Kind.Start or Kind.Ladder => 1, Kind.Days => 3, _ => 2 };
        if (given > most) throw new WrongArgumentException($"Here it takes {most} of these numbers.");
        var aims = new Aims();
        int? days = careersOrDays, seeds = careersOrDays;
        foreach (var one in kind is { } only ? [only] : Enum.GetValues<Kind>())
        {
            switch (one)
            {
                case Kind.Start:
                    LadderCareer.JudgeFirstRungs(Gather<LadderCareer.Result>(seeds ?? UsualStarts, one), aims);
                    break;
                case Kind.Ladder:
                    LadderCareer.Judge(Gather<LadderCareer.Result>(seeds ?? UsualSeeds, one), aims);
                    break;
                case Kind.Days:
                    foreach (int matches in matchesADay is { } each ? [each] : MatchesADay)
                    {
                        var played = Gather<DailyCareer.Result>(careers ?? UsualDailySeeds, one, days ?? UsualDays, matches);
                        DailyCareer.Judge(played, matches, aims);
                    }
                    break;
                case Kind.League:
                    LeagueCareer.Judge(Gather<LeagueCareer.Result>(careers ?? UsualClubs, one, days ?? UsualEvenings), aims);
                    break;
                case Kind.Neglect:
                    var neglected = Gather<LeagueCareer.Result>(careers ?? UsualClubs, one, days ?? EveningsOfNeglect);
                    LeagueCareer.JudgeNeglect(neglected, aims);
                    break;
            }
        }
        aims.FailIfMissed();
    }

    /// <summary>Plays one seed and writes its result.</summary>
    /// <param name="numbers">For those by the day the length, for "days" the matches of a day, and the seed.</param>
    public static void Work(Kind kind, params int[] numbers)
    {
        int seed = numbers[^1];
        object result = kind switch
        {
            Kind.Start => LadderCareer.Play(seed, LadderCareer.FirstRungs),
            Kind.Ladder => LadderCareer.Play(seed),
            Kind.League or Kind.Neglect => LeagueCareer.Play(length: numbers[0], seed, improves: kind == Kind.League),
            _ => DailyCareer.Play(length: numbers[0], matchesADay: numbers[1], seed),
        };
        Console.WriteLine(JsonSerializer.Serialize(result));
    }

    static List<T> Gather<T>(int seeds, Kind kind, params int[] numbers) =>
        Worker.Gather<T>(seeds, [WorkerArgument, $"{kind}", .. numbers.Select(number => $"{number}")]);
}
