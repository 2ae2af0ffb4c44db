/*
 * Builds the match's state machine with nested machines for the period, its time out of play, the
 * shootout and the time after the match. Within a period the flow circles: a stoppage leads, after
 * a goal by way of a replay, to PrepareFaceoff and Faceoff, whose exit leaves OutOfPlay for
 * InPlay. States name their followers by string, and a bare name belongs to the machine around it,
 * which is why InPlay can exist in both the period and the shootout. BuildTree has to run before
 * period or outOfPlay is used.
 */
namespace ZazovaZido;

// The whole flow of a match. A nested machine is added to its parent before it gets its own states, which take over its manager.
public sealed partial class MatchStateManager
{
    /// <summary>
    /// This and outOfPlay stay null until BuildTree adds them to their parents; the four states
    /// below exist as soon as the manager does.
    /// </summary>
    MatchStateSubStateMachine period = null!;
    MatchStateOutOfPlay outOfPlay = null!;
    readonly MatchStatePrepareFaceoff prepareFaceoff = new() { ExitStateName = StateNames.Faceoff };
    readonly MatchStateFaceoff faceoff = new() { TimeoutDuration = 2, ExitStateName = StateNames.Exit };
    readonly MatchStateGoalScore goalScore = new();
    readonly MatchStatePostGoalCelebration postGoalCelebration = new();

    void BuildTree()
    {
        StateMachine = new(this);
        var root = StateMachine;
        root[StateNames.Load] = new MatchStateBase { ExitStateName = StateNames.Intro, SkipTargetStateName = StateNames.Intro };
        root[StateNames.Intro] = new MatchStateIntro { ExitStateName = StateNames.Period };
        period = root.AddState(StateNames.Period, new MatchStateSubStateMachine
        {
            EntrySubStateName = StateNames.StartPeriod, ExitStateName = StateNames.Interval, SkipCanTransition = true,
        });
        // Both builders add to machines made above: this one to period, the next to StateMachine.
        // Calling either earlier would meet a null.
        BuildPeriod();
        BuildShootout();

        // Neither this machine nor its EndMatch state names an exit, so the flow ends here.
        var postMatch =
            root.AddState(StateNames.PostMatch, new MatchStateSubStateMachine { EntrySubStateName = StateNames.MatchResults });
        postMatch[StateNames.MatchResults] =
            new MatchStateStats { ExitStateName = StateNames.EndMatch, SkipTargetStateName = StateNames.EndMatch };
        postMatch[StateNames.EndMatch] = new MatchStateEndMatch();

        // No follower is named here, so the tree does not show what comes after a period; the tiny
        // timeout makes the interval pass almost at once.
        root[StateNames.Interval] = new MatchStateInterval { TimeoutDuration = 0.001f };
    }

