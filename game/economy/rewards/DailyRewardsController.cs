namespace ZazovaZido;

/// <summary>Will offer the rewards of the day. No scene holds one yet.</summary>
public abstract class DailyRewardsController : Component
{
    public abstract IReadOnlyList<GameMode.Reward> Rewards { get; }

    /// <summary>What opens today's offer, if one is due.</summary>
    public abstract Action? CheckForShow();
}
