using System.Text.Json.Serialization.Metadata;

namespace Blueline.Platform;

/// <summary>This computer as the services see it: its store, its users, its clock, and answers that come later.</summary>
public sealed class Machine : IDisposable
{
    const double SecondsBetweenSaveAttempts = 5;
    const int MostPumpsToSettle = 60;

    readonly List<(double Due, Action Action)> waiting = [];
    readonly List<Action> due = [];
    double running, nextSaveAttempt;
    long editsAtLastPump;
    int busyPumps;

    /// <param name="dataFolder">None keeps nothing between runs.</param>
    /// <param name="warn">Tells the player's log about trouble.</param>
    public Machine(string? dataFolder, Action<string> warn, bool refusesSaves = false)
    {
        DataFolder = dataFolder;
        Warn = warn;
        Steering = new(this);
        Store = new(dataFolder, Steering, warn, refusesSaves);
        Clock = new(this);
        Users = new(this);
    }

    public string? DataFolder { get; }
    public Action<string> Warn { get; }
    public Steering Steering { get; }
    public Store Store { get; }
    public Clock Clock { get; }
    public Users Users { get; }

    /// <summary>State that all users share, stored under a name of the service's choice.</summary>
    public Document<T> PerMachine<T>(string name, JsonTypeInfo<T> shape) where T : class, new() =>
        new(Store, new(EntryKey.Machine, name), shape);

    /// <summary>State that each user has, stored under a name of the service's choice.</summary>
    public PerUser<T> PerUser<T>(string name, JsonTypeInfo<T> shape) where T : class, new() => new(Store, Users, name, shape);

    /// <summary>Does something in a later pump, in the order of asking.</summary>
    public void Later(Action action, double delaySeconds = 0) => waiting.Add((running + delaySeconds, action));

    /// <summary>Says in a later pump whether an operation got through, as a server would; the steering has its say.</summary>
    public void Answer(Steered operation, Action<bool> answer)
    {
        var mishap = Steering.Take(operation);
        Later(() => answer(!mishap.Fails && !Steering.Offline), mishap.DelaySeconds);
    }

    /// <summary>The game has run for so many more seconds.</summary>
    public void Pass(float seconds) => running += seconds;

    /// <summary>Once a frame: gives the answers that are due and stores what was edited.</summary>
    public void Update()
    {
        RunWhatIsDue();
        if (!HasSettled() || running < nextSaveAttempt) return;
        Store.Commit();
        if (Store.IsFailing) nextSaveAttempt = running + SecondsBetweenSaveAttempts;
    }

    public void Dispose() => Store.Dispose();

    // The game hears of a purchase a pump later and may only then save the goods, so the price waits for a pump without edits.
    bool HasSettled()
    {
        busyPumps = Store.EditCount == editsAtLastPump ? 0 : busyPumps + 1;
        editsAtLastPump = Store.EditCount;
        return busyPumps % MostPumpsToSettle == 0;
    }

    void RunWhatIsDue()
    {
        foreach (var (time, action) in waiting)
            if (time <= running) due.Add(action);
        if (due.Count > 0) waiting.RemoveAll(answer => answer.Due <= running);
        // One at a time, so that an action that throws leaves the others for the next pump.
        while (due is [var next, ..])
        {
            due.RemoveAt(0);
            next();
        }
    }
}
