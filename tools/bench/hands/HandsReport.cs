using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// What somebody gets who holds the controls as people do: leans on the boards, presses too early or too late, and has habits.
/// </summary>
static class HandsReport
{
    /// <summary>Each row gets a process of its own, started with this and its part of the report.</summary>
    public const string WorkerArgument = "--hands-of";

    const int Workers = 8;

    public enum Part { Places, Buttons, Clearances, Passes, Matches }

    /// <param name="hands">Whose matches alone.</param>
    public static void Print(Part? part = null, int matches = 6, params string[] hands)
    {
        WrongArgumentException.ThrowIfUnknown(hands, Hands.Names);
        if (part is null or Part.Places) Starts.Print();
        if (part is null or Part.Buttons) Presses.Print();
        if (part is null or Part.Clearances) Clearances.Print();
        if (part is null or Part.Passes) Passes.Print();
        if (part is null or Part.Matches) Habits.Print(matches, hands);
    }

    /// <summary>Does one worker's share and writes what came of it.</summary>
    public static void Work(Part part, params string[] row) => Console.WriteLine(part switch
    {
        Part.Places => Written(Starts.Try(int.Parse(row[0]))),
        Part.Buttons => Written(Presses.Try(int.Parse(row[0]))),
        Part.Clearances => Written(Clearances.Try(int.Parse(row[0]))),
        Part.Passes => Written(Passes.Play(int.Parse(row[0]))),
        _ => Written(Habits.Play(row[0], int.Parse(row[1]), int.Parse(row[2]))),
    });

    public static List<T> Gather<T>(Part part) =>
        [.. Worker.Gather<List<T>>(Workers, WorkerArgument, $"{part}").SelectMany(share => share)];

    /// <param name="worker">From 1 on.</param>
    public static IEnumerable<T> ShareOf<T>(int worker, IEnumerable<T> all) =>
        all.Where((_, index) => index % Workers == worker - 1);

    static string Written<T>(IEnumerable<T> results) => JsonSerializer.Serialize(results.ToList());
}
