using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// How the tutorial match goes for newcomers who do as the coach says, each with a habit of his own. What a lesson doesn't foresee
/// shows as a match that drags on, as a card that freezes it, or as checks that have to be tried again.
/// </summary>
static class LessonHabits
{
    /// <summary>By then he is stuck.</summary>
    const float LongestSeconds = 300;

    static readonly (string Name, Func<Match, Action<Key, bool>, Hand> Hand)[] Habits =
    [
        ("a reader", (match, hold) => new(match, hold)),
        ("who checks before he is asked", (match, hold) => new(match, hold) { ChecksEarly = true }),
        ("who steers aside as he checks", (match, hold) => new(match, hold) { SteersAside = true }),
        ("who first charges too briefly", (match, hold) => new(match, hold) { ChargesBriefly = true }),
    ];

    static readonly Dictionary<Key, Key> PadKeys = new()
    {
        [Key.Left] = Key.PadLeft, [Key.Right] = Key.PadRight, [Key.Down] = Key.PadDown, [Key.Up] = Key.PadUp,
        [Key.J] = Key.PadSouth, [Key.K] = Key.PadEast, [Key.L] = Key.PadWest, [Key.I] = Key.PadNorth, [Key.Space] = Key.PadSouth,
    };

    static readonly (string Name, Func<Action<Key, bool>> Hold)[] Devices =
    [
        ("keys", () => Input.Feed.Hold),
        ("mouse", () => MouseForKeys.OnFeed().Hold),
        ("pad", () => (key, down) => Input.Feed.Hold(PadKeys[key], down)),
    ];

    sealed record Outcome(float Seconds, float Frozen, int Checks);

    public static void Print(int matches = 3)
    {
        foreach (var (habit, hand) in Habits)
            foreach (var (device, hold) in Devices)
            {
                var played = Enumerable.Range(1, matches).Select(seed => Play(seed, hold, hand)).ToList();
                Figure.Print($"{habit}, by {device}, is done after", played.Max(match => match.Seconds), "s at most");
                Figure.Print($"{habit}, by {device}, is held up by a card for", played.Max(match => match.Frozen), "s at most");
                Figure.Print($"{habit}, by {device}, tries each check", played.Average(match => match.Checks) / 2, "times");
            }
    }

    static Outcome Play(int seed, Func<Action<Key, bool>> device, Func<Match, Action<Key, bool>, Hand> habit)
    {
        HeadlessMatch.NewWorld(seed).Scenes.Load(SceneNames.PreFrontEnd);
        HeadlessMatch.StepUntil(() => Newcomer.RunningMatch is not null);
        var match = Newcomer.RunningMatch!;
        var hand = habit(match, device());
        var player = new KeyPlayer(match, seed, hand.Hold);

        float began = Time.RealNow, frozen = 0, longestFrozen = 0;
        int checks = 0;
        string? card = null;
        while (!match.IsDestroyed && Time.RealNow - began < LongestSeconds)
        {
            bool isNew = hand.Card != card;
            card = hand.Card;
            if (isNew && (card == LessonPrompts.PokeCheck.Ask || card == LessonPrompts.BodyCheck.Ask)) checks++;
            frozen = Time.Scale == 0 ? frozen + Time.UnscaledDelta : 0;
            longestFrozen = MathF.Max(longestFrozen, frozen);
            hand.Step();
            player.Step();
            World.Current.Step();
        }
        return new(Time.RealNow - began, longestFrozen, checks);
    }

    /// <summary>Stands between a player and his keys.</summary>
    sealed class Hand(Match match, Action<Key, bool> hold)
    {
        const float BriefCharge = 0.6f;

        readonly HumanGameControls controls = match.Observers.OfType<HumanGameControls>().Single();
        bool wasDefending, hasCharged;
        float letsGoAt = float.PositiveInfinity;

        /// <summary>His fingers are on both buttons as soon as the others have the puck.</summary>
        public bool ChecksEarly { get; init; }
        public bool SteersAside { get; init; }

        /// <summary>Then he does as the tip says.</summary>
        public bool ChargesBriefly { get; init; }

        public string? Card => Lessons.Shown(controls);

        bool IsDefending => match.PossessionPlayer?.team == match.AITeam;

        public void Hold(Key key, bool down)
        {
            hold(key, down);
            if (SteersAside && key is Key.K or Key.L) hold(Key.Right, down && IsDefending);
            if (!ChargesBriefly || hasCharged || !down || Card != LessonPrompts.ChargeShot) return;
            hasCharged = true;
            letsGoAt = Time.RealNow + BriefCharge;
        }

        public void Step()
        {
            if (ChecksEarly && IsDefending && !wasDefending)
            {
                hold(Key.K, true);
                hold(Key.L, true);
            }
            wasDefending = IsDefending;
            if (Time.RealNow < letsGoAt) return;
            letsGoAt = float.PositiveInfinity;
            hold(Key.K, false);
        }
    }
}