    void BuildPeriod()
    {
        // The timeout of 0 sends the period on to OutOfPlay without delay, so each period opens
        // with a faceoff, not with play.
        period[StateNames.StartPeriod] = new MatchStateComposite(new MatchStatePeriod(), After(0, StateNames.OutOfPlay))
        {
            SkipTargetStateName = StateNames.OutOfPlay,
        };
        period[StateNames.InPlay] = new MatchStateInPlay { ExitStateName = StateNames.EndPeriod };
        period[StateNames.EndPeriod] =
            new MatchStateComposite(new MatchStateCelebration { TimeoutDuration = 2.5f, ExitStateName = StateNames.Exit });
        // The entry is chosen once, while the tree is built; a later change of
        // TracksDailyObjectives has no effect on it. When it is false, the period goes straight to
        // Faceoff and leaves out the preparation.
        outOfPlay = period.AddSubState(StateNames.OutOfPlay, new MatchStateOutOfPlay
        {
            // The day's objectives are shown while the first faceoff is prepared.
            EntrySubStateName = ObjectiveManager.TracksDailyObjectives ? StateNames.PrepareFaceoff : StateNames.Faceoff,
            ExitStateName = StateNames.InPlay,
        });

        outOfPlay[StateNames.StopPlayNormal] =
            new MatchStateComposite(new MatchStateStopPlay(), After(2, StateNames.PrepareFaceoff));
        // Unlike StopPlayNormal, which moves on after 2 seconds, this state has no timeout; the
        // only way on that is given here is a skip.
        outOfPlay[StateNames.StopPlaySuspend] = new MatchStateStopPlay { SkipTargetStateName = StateNames.PrepareFaceoff };
        // The timer, the stoppage and the goal's own state run side by side, and the timer leads
        // to the replay after 2.5 seconds. The timeline celebration does the same with 4.5.
        outOfPlay[StateNames.StopPlayGoal] = new MatchStateComposite(ReplayAfter(2.5f), new MatchStateStopPlay(), goalScore);
        outOfPlay[StateNames.PostGoalTimelineCelebration] = new MatchStateComposite(ReplayAfter(4.5f), postGoalCelebration);
        outOfPlay[StateNames.Replay] = new MatchStateReplay { Timescale = 0.9f, SkipTargetStateName = StateNames.PrepareFaceoff };
        outOfPlay[StateNames.Rewind] =
            new MatchStateRewind { Timescale = 2, Timeout = 3, SkipTargetStateName = StateNames.PrepareFaceoff };
        // Two ways lead to Faceoff: prepareFaceoff's own exit and the limit of 5 seconds, so a
        // preparation that does not finish cannot hold up the match.
        outOfPlay[StateNames.PrepareFaceoff] =
            new MatchStateComposite(prepareFaceoff, After(5, StateNames.Faceoff, wipe: true), new MatchStateResetRink())
        {
            SkipTargetStateName = StateNames.Faceoff,
        };
        outOfPlay[StateNames.Faceoff] = faceoff;
    }

    void BuildShootout()
    {
        var shootout = StateMachine.AddState(
            StateNames.Shootout, new MatchStateSubStateMachine { EntrySubStateName = StateNames.PrepareShootout });
        shootout[StateNames.PrepareShootout] =
            new MatchStatePrepareShootout { ExitStateName = StateNames.SkateOn, SkipTargetStateName = StateNames.SkateOn };
        shootout[StateNames.SkateOn] = new MatchStateShootoutSkateOn { ExitStateName = StateNames.InPlay };
        shootout[StateNames.InPlay] = new MatchStateShootoutInPlay { ExitStateName = StateNames.EndPlay };
        // Returns to SkateOn, not to PrepareShootout, so the preparation happens once and each
        // attempt runs SkateOn, InPlay, EndPlay. No exit here leads to Celebrate; the loop lasts
        // until the machine is sent there from outside the tree.
        shootout[StateNames.EndPlay] = new MatchStateShootoutEndPlay { TimeoutDuration = 2, ExitStateName = StateNames.SkateOn };
        // PostMatch lies outside the shootout's machine, so its path is given from the root.
        shootout[StateNames.Celebrate] = new MatchStateCelebration
        {
            TimeoutDuration = 4,
            ExitStateName = StateNames.FromRoot + StatePaths.PostMatch,
            SkipTargetStateName = StateNames.FromRoot + StatePaths.PostMatch,
        };
    }

    /// <summary>
    /// Sets no skip target, so a composite that may be skipped has to name one itself: StartPeriod
    /// and PrepareFaceoff do, StopPlayNormal does not.
    /// </summary>
    static MatchStateTimeout After(float seconds, string exit, bool wipe = false) =>
        new() { TimeoutDuration = seconds, ExitStateName = exit, TransitionOnTimeout = wipe };

    /// <summary>
    /// Here the timer carries the skip target, so skipping the cheers leads to the replay, just as
    /// waiting does.
    /// </summary>
    static MatchStateTimeout ReplayAfter(float seconds) => new()
    {
        TimeoutDuration = seconds,
        ExitStateName = StateNames.Replay,
        SkipTargetStateName = StateNames.Replay,
        SkipCanTransition = true,
        TransitionOnTimeout = true,
    };
}
