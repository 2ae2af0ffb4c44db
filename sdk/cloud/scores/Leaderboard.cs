/*
 * Wraps a native leaderboard so that its properties, score changes and update events go through a
 * managed object shared by everyone who holds the same pointer. Pointers pass through
 * GetOrAddLeaderboard, which looks in a cache kept in World before it builds a wrapper. Name,
 * sub-name and kind are kept after their first reading, while counts and scores are read from the
 * library anew. A native update goes first to the shared AllEvents object and from there to the
 * board's own event.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Cloud.Scores.LeaderboardScore;
using static Nimbar.Native.Cloud.Scores.Leaderboard;

namespace Nimbar.Cloud.Scores;

/// <summary>One of the cloud's leaderboards: a single one, or a member of a collection.</summary>
public sealed class Leaderboard(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize)
{
    public sealed class AllEvents
    {
        public readonly Event<Leaderboard?> OnUpdated = new();

        public AllEvents()
        {
            // The pointer is turned into a wrapper before the handlers run, and that can give
            // null, hence the check here.
            OnUpdated.Add(this, board => board?.OnUpdated.Raise());
            EventManager.RegisterEvent<nint>(EventManager.EventID.Cloud_OnLeaderboardUpdated,
                board => OnUpdated.Raise(GetOrAddLeaderboard(board)));
        }
    }

    sealed class Caches
    {
        public readonly ObjectFlatCache<Leaderboard> FlatCache = new(trackOldCache: false);
    }

    /// <summary>Raised only once <see cref="Events"/> has been used.</summary>
    public readonly Event OnUpdated = new();

    /// <summary>
    /// Null means not asked yet, which lets an answer of false be kept too.
    /// </summary>
    bool? isSingle, isCollection;

    public static AllEvents Events => World.Shared<AllEvents>();

    /// <summary>
    /// A null answer is not kept, so the next reading asks the library again.
    /// </summary>
    public string? Name => field ??= nbCloudLeaderboard_getName(Ptr);
    public string? SubName => field ??= nbCloudLeaderboard_getSubName(Ptr);
    public bool IsSingle => isSingle ??= nbCloudLeaderboard_isSingle(Ptr);
    public bool IsCollection => isCollection ??= nbCloudLeaderboard_isCollection(Ptr);
    public int GlobalTopScoreCount => nbCloudLeaderboard_getGlobalTopScoreCount(Ptr);
    public int GlobalScoreCountAboveAndBelow => nbCloudLeaderboard_getGlobalScoreCountAboveAndBelow(Ptr);
    public LeaderboardScore? MyGlobalScore => GetOrAddLeaderboardScore(nbCloudLeaderboard_getMyGlobalScore(Ptr));
    public LeaderboardScore? MyFriendsScore => GetOrAddLeaderboardScore(nbCloudLeaderboard_getMyFriendsScore(Ptr));
    public IEnumerable<LeaderboardScore?> GlobalScores => Walk(nbCloudLeaderboard_getGlobalScoresR);
    public IEnumerable<LeaderboardScore?> FriendsScores => Walk(nbCloudLeaderboard_getFriendsScoresR);

    public static Leaderboard? GetOrAddLeaderboard(nint pointer) => World.Shared<Caches>().FlatCache
        .GetOrAddCachedObject(pointer, board => new Leaderboard(board, releaseOnFinalize: false).SafeNull());

    /// <param name="context">The caller's own note, kept with the score.</param>
    public void SetScore(double score, long context) => nbCloudLeaderboard_setScore(Ptr, score, context);

    public void IncrementScore(double increment, long context) => nbCloudLeaderboard_incrementScore(Ptr, increment, context);

    public override string ToString() => this.ToStringParams(
        ("Name", Name), ("SubName", SubName), ("IsSingle", IsSingle), ("IsCollection", IsCollection),
        ("GlobalTopScoreCount", GlobalTopScoreCount), ("GlobalScoreCountAboveAndBelow", GlobalScoreCountAboveAndBelow));

    /// <summary>
    /// As an iterator this calls the library only when a walk begins, and again for each new walk.
    /// Scores are wrapped one by one as they are reached.
    /// </summary>
    IEnumerable<LeaderboardScore?> Walk(Func<nint, nint[]> list)
    {
        foreach (nint score in list(Ptr)) yield return GetOrAddLeaderboardScore(score);
    }
}
