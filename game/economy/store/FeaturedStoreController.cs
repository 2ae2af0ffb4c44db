namespace ZazovaZido;

/// <summary>Will keep the store's changing offers. No scene holds one yet.</summary>
public abstract class FeaturedStoreController : Singleton<FeaturedStoreController>
{
    /// <summary>What each offer gives, in the order in which they are shown.</summary>
    public abstract IReadOnlyList<GameMode.Reward> RefreshItems { get; }
}
