using System.Text.Json;

namespace Blueline.Bench;

/// <summary>The scripted newcomer's evenings with the game. Every match is really played; a missed aim fails the run.</summary>
static class Career
{
    /// <summary>Each seed gets a process of its own, started with this.</summary>
    public const string WorkerArgument = "--career-of";

    const string Ladder = "ladder", Days = "days", League = "league";
    const int UsualSeeds = 10, UsualDays = 60;

    public static void Print(string[] arguments)
    {
        int? count = arguments is [_, var number] ? int.Parse(number) : null;
        var aims = new Aims();
        foreach (string part in arguments is [var only, ..] ? [only] : (string[])[Ladder, Days, League])
        {
            switch (part)
            {
                case Ladder: LadderCareer.Judge(Gather<LadderCareer.Result>(part, count ?? UsualSeeds), aims); break;
                case Days: DailyCareer.Print(count ?? UsualDays, aims); break;
                case League: LeagueCareer.Judge(Gather<LeagueCareer.Result>(part, count ?? UsualSeeds), aims); break;
                default: throw new ArgumentException($"A career is \"{Ladder}\", \"{Days}\" or \"{League}\", not \"{part}\".");
            }
        }
        aims.FailIfMissed();
    }

    /// <summary>Plays one seed and writes its result.</summary>
    public static void Work(string part, int seed)
    {
        object result = part == Ladder ? LadderCareer.Play(seed) : LeagueCareer.Play(seed);
        Console.WriteLine(JsonSerializer.Serialize(result));
    }

    static List<T> Gather<T>(string part, int seeds) => Worker.Gather<T>(seeds, WorkerArgument, part);
}
