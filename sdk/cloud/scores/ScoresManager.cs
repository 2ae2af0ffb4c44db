/*
 * Asks the library for a leaderboard and passes the pointer to Found, which takes the shared
 * wrapper from Leaderboard's cache or complains with the name that was asked for.
 */
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Cloud.Scores.ScoresManager;

namespace Nimbar.Cloud.Scores;

/// <summary>Finds the cloud's leaderboards by name; an unknown name is an <see cref="ArgumentException"/>.</summary>
public static class ScoresManager
{
    public static Leaderboard GetSingleLeaderboard(string leaderboardName) =>
        Found(cloudServices_getSingleLeaderboard(leaderboardName), nameof(leaderboardName), leaderboardName);

    /// <summary>
    /// The two names are joined only for the complaint: "Weekly" and "North" are reported as
    /// "Weekly.North".
    /// </summary>
    public static Leaderboard GetCollectionLeaderboard(string leaderboardName, string subName) =>
        Found(cloudServices_getCollectionLeaderboard(leaderboardName, subName),
            "leaderboardName.subName", $"{leaderboardName}.{subName}");

    static Leaderboard Found(nint board, string parameterName, string id) =>
        Leaderboard.GetOrAddLeaderboard(board).SafeNull(Exceptions.CreateThrowBadIDExceptionAction(parameterName, id))!;
}
