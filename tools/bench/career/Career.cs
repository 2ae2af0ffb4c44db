using System.Text.Json;

namespace Blueline.Bench;

/// <summary>The scripted newcomer's evenings with the game. Every match is really played; a missed aim fails the run.</summary>
static class Career
{
    /// <summary>Each seed gets a process of its own, started with this.</summary>
    public const string WorkerArgument = "--career-of";

    const string Ladder = "ladder", Days = "days", League = "league";
    const int UsualSeeds = 10, UsualDays = 56, UsualDailySeeds = 4, UsualEvenings = 42, UsualClubs = 8;

    /// <param name="arguments">Which career alone, and how many seeds; those by the day begin with how many days.</param>
    public static void Print(string[] arguments)
    {
        int? count = arguments is [_, var number, ..] ? int.Parse(number) : null;
        int? seeds = arguments is [_, _, var those] ? int.Parse(those) : null;
        var aims = new Aims();
        foreach (string part in arguments is [var only, ..] ? [only] : (string[])[Ladder, Days, League])
        {
            switch (part)
            {
                case Ladder: LadderCareer.Judge(Gather<LadderCareer.Result>(count ?? UsualSeeds, part), aims); break;
                case Days:
                    DailyCareer.Judge(Gather<DailyCareer.Result>(seeds ?? UsualDailySeeds, part, $"{count ?? UsualDays}"), aims);
                    break;
                case League:
                    LeagueCareer.Judge(Gather<LeagueCareer.Result>(seeds ?? UsualClubs, part, $"{count ?? UsualEvenings}"), aims);
                    break;
                default: throw new ArgumentException($"A career is \"{Ladder}\", \"{Days}\" or \"{League}\", not \"{part}\".");
            }
        }
        aims.FailIfMissed();
    }

    /// <summary>Plays one seed and writes its result.</summary>
    /// <param name="arguments">The career, for those by the day its length, and the seed.</param>
    public static void Work(string[] arguments)
    {
        int seed = int.Parse(arguments[^1]);
        object result = arguments[0] switch
        {
            Ladder => LadderCareer.Play(seed),
            League => LeagueCareer.Play(length: int.Parse(arguments[1]), seed),
            _ => DailyCareer.Play(length: int.Parse(arguments[1]), seed),
        };
        Console.WriteLine(JsonSerializer.Serialize(result));
    }

    static List<T> Gather<T>(int seeds, params string[] arguments) => Worker.Gather<T>(seeds, [WorkerArgument, .. arguments]);
}
