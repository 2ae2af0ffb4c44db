using Nimbar.Cloud.CloudSaveData;

namespace Championship;

/// <summary>Holds the championship that is being played.</summary>
public sealed class ChampionshipManager : Singleton<ChampionshipManager>
{
    /// <summary>A choice of team, as it is stored.</summary>
    [Serializable]
    public struct SelectionOneTeam
    {
        public int SelectedTeamId;
        public ChampConstants.MatchSpeed Speed;
    }

    public const string kUnknownTeamNameKey = "ClubTeam/TBD";

    /// <summary>One that is replaced is not saved.</summary>
    public ChampionshipBase? ActiveChampionship { get; set; }

    public static int GetGlobalRandom(int min, int inclusiveMax) => Rng.Range(min, inclusiveMax + 1);
    public static ITeamData? GetTeamDataById(int teamId) => Instance?.ActiveChampionship?.GetEligibleTeamById(teamId);
    public static string GetTeamName(int id) => GetTeamDataById(id)?.GetName() ?? kUnknownTeamNameKey;

    /// <summary>Completes the round, saves, and makes the next one ready.</summary>
    public void AdvanceTournament()
    {
        if (ActiveChampionship is not { } championship || championship.HasChampionshipEnded()) return;
        championship.OnRoundComplete();
        Log.Info("Save after match.");
        championship.Save();
        championship.MatchPrepare();
    }

    // It may be another user's now. This can happen during a match too, when there is no runner to hear of it.
    protected override void Established() => Listen(DataObjectManager.OnDataObjectsReloaded, () => ActiveChampionship = null);
}
