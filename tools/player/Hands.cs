namespace Blueline.Tools;

/// <summary>
/// What sets one player at the keys apart from another. All but the good one have the newcomer's plan, and each his own way with it.
/// </summary>
sealed record Hands
{
    const string Newcomer = "newcomer";

    static readonly Dictionary<string, Hands> All = new()
    {
        [Newcomer] = new(),

        // He has found a trick, and does it well: he runs at the goal alone, and charges in full from far out.
        ["slapper"] = new() { DecidesEvery = 6, SlapShotShare = 1, ShootingRange = 24, ChargeFrames = 86, Passes = false },

        // The same close up, with quick shots.
        ["poacher"] = new() { DecidesEvery = 6, SlapShotShare = 0, ShootingRange = 6, Passes = false },
        ["slow"] = new() { DecidesEvery = 30 },

        // He gives the puck away as soon as somebody comes near, and never checks.
        ["timid"] = new() { Elbowroom = 8, Checks = false },

        // He is twice as quick, looks where everybody stands, and shoots when he has the time for it.
        ["good"] = new() { SeesLate = 9, DecidesEvery = 3, IsGood = true },

        // They do one thing that comes naturally, whether it is clever or not.
        ["runner"] = new() { SlapShotShare = 0, ShootingRange = 11, Passes = false, Elbowroom = 0 },
        ["crasher"] = new() { SlapShotShare = 0, ShootingRange = 4.5f },
        ["child"] = new() { SlapShotShare = 0, ShootingRange = 3 },
        ["clearer"] = new() { Habit = Habit.ClearsAtOnce },
        ["passer"] = new() { Habit = Habit.PassesAtOnce },
        ["dawdler"] = new() { Habit = Habit.Dawdles },
        ["checker"] = new() { Habit = Habit.HoldsCheck },
        ["poker"] = new() { Habit = Habit.HoldsPoke },

        // As the lesson teaches, he holds SHOOT on his way to the goal until it is fully charged.
        ["winder"] = new() { SlapShotShare = 1, ShootingRange = 12, ChargeFrames = 86 },
    };

    /// <summary>Those of every player whom this process makes.</summary>
    public static Hands Chosen { get; private set; } = All[Newcomer];
    public static string ChosenName { get; private set; } = Newcomer;
    public static IEnumerable<string> Names => All.Keys;

    public bool IsGood { get; private init; }

    /// <summary>In frames.</summary>
    public int SeesLate { get; private init; } = 18;
    public int DecidesEvery { get; private init; } = 10;

    /// <summary>0 is only wrist shots, 1 only slap shots.</summary>
    public float SlapShotShare { get; private init; } = 0.5f;

    /// <summary>In metres, and without one he shoots now from here, now from there.</summary>
    public float? ShootingRange { get; private init; }

    /// <summary>Without a number he charges each slap shot for another time.</summary>
    public int? ChargeFrames { get; private init; }

    public bool Passes { get; private init; } = true;
    public bool Checks { get; private init; } = true;

    /// <summary>An opponent so near ahead of him blocks his way.</summary>
    public float Elbowroom { get; private init; } = 4;

    public Habit Habit { get; private init; }

    public static void Choose(string name)
    {
        Chosen = All[name];
        ChosenName = name;
    }
}
