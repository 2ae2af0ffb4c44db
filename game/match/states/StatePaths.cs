/*
 * Joins the names in StateNames into dotted paths, one segment for each machine on the way down.
 * MatchStateMachine.GetStateChain splits a path at its dots and looks up each segment in the
 * machine of the state before it. The paths hold good from the root machine; a nested machine
 * needs StateNames.FromRoot in front of them.
 */
namespace ZazovaZido;

/// <summary>The way to each of the match's states from the root.</summary>
public static class StatePaths
{
    public const string Load = StateNames.Load;
    public const string Intro = StateNames.Intro;
    public const string Period = StateNames.Period;
    public const string Interval = StateNames.Interval;
    public const string Shootout = StateNames.Shootout;
    public const string PostMatch = StateNames.PostMatch;

    public const string StartPeriod = $"{Period}.{StateNames.StartPeriod}";
    public const string InPlay = $"{Period}.{StateNames.InPlay}";
    public const string OutOfPlay = $"{Period}.{StateNames.OutOfPlay}";
    public const string EndPeriod = $"{Period}.{StateNames.EndPeriod}";

    /// <summary>
    /// Three segments, because OutOfPlay is itself a path: this one becomes
    /// "Period.OutOfPlay.StopPlayNormal". The lookup gives nothing if any segment is missing or if
    /// a state before the last holds no machine.
    /// </summary>
    public const string StopPlayNormal = $"{OutOfPlay}.{StateNames.StopPlayNormal}";
    public const string StopPlaySuspend = $"{OutOfPlay}.{StateNames.StopPlaySuspend}";
    public const string StopPlayGoal = $"{OutOfPlay}.{StateNames.StopPlayGoal}";
    public const string PostGoalTimelineCelebration = $"{OutOfPlay}.{StateNames.PostGoalTimelineCelebration}";
    public const string Replay = $"{OutOfPlay}.{StateNames.Replay}";
    public const string Rewind = $"{OutOfPlay}.{StateNames.Rewind}";
    public const string PrepareFaceoff = $"{OutOfPlay}.{StateNames.PrepareFaceoff}";
    public const string Faceoff = $"{OutOfPlay}.{StateNames.Faceoff}";

    public const string ShootoutSkateOn = $"{Shootout}.{StateNames.SkateOn}";
    /// <summary>
    /// Period has an InPlay of its own, so the bare name means whichever one the asking machine
    /// holds; only the path tells the two apart.
    /// </summary>
    public const string ShootoutInPlay = $"{Shootout}.{StateNames.InPlay}";
    public const string ShootoutEndPlay = $"{Shootout}.{StateNames.EndPlay}";
    public const string ShootoutCelebrate = $"{Shootout}.{StateNames.Celebrate}";

    public const string MatchResults = $"{PostMatch}.{StateNames.MatchResults}";
}
