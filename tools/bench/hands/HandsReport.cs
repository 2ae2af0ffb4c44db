using System.Text.Json;

namespace Blueline.Bench;

/// <summary>
/// What somebody gets who holds the controls as people do: leans on the boards, presses too early or too late, and has habits.
/// </summary>
static class HandsReport
{
    /// <summary>Each row gets a process of its own, started with this and its part of the report.</summary>
    public const string WorkerArgument = "--hands-of";

    public const string Places = "places", Buttons = "buttons", Clearances = "clearances", Passes = "passes", Matches = "matches";

    const int Workers = 8;

    public static void Print(string[] arguments)
    {
        string? part = arguments.FirstOrDefault();
        if (part is not (null or Places or Buttons or Matches))
            throw new ArgumentException($"There is no part \"{part}\", but {Places}, {Buttons} and {Matches}.");
        if (part is null or Places) Starts.Print();
        if (part is null or Buttons)
        {
            Presses.Print();
            Bench.Clearances.Print();
            Bench.Passes.Print();
        }
        if (part is null or Matches) Habits.Print([.. arguments.Skip(1)]);
    }

    /// <summary>Does one worker's share and writes what came of it.</summary>
    public static void Work(string part, string[] row) => Console.WriteLine(part switch
    {
        Places => Written(Starts.Try(int.Parse(row[0]))),
        Buttons => Written(Presses.Try(int.Parse(row[0]))),
        Clearances => Written(Bench.Clearances.Try(int.Parse(row[0]))),
        Passes => Written(Bench.Passes.Play(int.Parse(row[0]))),
        _ => Written(Habits.Play(row[0], int.Parse(row[1]), int.Parse(row[2]))),
    });

    public static List<T> Gather<T>(string part) =>
        [.. Worker.Gather<List<T>>(Workers, WorkerArgument, part).SelectMany(share => share)];

    /// <param name="worker">From 1 on.</param>
    public static IEnumerable<T> ShareOf<T>(int worker, IEnumerable<T> all) =>
        all.Where((_, index) => index % Workers == worker - 1);

    static string Written<T>(IEnumerable<T> results) => JsonSerializer.Serialize(results.ToList());
}
