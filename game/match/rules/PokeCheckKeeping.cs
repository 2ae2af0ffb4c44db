namespace ZazovaZido;

/// <summary>The keeper of fouls with the stick; he makes no calls yet.</summary>
public sealed class PokeCheckKeeping : RuleKeeper
{
    public readonly Event<TrippingInfo> OnTripping = new();

    public bool MostRecentPokeCheckWasFoul => false;
}
