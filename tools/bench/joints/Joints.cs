using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// The seconds between two screens. At each tenth of one of them the game is left, a key pressed or the window left alone, in a
/// run of its own. A fault fails the section, and is printed behind the arguments that repeat it.
/// </summary>
static class Joints
{
    /// <summary>Each joint gets a process of its own, started with this, its name and the tenths between two runs.</summary>
    public const string WorkerArgument = "--joint";

    /// <summary>With a joint's name, that of a disturbance and its tenth, this one is repeated.</summary>
    public const string RepeatArgument = "--disturb";

    public sealed record Result(int Runs, List<string> Faults);

    /// <param name="tenths">Between two runs, which are closer where something changes.</param>
    /// <param name="joint">How the joints' names begin.</param>
    public static void Print(int tenths = 1, params string[] joint)
    {
        string beginning = string.Join(' ', joint);
        string[] all = [.. Joint.All.Select(one => one.Name)];
        string[] names = Array.FindAll(all, name => name.StartsWith(beginning, StringComparison.Ordinal));
        if (names is []) WrongArgumentException.ThrowIfUnknown([beginning], all);
        var results = Worker.Gather<Result>([.. names.Select(name => (string[])[WorkerArgument, name, $"{tenths}"])]);
        foreach (var (name, result) in names.Zip(results)) Figure.Print($"{name}, disturbed", result.Runs, "times");
        string[] faults = [.. results.SelectMany(result => result.Faults)];
        foreach (string fault in faults) Console.WriteLine(fault);
        if (faults.Length > 0) throw new InvalidOperationException($"{faults.Length} disturbances have done harm.");
    }

    /// <summary>Disturbs one joint in each way, and writes what that has cost.</summary>
    public static void Work(string name, int every)
    {
        using var trial = Try(name);
        int runs = 0;
        List<string> faults = [];
        foreach (var (disturbance, disturb) in Crossing.Disturbances)
        {
            string? last = null;
            foreach (int tenths in trial.Moments(every))
            {
                runs++;
                string? fault = trial.FindFault(tenths, disturb);

                // What lasts for a while is told once.
                if (fault is not null && fault != last)
                    faults.Add($"{RepeatArgument} \"{name}\" {disturbance} {tenths}: {fault}");
                last = fault;
            }
        }
        Console.WriteLine(JsonSerializer.Serialize(new Result(runs, faults)));
    }

    public static void Repeat(string name, string disturbance, int tenths)
    {
        using var trial = Try(name);
        var disturb = Crossing.Disturbances.Single(each => each.Name == disturbance).Do;
        Console.WriteLine(trial.FindFault(tenths, disturb) ?? "No fault.");
    }

    static JointTrial Try(string name) => new(Joint.Named(name), folder => HeadlessMatch.NewWorld(seed: 1, folder));
}
