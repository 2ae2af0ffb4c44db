namespace Blueline.Platform.Cloud;

/// <summary>One board: a score for each user, the highest first. Equal scores share a rank.</summary>
public sealed class Leaderboard
{
    readonly LocalCloud cloud;
    readonly PerUser<Leaderboards.Scores> scores;
    readonly string key;
    readonly Dictionary<(User, bool AmongFriends), Standing> standings = [];

    internal Leaderboard(
        LocalCloud cloud, PerUser<Leaderboards.Scores> scores, string name, string? subName, CloudTable.BoardEntry entry)
    {
        this.cloud = cloud;
        this.scores = scores;
        key = CloudTable.BoardKey(name, subName);
        Name = name;
        SubName = subName;
        TopScores = entry.TopScores;
        AboveAndBelow = entry.AboveAndBelow;
    }

    [Export("nbCloudLeaderboard_getName")]
    public string Name { get; }

    [Export("nbCloudLeaderboard_getSubName")]
    public string? SubName { get; }

    [Export("nbCloudLeaderboard_isSingle")]
    public bool IsSingle => SubName is null;

    [Export("nbCloudLeaderboard_isCollection")]
    public bool IsOfCollection => !IsSingle;

    [Export("nbCloudLeaderboard_getGlobalTopScoreCount")]
    public int TopScores { get; }

    [Export("nbCloudLeaderboard_getGlobalScoreCountAboveAndBelow")]
    public int AboveAndBelow { get; }

    [Export("nbCloudLeaderboard_getMyGlobalScore")]
    public Standing? Mine => Ranked(amongFriends: false).Find(standing => standing.IsMine);

    [Export("nbCloudLeaderboard_getMyFriendsScore")]
    public Standing? MineAmongFriends => FriendsList.Find(standing => standing.IsMine);

    [Export("nbCloudLeaderboard_getFriendsScoresR")]
    public List<Standing> FriendsList => Ranked(amongFriends: true);

    /// <summary>The top of the board, and the current user with their neighbours.</summary>
    [Export("nbCloudLeaderboard_getGlobalScoresR")]
    public IEnumerable<Standing> GlobalList
    {
        get
        {
            var ranked = Ranked(amongFriends: false);
            int mine = ranked.FindIndex(standing => standing.IsMine);
            return ranked.Where((_, place) => place < TopScores || mine >= 0 && Math.Abs(place - mine) <= AboveAndBelow);
        }
    }

    internal User Me => cloud.Machine.Users.Current;
    internal bool IsReachable => cloud.IsReachable;

    /// <summary>What is no finite number is ignored.</summary>
    [Export("nbCloudLeaderboard_setScore")]
    public void Set(double score, long context)
    {
        if (!double.IsFinite(score)) return;
        scores.Edit()[key] = new(score, context);
        cloud.Events.Cloud_OnLeaderboardUpdated(this);
    }

    [Export("nbCloudLeaderboard_incrementScore")]
    public void Increment(double by, long context) => Set((EntryOf(Me)?.Score ?? 0) + by, context);

    internal Leaderboards.Entry? EntryOf(User user) => scores.Of(user).GetValueOrDefault(key);

    internal List<Standing> Ranked(bool amongFriends) =>
    [
        .. cloud.Machine.Users.All
            .Where(user => EntryOf(user) is not null && (!amongFriends || user == Me || cloud.Friends.IsFriend(user)))
            .Select(user => StandingOf(user, amongFriends))
            .OrderByDescending(standing => standing.Score),
    ];

    Standing StandingOf(User user, bool amongFriends)
    {
        standings.TryAdd((user, amongFriends), new(this, user, amongFriends));
        return standings[(user, amongFriends)];
    }
}
