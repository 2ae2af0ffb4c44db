namespace ZazovaZido;

/// <summary>What the match's states are called within their own machines. <see cref="StatePaths"/> leads to them.</summary>
public static class StateNames
{
    public const string Load = "Load";
    public const string Intro = "Intro";
    public const string Period = "Period";
    public const string Interval = "Interval";
    public const string Shootout = "Shootout";
    public const string PostMatch = "PostMatch";

    public const string StartPeriod = "StartPeriod";
    public const string InPlay = "InPlay";
    public const string OutOfPlay = "OutOfPlay";
    public const string EndPeriod = "EndPeriod";

    public const string StopPlayNormal = "StopPlayNormal";
    public const string StopPlaySuspend = "StopPlaySuspend";
    public const string StopPlayGoal = "StopPlayGoal";
    public const string PostGoalTimelineCelebration = "PostGoalTimelineCelebration";
    public const string Replay = "Replay";
    public const string Rewind = "Rewind";
    public const string PrepareFaceoff = "PrepareFaceoff";
    public const string Faceoff = "Faceoff";

    public const string PrepareShootout = "PrepareShootout";
    public const string SkateOn = "SkateOn";
    public const string EndPlay = "EndPlay";
    public const string Celebrate = "Celebrate";

    public const string MatchResults = "MatchResults";
    public const string EndMatch = "EndMatch";

    /// <summary>No state is called so: a sub-state that leaves for it leaves its whole machine.</summary>
    public const string Exit = "Exit";

    /// <summary>Starts a path at the root, from wherever it is asked.</summary>
    public const string FromRoot = "$.";
}
