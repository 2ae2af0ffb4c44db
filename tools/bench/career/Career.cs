using System.Text.Json;

namespace Blueline.Bench;

/// <summary>The scripted newcomer's evenings with the game. Every match is really played; a missed aim fails the run.</summary>
static class Career
{
    /// <summary>Each seed gets a process of its own, started with this.</summary>
    public const string WorkerArgument = "--career-of";

    const string Start = "start", Ladder = "ladder", Days = "days", League = "league", Neglect = "neglect";
    const int UsualStarts = 40, UsualSeeds = 10, UsualDays = 56, UsualDailySeeds = 4, UsualEvenings = 42, UsualClubs = 8,
        EveningsOfNeglect = 14;

    /// <summary>By who has little time, by who has some, and by who has much.</summary>
    static readonly int[] MatchesADay = [1, 3, DailyCareer.UsualMatches];

    /// <param name="arguments">
    /// Which career alone, and how many seeds; those by the day begin with how many days. "days" can end with the matches of a day.
    /// </param>
    public static void Print(string[] arguments)
    {
        int? count = arguments is [_, var number, ..] ? int.Parse(number) : null;
        int? seeds = arguments is [_, _, var those, ..] ? int.Parse(those) : null;
        var aims = new Aims();
        foreach (string part in arguments is [var only, ..] ? [only] : (string[])[Start, Ladder, Days, League, Neglect])
        {
            switch (part)
            {
                case Start: LadderCareer.JudgeFirstRungs(Gather<LadderCareer.Result>(count ?? UsualStarts, part), aims); break;
                case Ladder: LadderCareer.Judge(Gather<LadderCareer.Result>(count ?? UsualSeeds, part), aims); break;
                case Days:
                    foreach (int matches in arguments is [_, _, _, var each] ? [int.Parse(each)] : MatchesADay)
                    {
                        var careers = Gather<DailyCareer.Result>(
                            seeds ?? UsualDailySeeds, part, $"{count ?? UsualDays}", $"{matches}");
                        DailyCareer.Judge(careers, matches, aims);
                    }
                    break;
                case League:
                    LeagueCareer.Judge(Gather<LeagueCareer.Result>(seeds ?? UsualClubs, part, $"{count ?? UsualEvenings}"), aims);
                    break;
                case Neglect:
                    var neglected = Gather<LeagueCareer.Result>(seeds ?? UsualClubs, part, $"{count ?? EveningsOfNeglect}");
                    LeagueCareer.JudgeNeglect(neglected, aims);
                    break;
                default:
                    throw new ArgumentException(
                        $"A career is \"{Start}\", \"{Ladder}\", \"{Days}\", \"{League}\" or \"{Neglect}\", not \"{part}\".");
            }
        }
        aims.FailIfMissed();
    }

    /// <summary>Plays one seed and writes its result.</summary>
    /// <param name="arguments">The career, for those by the day its length, for "days" the matches of a day, and the seed.</param>
    public static void Work(string[] arguments)
    {
        int seed = int.Parse(arguments[^1]);
        object result = arguments[0] switch
        {
            Start => LadderCareer.Play(seed, LadderCareer.FirstRungs),
            Ladder => LadderCareer.Play(seed),
            League or Neglect => LeagueCareer.Play(length: int.Parse(arguments[1]), seed, improves: arguments[0] == League),
            _ => DailyCareer.Play(length: int.Parse(arguments[1]), matchesADay: int.Parse(arguments[2]), seed),
        };
        Console.WriteLine(JsonSerializer.Serialize(result));
    }

    static List<T> Gather<T>(int seeds, params string[] arguments) => Worker.Gather<T>(seeds, [WorkerArgument, .. arguments]);
}
