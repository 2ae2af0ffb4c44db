using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// The seconds between two screens. At each tenth of one of them the game is left, a key pressed or the window left alone, in a
/// run of its own. A fault fails the section, and is printed behind the arguments that repeat it.
/// </summary>
static class Joints
{
    /// <summary>
    /// Each joint gets a process of its own, started with this, its name and the tenths between two runs. With the name of a
    /// disturbance and its tenth, that one is repeated.
    /// </summary>
    public const string WorkerArgument = "--joint";

    public sealed record Result(int Runs, List<string> Faults);

    /// <param name="arguments">
    /// The tenths between two runs, which are closer where something changes, and how the joints' names begin.
    /// </param>
    public static void Print(string[] arguments)
    {
        string every = arguments.ElementAtOrDefault(0) ?? "1";
        string beginning = string.Join(' ', arguments.Skip(1));
        string[] names =
            [.. Joint.All.Select(joint => joint.Name).Where(name => name.StartsWith(beginning, StringComparison.Ordinal))];
        var results = Worker.Gather<Result>([.. names.Select(name => (string[])[WorkerArgument, name, every])]);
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
                    faults.Add($"{WorkerArgument} \"{name}\" {disturbance} {tenths}: {fault}");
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
