using System.Collections.Concurrent;

namespace Blueline.Desktop;

/// <summary>
/// Writes the program's log on a thread of its own: a console in which text is selected keeps whoever writes waiting.
/// </summary>
static class ConsoleLog
{
    const int MostWaiting = 10000;
    static readonly TimeSpan TimeToFinish = TimeSpan.FromSeconds(0.5);

    static readonly BlockingCollection<Log.Line> waiting = new(MostWaiting);

    static ConsoleLog()
    {
        var writer = new Thread(Write) { IsBackground = true, Name = "Log" };
        writer.Start();
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            waiting.CompleteAdding();
            writer.Join(TimeToFinish);
        };
    }

    /// <summary>What finds no room any more is lost, and the game goes on.</summary>
    public static void Add(Log.Line line)
    {
        if (!waiting.IsAddingCompleted) waiting.TryAdd(line);
    }

    static void Write()
    {
        foreach (var line in waiting.GetConsumingEnumerable())
        {
            try
            {
                if (line.Level == Log.Level.Info) Console.WriteLine(line.Text);
                else Console.Error.WriteLine($"{line.Level}: {line.Text}");
            }
            catch (IOException)
            {
                // The terminal has been closed, or the disk under a log file is full. The game goes on, and saves.
            }
        }
    }
}
