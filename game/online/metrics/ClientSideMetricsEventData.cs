/// <summary>One entry in the history of a user's play. Its name, which has no namespace, and its members are a format.</summary>
/// <param name="RealTime">In seconds since 2001.</param>
/// <param name="GameTime">In seconds that he had spent in the game.</param>
[Serializable]
public sealed record ClientSideMetricsEventData(string EventName, double RealTime, double GameTime, int RetainedDay)
{
    public const string Day = "Day", CoreLoop = "CoreLoop", Rewarded = "Rew", Interstitial = "Int";
}
