namespace ZazovaZido;

// The whole flow of a match. A nested machine is added to its parent before it gets its own states, which take over its manager.
public sealed partial class MatchStateManager
{
    MatchStateSubStateMachine period = null!;
    MatchStateOutOfPlay outOfPlay = null!;
    readonly MatchStatePrepareFaceoff prepareFaceoff = new() { ExitStateName = "Faceoff" };
    readonly MatchStateFaceoff faceoff = new() { TimeoutDuration = 2, ExitStateName = "Exit" };
    readonly MatchStateGoalScore goalScore = new();
    readonly MatchStatePostGoalCelebration postGoalCelebration = new();

    void BuildTree()
    {
        var root = StateMachine = new(this);
        root["Load"] = new MatchStateBase { ExitStateName = "Intro", SkipTargetStateName = "Intro" };
        root["Intro"] = new MatchStateIntro { ExitStateName = "Period" };
        root["Period"] = period =
            new() { EntrySubStateName = "StartPeriod", ExitStateName = "Interval", SkipCanTransition = true };
        BuildPeriod();

        // There are no shootout attempts yet: a match that gets this far ends level.
        var shootout = root.AddState("Shootout", new MatchStateSubStateMachine { EntrySubStateName = "Celebrate" });
        shootout["Celebrate"] = new MatchStateCelebration { TimeoutDuration = 2.5f, ExitStateName = "$.PostMatch" };

        var postMatch = root.AddState("PostMatch", new MatchStateSubStateMachine { EntrySubStateName = "MatchResults" });
        postMatch["MatchResults"] = new MatchStateStats { ExitStateName = "EndMatch", SkipTargetStateName = "EndMatch" };
        postMatch["EndMatch"] = new MatchStateEndMatch();

        root["Interval"] = new MatchStateInterval { TimeoutDuration = 0.001f };
    }

    void BuildPeriod()
    {
        period["StartPeriod"] =
            new MatchStateComposite(new MatchStatePeriod(), After(0, "OutOfPlay")) { SkipTargetStateName = "OutOfPlay" };
        period["InPlay"] = new MatchStateInPlay { ExitStateName = "EndPeriod" };
        period["EndPeriod"] =
            new MatchStateComposite(new MatchStateCelebration { TimeoutDuration = 2.5f, ExitStateName = "Exit" });
        period["OutOfPlay"] = outOfPlay = new()
        {
            EntrySubStateName = TracksDailyObjectives ? "PrepareFaceoff" : "Faceoff",
            ExitStateName = "InPlay",
        };

        outOfPlay["StopPlayNormal"] = new MatchStateComposite(new MatchStateStopPlay(), After(2, "PrepareFaceoff"));
        outOfPlay["StopPlaySuspend"] = new MatchStateStopPlay { SkipTargetStateName = "PrepareFaceoff" };
        outOfPlay["StopPlayGoal"] = new MatchStateComposite(ReplayAfter(2.5f), new MatchStateStopPlay(), goalScore);
        outOfPlay["PostGoalTimelineCelebration"] = new MatchStateComposite(ReplayAfter(4.5f), postGoalCelebration);
        outOfPlay["Replay"] = new MatchStateReplay { SkipTargetStateName = "PrepareFaceoff" };
        outOfPlay["Rewind"] = new MatchStateReplay { SkipTargetStateName = "PrepareFaceoff" };
        outOfPlay["PrepareFaceoff"] =
            new MatchStateComposite(prepareFaceoff, After(5, "Faceoff", wipe: true), new MatchStateResetRink())
        {
            SkipTargetStateName = "Faceoff",
        };
        outOfPlay["Faceoff"] = faceoff;
    }

    static MatchStateTimeout After(float seconds, string exit, bool wipe = false) =>
        new() { TimeoutDuration = seconds, ExitStateName = exit, TransitionOnTimeout = wipe };

    static MatchStateTimeout ReplayAfter(float seconds) => new()
    {
        TimeoutDuration = seconds,
        ExitStateName = "Replay",
        SkipTargetStateName = "Replay",
        SkipCanTransition = true,
        TransitionOnTimeout = true,
    };
}
