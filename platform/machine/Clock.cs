using System.Text.Json;

namespace Blueline.Platform;

/// <summary>
/// The time of the services. It never runs backwards: when the computer's clock is set back it carries on from where it was,
/// so no timer turns negative and none stands still. Nor does it follow a clock that is decades ahead, which would end all that
/// the player has under way for good. Once the computer's clock is right, the two agree again.
/// </summary>
public sealed class Clock
{
    internal sealed class Memory
    {
        public long Latest { get; set; } = SecondsAt(FirstDay);

        /// <summary>By how many seconds the steering has moved the computer's clock.</summary>
        public long Moved { get; set; }

        /// <summary>By how many seconds the services are ahead of a clock that is wrong.</summary>
        public long Lead { get; set; }
    }

    public const int SecondsPerDay = 24 * 60 * 60;

    // So little behind counts as caught up: the services wait for the rest.
    const int NearlyCaughtUp = 60;

    const string Name = "clock";

    /// <summary>Nobody comes back to his game after so many seconds.</summary>
    const long LongestBreak = 20L * 365 * SecondsPerDay;

    public static readonly DateTime Epoch = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>The game is no older, so an earlier clock is wrong.</summary>
    static readonly DateTime FirstDay = new(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    readonly Document<Memory> memory;
    DateTime? stoppedAt;

    internal Clock(Machine machine)
    {
        memory = machine.PerMachine(Name, MachineJson.Default.ClockMemory);
        // The time is no reason for a commit, but goes with each, so that no stored time stamp lies in the future.
        machine.Store.Committing += () =>
        {
            _ = Now;
            memory.Edit();
        };
    }

    /// <summary>Whole seconds since <see cref="Epoch"/>.</summary>
    [Export("timing_getCurrentTime")]
    public long Now
    {
        get
        {
            var known = memory.Value;
            long computer = SecondsAt(stoppedAt ?? DateTime.UtcNow) + known.Moved;
            long behind = known.Latest - computer;
            if (behind is < NearlyCaughtUp and > -LongestBreak) known.Lead = Math.Max(behind, 0);
            else if (known.Lead - behind is < 0 or > LongestBreak) memory.Edit().Lead = behind;
            known.Latest = computer + known.Lead;
            return known.Latest;
        }
    }

    /// <summary>This clock is the services' own.</summary>
    [Export("timing_getCurrentTimeSynchronised")]
    public bool IsSynchronised => true;

    /// <summary>Whole days since <see cref="Epoch"/>.</summary>
    public int Today => (int)(Now / SecondsPerDay);

    /// <summary>When these entries were stored.</summary>
    internal static long LatestIn(Dictionary<EntryKey, byte[]> entries)
    {
        try
        {
            byte[] stored = entries.GetValueOrDefault(new(EntryKey.Machine, Name)) ?? [];
            return JsonSerializer.Deserialize(stored, MachineJson.Default.ClockMemory)?.Latest ?? 0;
        }
        catch (JsonException)
        {
            return 0;
        }
    }

    public static long SecondsAt(DateTime utc) => (utc - Epoch).Ticks / TimeSpan.TicksPerSecond;

    internal void Move(TimeSpan by)
    {
        _ = Now;
        memory.Edit().Moved += (long)by.TotalSeconds;
    }

    internal void Stop() => stoppedAt ??= DateTime.UtcNow;
}
