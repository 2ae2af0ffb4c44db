namespace Blueline.Platform.Cloud;

/// <summary>Where a user who has a score stands on a board now, among all or among the current user's friends.</summary>
public sealed class Standing(Leaderboard board, User user, bool amongFriends)
{
    [Export("nbCloudLeaderboardScore_getScore")]
    public double Score => board.EntryOf(user)!.Score;

    [Export("nbCloudLeaderboardScore_getContext")]
    public long Context => board.EntryOf(user)!.Context;

    [Export("nbCloudLeaderboardScore_getRank")]
    public long Rank => 1 + board.Ranked(amongFriends).Count(other => other.Score > Score);

    [Export("nbCloudLeaderboardScore_getUserID")]
    public string UserID => user.Id;

    [Export("nbCloudLeaderboardScore_getUserName")]
    public string UserName => user.ShownName;

    [Export("nbCloudLeaderboardScore_isCurrentUserScore")]
    public bool IsMine => user == board.Me;

    /// <summary>Offline, the player's own score counts as waiting.</summary>
    [Export("nbCloudLeaderboardScore_isSentToServer")]
    public bool IsSent => !IsMine || board.IsReachable;
}
