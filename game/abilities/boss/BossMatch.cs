namespace ZazovaZido;

/// <summary>Marks a match against a boss. So far that is an ordinary match, and winning it takes all of his prizes.</summary>
public sealed class BossMatch : MatchObserver
{
    public List<GameMode.Reward> CollectedRewards =>
        Match.WinningTeamAtMatchComplete is { humanControl: true }
            ? [.. PlayerCollectionController.Instance?.ActiveGameMode?.LastPlayedBoss?.Rewards ?? []]
            : [];
}
