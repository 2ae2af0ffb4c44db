/*
 * Listens to the match's events from the moment it is enabled and keeps a running tally of fouls,
 * checks, button presses, faceoffs and abilities. WhenEnabled wires everything up through the
 * Count methods and FollowShots; the handlers then only add to the tallies, which the public
 * properties read. Checks are counted for the user alone, in one CheckTally for each kind, while
 * fouls and abilities are split by side in a SideTally. Goals, period ends and the end of the
 * match lead to the reporting handlers, which read the same counters.
 */
using static ZazovaZido.CheckFailedInfo;

namespace ZazovaZido;

/// <summary>Counts what the human does in a match, and reports the goals and periods of his first matches.</summary>
public sealed partial class MetricsMatchObserver : MatchObserver
{
    public const float kMinimumHoldDuration = 0.33f;

    /// <summary>What the user has done with one kind of check and with its button.</summary>
    sealed class CheckTally
    {
        public int Attempts, Successes, Presses, Releases, Holds, FailedRange, FailedStats;

        /// <summary>
        /// Empty while the button is up.
        /// </summary>
        float? pressedAt;

        /// <summary>A press counts as a hold until it turns out to have been short.</summary>
        public void Press()
        {
            Presses++;
            Holds++;
            pressedAt = Time.Now;
        }

        public void Release()
        {
            Releases++;
            // Pressed at 10.0 and released at 10.2, the button was down for 0.2 seconds and the
            // hold is taken back; released at 10.5 it stays. Without a press before it the
            // difference is null, the comparison is false, and Holds can't fall below zero.
            if (Time.Now - pressedAt < kMinimumHoldDuration) Holds--;
            pressedAt = null;
        }

        public void Fail(CheckFailedInfo failure)
        {
            // Failures are raised for both sides, unlike the button events, which come from the
            // human's controls.
            if (!IsUser(failure.Player)) return;
            if (failure.Reason == FailedReason.OutOfRange) FailedRange++;
            else FailedStats++;
        }
    }

    /// <summary>How often each side has done something.</summary>
    sealed class SideTally
    {
        public int User, AI;

        public void Add(Player? player)
        {
            // A foul without a known player goes to the AI's side.
            if (IsUser(player)) User++;
            else AI++;
        }
    }

    readonly CheckTally poke = new(), body = new();
    readonly SideTally icings = new(), offsides = new(), trippings = new(), chargings = new(), checksFromBehind = new();
    readonly SideTally abilities = new();

    /// <summary>None was completed before it.</summary>
    bool isFirstMatch;

    /// <summary>
    /// These read the tallies directly, so there is no second copy to keep in step.
    /// </summary>
    public int UserIcingCount => icings.User;
    public int UserOffsideCount => offsides.User;
    public int AIOffsideCount => offsides.AI;
    public int UserTrippingCount => trippings.User;
    public int AITrippingCount => trippings.AI;
    public int UserChargingCount => chargings.User;
    public int AIChargingCount => chargings.AI;
    public int UserCheckingFromBehindCount => checksFromBehind.User;
    public int AICheckingFromBehindCount => checksFromBehind.AI;
    public int UserPokeCheckAttempts => poke.Attempts;
    public int UserPokeCheckSuccesses => poke.Successes;
    public int UserBodyCheckAttempts => body.Attempts;
    public int UserBodyCheckSuccesses => body.Successes;
    public int UserPokeCheckPresses => poke.Presses;
    public int UserPokeCheckReleases => poke.Releases;
    public int UserPokeCheckHolds => poke.Holds;
    public int UserPokeChecksFailedRange => poke.FailedRange;
    public int UserPokeChecksFailedStats => poke.FailedStats;
    public int UserBodyCheckPresses => body.Presses;
    public int UserBodyCheckReleases => body.Releases;
    public int UserBodyCheckHolds => body.Holds;
    public int UserBodyChecksFailedRange => body.FailedRange;
    public int UserBodyChecksFailedStats => body.FailedStats;
    public int UserFaceoffLostEarlyCount { get; private set; }
    public int UserFaceoffLostLateCount { get; private set; }
    public int TutorialTriggeredFaceoffCount { get; private set; }
    public int UserSpecialAbilityCount => abilities.User;
    public int AISpecialAbilityCount => abilities.AI;

