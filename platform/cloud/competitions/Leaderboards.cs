namespace Blueline.Platform.Cloud;

/// <summary>The cloud's leaderboards, on which the users of this computer meet.</summary>
public sealed class Leaderboards
{
    internal sealed record Entry(double Score, long Context);

    /// <summary>One user's entries, by board.</summary>
    internal sealed class Scores : Dictionary<string, Entry>;

    readonly Dictionary<string, Leaderboard> boards = [];

    internal Leaderboards(LocalCloud cloud, CloudTable table)
    {
        var scores = cloud.Machine.PerUser("leaderboards", CloudJson.Default.Scores);
        foreach (var (name, entry) in table.Leaderboards)
        {
            foreach (string? subName in entry.Members)
                boards[CloudTable.BoardKey(name, subName)] = new(cloud, scores, name, subName, entry);
        }
    }

    /// <summary>By a key that the table's check has found to exist.</summary>
    internal Leaderboard this[string key] => boards[key];

    [Export("cloudServices_getSingleLeaderboard")]
    public Leaderboard? Find(string name) => boards.GetValueOrDefault(name) is { IsSingle: true } board ? board : null;

    [Export("cloudServices_getCollectionLeaderboard")]
    public Leaderboard? Find(string name, string subName) => boards.GetValueOrDefault(CloudTable.BoardKey(name, subName));
}
