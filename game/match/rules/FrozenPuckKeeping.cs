namespace ZazovaZido;

/// <summary>The keeper who watches a goalie sit on the puck; he makes no calls yet.</summary>
public sealed class FrozenPuckKeeping : RuleKeeper
{
    public readonly Event<FrozenPuckInfo> OnFrozenPuck = new();
}
