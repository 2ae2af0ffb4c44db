namespace Blueline.Platform;

/// <summary>
/// Each user's achievements and best scores; neither ever falls back. Names that the game has not set up are ignored.
/// </summary>
public sealed class SocialScores(LocalPlatform platform)
{
    internal sealed record Best(int Score, long Context);

    internal sealed class Feats
    {
        public Dictionary<string, int> Percents { get; set; } = [];
        public Dictionary<string, Best> Bests { get; set; } = [];
    }

    const int Complete = 100;

    // The game never gives a table back, so the latest are kept for it.
    const int KeptTables = 16;

    readonly PerUser<Feats> feats = platform.Machine.PerUser("feats", SocialJson.Default.Feats);
    readonly Queue<ScoreTable> tables = [];
    string?[] achievements = [];
    string?[] boards = [];

    /// <summary>The IDs are those of other services; here everything goes by its name.</summary>
    [Export("nmSocialServices_setupAchievements")]
    public void SetUpAchievements(string?[] names, string?[] ids) => achievements = names;

    [Export("nmSocialServices_setupLeaderboards")]
    public void SetUpBoards(string?[] names, string?[] ids) => boards = names;

    [Export("nbSocialScores_getAchievement")]
    public int PercentOf(string achievement) => feats.Value.Percents.GetValueOrDefault(achievement);

    [Export("nbSocialScores_setAchievement")]
    public void Advance(string achievement, int percent)
    {
        if (platform.Social.HasSignedOut) return;
        percent = Math.Min(percent, Complete);
        if (!achievements.Contains(achievement) || percent <= PercentOf(achievement)) return;
        feats.Edit().Percents[achievement] = percent;
        platform.Events.Social_OnAchievementProgress(ServiceType.Local, achievement, percent);
        if (percent == Complete) platform.Events.Social_OnAchievementComplete(ServiceType.Local, achievement);
    }

    [Export("nbSocialScores_setScore")]
    public void Post(string board, int score, long context)
    {
        if (platform.Social.HasSignedOut || !boards.Contains(board) || score < 0 || OwnBest(board)?.Score >= score) return;
        feats.Edit().Bests[board] = new(score, context);
    }

    [Export("nbSocialScores_getScore")]
    public int ScoreOn(string board) => OwnBest(board)?.Score ?? 0;

    [Export("nbSocialScores_getContext")]
    public long ContextOn(string board) => OwnBest(board)?.Context ?? 0;

    /// <summary>0 without a score.</summary>
    [Export("nbSocialScores_getRank")]
    public int RankOn(string board) => OwnBest(board) is { } best ? RankOf(best, Standings(board)) : 0;

    /// <summary>Rows count from 0, ranks from 1; equal scores share a rank.</summary>
    [Export("nbSocialScores_requestScoreTable")]
    public void RequestTable(ServiceType service, string board, int firstRow, int rowCount, Action<ScoreTable?> answer)
    {
        if (service != ServiceType.Local || !boards.Contains(board))
        {
            answer(null);
            return;
        }
        var standings = Standings(board);
        var table = new ScoreTable([.. standings.Skip(firstRow).Take(rowCount).Select(entry =>
            new ScoreTable.Row(RankOf(entry.Best, standings), entry.Best.Score, entry.Best.Context, entry.User.ShownName))]);
        tables.Enqueue(table);
        if (tables.Count > KeptTables) tables.Dequeue();
        answer(table);
    }

    /// <summary>One screen shows all.</summary>
    [Export("nbSocialScores_displayAchievements"), Export("nbSocialScores_displayLeaderboards")]
    public void Display() => platform.Events.Local_OnScoresScreenWanted();

    [Export("nbSocialScores_displayLeaderboard")]
    public void Display(string board)
    {
        if (boards.Contains(board)) Display();
    }

    static int RankOf(Best best, List<(User User, Best Best)> standings) =>
        1 + standings.Count(entry => entry.Best.Score > best.Score);

    Best? OwnBest(string board) => feats.Value.Bests.GetValueOrDefault(board);

    List<(User User, Best Best)> Standings(string board) =>
    [
        .. platform.Machine.Users.All.Where(user => feats.Of(user).Bests.ContainsKey(board))
            .Select(user => (User: user, Best: feats.Of(user).Bests[board]))
            .OrderByDescending(entry => entry.Best.Score),
    ];
}
