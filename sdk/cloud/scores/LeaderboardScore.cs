/*
 * Wraps a native score entry. Its properties keep nothing and ask the library at each reading, so
 * two readings of the same object can differ. Leaderboard gets its entries through
 * GetOrAddLeaderboardScore, which returns the wrapper already cached for a pointer, so entries
 * with the same pointer can be compared by reference.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Cloud.Scores.LeaderboardScore;

namespace Nimbar.Cloud.Scores;

/// <summary>One user's entry on a leaderboard, always as it stands now.</summary>
public sealed class LeaderboardScore(nint pointer, bool releaseOnFinalize) : NBObject(pointer, releaseOnFinalize)
{
    sealed class Caches
    {
        public readonly ObjectFlatCache<LeaderboardScore> FlatCache = new(trackOldCache: false);
    }

    public double Score => nbCloudLeaderboardScore_getScore(Ptr);
    public long Rank => nbCloudLeaderboardScore_getRank(Ptr);
    public long Context => nbCloudLeaderboardScore_getContext(Ptr);
    public string? UserID => nbCloudLeaderboardScore_getUserID(Ptr);
    public string? UserName => nbCloudLeaderboardScore_getUserName(Ptr);
    public bool IsCurrentUserScore => nbCloudLeaderboardScore_isCurrentUserScore(Ptr);
    public bool IsSentToServer => nbCloudLeaderboardScore_isSentToServer(Ptr);

    /// <summary>
    /// When the factory gives null nothing is cached, and the same pointer is tried again at the
    /// next call.
    /// </summary>
    public static LeaderboardScore? GetOrAddLeaderboardScore(nint pointer) => World.Shared<Caches>().FlatCache
        .GetOrAddCachedObject(pointer, score => new LeaderboardScore(score, releaseOnFinalize: false).SafeNull());

    public override string ToString() => this.ToStringParams(
        ("Score", Score), ("Rank", Rank), ("Context", Context), ("UserID", UserID), ("UserName", UserName),
        ("IsCurrentUserScore", IsCurrentUserScore), ("IsSentToServer", IsSentToServer));
}
