namespace ZazovaZido;

/// <summary>The changes to a match's flow by which lessons and duels do without faceoffs and celebrations.</summary>
static class Rewiring
{
    const float WhistleSeconds = 1;

    public static T PartOf<T>(this MatchStateManager flow, string path) where T : MatchStateBase =>
        ((MatchStateComposite)flow.State(path)).GetCompositeState<T>()!;

    /// <summary>Whether it is skipped or comes to its end.</summary>
    public static void LeadTo(this MatchStateBase state, string next)
    {
        state.SkipTargetStateName = next;
        state.ExitStateName = next;
    }

    /// <summary>Play begins when the intro ends, and goes on shortly after a whistle.</summary>
    public static void LeaveOutFaceoffs(this MatchStateManager flow)
    {
        ((MatchStateIntro)flow.State(StatePaths.Intro)).TransitionAtEnd = true;
        ((MatchStateSubStateMachine)flow.State(StatePaths.Period)).EntrySubStateName = StateNames.InPlay;
        flow.TimeOutTo(StatePaths.StopPlayNormal, StateNames.Exit);
        flow.PartOf<MatchStateTimeout>(StatePaths.StopPlayNormal).TimeoutDuration = WhistleSeconds;
        flow.PartOf<MatchStateTimeout>(StatePaths.EndPeriod).ExitStateName = StateNames.Exit;
    }

    /// <param name="next">The state that follows a goal.</param>
    public static void LeaveOutGoalCelebrations(this MatchStateManager flow, string next)
    {
        flow.TimeOutTo(StatePaths.StopPlayGoal, next);
        var goal = flow.PartOf<MatchStateGoalScore>(StatePaths.StopPlayGoal);
        goal.DisableStadiumLights = true;
        goal.DisableTimelineCelebrations = true;
        goal.DisableModifyingExitState = true;
    }

    static void TimeOutTo(this MatchStateManager flow, string stoppage, string next)
    {
        var timeout = flow.PartOf<MatchStateTimeout>(stoppage);
        timeout.TransitionOnTimeout = true;
        timeout.LeadTo(next);
    }
}