    protected override void WhenEnabled()
    {
        // Without a match nothing is listened to, and the counters stay as they are.
        if (Match is null) return;
        // Taken now, because OnPostMatch needs to know how things stood before this match was
        // completed.
        isFirstMatch = UserStatsAccessor.MatchesCompleted == 0;
        CountFouls(Match.StateManager);
        CountChecks();
        CountFaceoffs();
        FollowShots();
        Listen(Match.OnSpecialAbilityStart, start => abilities.Add(start.Player));
        Listen(Match.StateManager.goalKeeping.OnGoalScored, OnGoalScored);
        Listen(Match.StateManager.timeKeeping.onEndPeriod, OnEndPeriod);
        Listen(Match.StateManager.State(StatePaths.PostMatch).OnEnterState, OnPostMatch);
    }

    /// <summary>
    /// The counters aren't reset, so an observer enabled again counts on from where it was.
    /// </summary>
    protected override void WhenDisabled() => StopListening();

    /// <summary>
    /// The pattern is also false for no player and for one without a team, so callers needn't check
    /// for null.
    /// </summary>
    static bool IsUser(Player? player) => player is { team.humanControl: true };
    /// <summary>
    /// Lets the check events of the AI pass without effect: they add 0.
    /// </summary>
    static int OneIfUser(Player player) => IsUser(player) ? 1 : 0;

    void CountFouls(MatchStateManager referees)
    {
        Listen(referees.icingKeeping.OnIcing, foul => icings.Add(foul.CommittingPlayer));
        Listen(referees.pokeCheckKeeping.OnTripping, foul => trippings.Add(foul.CommittingPlayer));
        Listen(referees.bodyCheckKeeping.OnCharging, foul => chargings.Add(foul.CommittingPlayer));
        Listen(referees.bodyCheckKeeping.OnCheckingFromBehind, foul => checksFromBehind.Add(foul.CommittingPlayer));
        Listen(referees.offsideKeeping.OnOffside, foul =>
        {
            offsides.Add(foul.CommittingPlayer);
            // The offside is also what came of a shot, whoever committed it. Deliver ignores it
            // unless the user shot within the last two seconds.
            Deliver(ShotOutcomeType.Offside);
        });
    }

    void CountChecks()
    {
        Listen(Match.OnPokeCheckStarted, player => poke.Attempts += OneIfUser(player));
        Listen(Match.OnPokeCheckSucceeded, (player, _) => poke.Successes += OneIfUser(player));
        Listen(Match.OnPokeCheckFailed, poke.Fail);
        Listen(Match.OnBodyCheckStarted, player => body.Attempts += OneIfUser(player));
        Listen(Match.OnBodyCheckSucceeded, (player, _) => body.Successes += OneIfUser(player));
        Listen(Match.OnBodyCheckFailed, body.Fail);

        // Looked up once, so controls that join the match later aren't heard. Without them
        // presses, releases and holds stay at 0 while attempts and successes still count; anything
        // that doesn't need the controls belongs above this return.
        if (Match.Observers.OfType<HumanGameControls>().FirstOrDefault() is not { } controls) return;
        Listen(controls.OnActionTriggeredPokeCheckChaseStart, poke.Press);
        Listen(controls.OnActionTriggeredPokeCheckChaseEnd, poke.Release);
        Listen(controls.OnActionTriggeredBodyCheckChaseStart, body.Press);
        Listen(controls.OnActionTriggeredBodyCheckChaseEnd, body.Release);
    }

    void CountFaceoffs()
    {
        // The cast throws if another kind of state is registered under this path.
        var faceoff = (MatchStateFaceoff)Match.StateManager.State(StatePaths.Faceoff);
        // The event brings no player, so nothing is checked here: each one counts as the user's.
        Listen(faceoff.OnFaceoffOutcomeTooEarly, () => UserFaceoffLostEarlyCount++);
        Listen(faceoff.OnFaceoffOutcomeTooLate, () => UserFaceoffLostLateCount++);
        if (Match.Observers.OfType<TutorialRecap>().FirstOrDefault() is { } recap)
            Listen(recap.OnTutorialRecapTriggeredFaceoff, () => TutorialTriggeredFaceoffCount++);
    }
}
