using Nimbar.Cloud.CloudSaveData;
using static Nimbar.Cloud.CloudSaveData.DataObjectManager;

namespace ZazovaZido;

/// <summary>Writes down how each of the club's seasons ended.</summary>
public sealed class FranchiseLeagueHistory
{
    /// <summary>The club's row in one final table.</summary>
    [Serializable]
    public sealed class SeasonRecord
    {
        public int Season, Level, Tier, Position, TeamCount, Played, Won, OL, For, Against, Points;
    }

    /// <summary>What is stored: the oldest season first.</summary>
    [Serializable]
    public sealed class SaveData : IDataObject
    {
        public List<SeasonRecord> SeasonLog = [];

        public void InitialiseToDefaults(object? parentObject) => SeasonLog = [];
    }

    public const string kDefaultSaveDataName = "fl_history";

    public void LogSeason(int seasonNumber, int level, int tier, int numTeams, ClubLeagueTeam? leagueRow)
    {
        var row = leagueRow ?? new();
        GetOrCreateFullyManagedDataObject<SaveData>(kDefaultSaveDataName)?.SeasonLog.Add(new()
        {
            Season = seasonNumber, Level = level, Tier = tier, TeamCount = numTeams, Position = row.Position,
            Played = row.Played, Won = row.Wins, OL = row.OTLoss, For = row.For, Against = row.Against, Points = row.TablePoints,
        });
        SetModifiedFullyManagedDataObject<SaveData>(kDefaultSaveDataName);
    }
}
