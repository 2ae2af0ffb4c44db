namespace ZazovaZido;

/// <summary>The fixed switches that make full-size hockey an arcade game; despite the name they are rules, not options.</summary>
public static class DebugConstants
{
    public static readonly bool kAutosprintAlwaysOn = true;
    public static readonly bool kDisableAIDecidePullGoalie = true;
    public static readonly bool kDisableHumanPullGoalieButton = true;
    public static readonly bool kDisableLineCycle = true;
    public static readonly bool kDisableAllButInitialLineChange = true;
    public static readonly bool kDisableOpponentProximityTriggeredGKSmothering = true;
    public static readonly bool kOutputPlayerStates = false;
}
