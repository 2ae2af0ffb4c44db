using Championship;
using Nimbar.Cloud.CloudSaveData;
using static Championship.ChampConstants;

namespace ZazovaZido;

/// <summary>The league that the user's club plays season after season, a level higher after each promotion.</summary>
public sealed partial class FranchiseLeague(FranchiseLeagueDefinition definition) : HockeyChampionshipBase(definition)
{
    public enum FranchiseStatus { None, Created, NewSeason, SeasonReady, SeasonInProgress, SeasonEnded }

    /// <summary>What is stored.</summary>
    [Serializable]
    public sealed class ProgressData : IDataObject
    {
        public int UserTeamId = GameModeConstants.kUserTeamId;
        public int Level;

        /// <summary>The user's club first.</summary>
        public ChampionshipTeam[]? Teams;
        public LeagueStage<ClubLeagueTeam>? League;
        public FranchiseStatus Status;
        public int SeasonsPlayed, Difficulty;
        public MatchSpeed MatchSpeed;

        /// <summary>The club's, as <see cref="RivalForm"/> counts it from season to season.</summary>
        public int Form;

        public int DisplayLevel => Level + 1;

        /// <summary>A new one has them already.</summary>
        public void InitialiseToDefaults(object? parentObject) { }

        public void SetUpSeason(ChampionshipData definition, int[] teamIds, int timesToPlay)
        {
            Teams = [.. teamIds.Select(id => new ChampionshipTeam { TeamId = id })];
            League = new(definition, teamIds.Length, timesToPlay);
            League.SetStartingTeams(teamIds);
            League.BuildFixtureList();
            League.SortTable();
        }
    }

    /// <summary>The eligible team that stands for the club where there is none.</summary>
    public const int StandInTeamId = 1;

    public readonly FranchiseLeagueHistory History = new();

    readonly HeldRecord<ProgressData> record = new();

    /// <summary>The league that is being played, if that is one.</summary>
    public static FranchiseLeague? Active => ChampionshipManager.Instance?.ActiveChampionship as FranchiseLeague;

    public ProgressData SaveData => record.Data;
    public FranchiseLeagueDefinition Definition => GetSettings();

    /// <summary>The season is over, and the club among those who go up.</summary>
    public bool HasEarnedPromotion => SaveData.Status == FranchiseStatus.SeasonEnded
        && GetNumberOfPromotedTeams() < GetNumberOfTeams() && GetUserLeagueTeam()?.Position < GetNumberOfPromotedTeams();

    static Franchise? Club => FranchiseTeamManager.Instance?.GetFranchise();
    ChampionshipTeam[] Teams => SaveData.Teams ?? [];
    LeagueStage<ClubLeagueTeam>? Season => SaveData.League;

    /// <summary>None between two seasons.</summary>
    IEnumerable<Fixture> RoundFixtures => IsNonMatchStage() || Season?.HasEnded() != false ? [] : Season.FixturesOf(GetRound());

    public override FranchiseLeagueDefinition GetSettings() => (FranchiseLeagueDefinition)ChampionshipSettings;

    public override int GetUserTeamId() => GetTeamId(kUserTeamIndex);
    public override void SetUserTeamId(int team) { }
    public override int GetNumberOfTeams() => Teams.Length;
    public override int GetTeamId(int index) => GetTeam(index)?.TeamId ?? NoTeam;
    public override ChampionshipTeam? GetChampionshipTeamById(int teamId) => Array.Find(Teams, team => team.TeamId == teamId);
    public ChampionshipTeam? GetTeam(int index) => Teams.ElementAtOrDefault(index);
    public void SetTeamID(int index, int team) => GetTeam(index)?.SetTeamID(team);
    public void ResetPlayerSetupsForChampionship() => Array.ForEach(Teams, team => team.ResetPlayers());

    public override HockeyTeamData? GetOriginalTeamData(int teamId) =>
        base.GetOriginalTeamData(teamId == SaveData.UserTeamId ? StandInTeamId : teamId);

    public override HockeyTeamData? GetTeamData(int teamId) =>
        teamId == SaveData.UserTeamId && FranchiseTeamManager.Instance is { } manager
            ? manager.GetTeamData()
            : GetOriginalTeamData(teamId);

    public override string GetTeamName(int teamId) =>
        teamId == SaveData.UserTeamId && Club is { } club ? club.TeamInfo.TeamName ?? "" : base.GetTeamName(teamId);

    public override int GetNumberOfGroups() => 1;
    public override int GetNumberOfRounds() => Season?.GetNumberOfRounds() ?? 0;
    public override int GetRound() => Season?.GetCurrentRound() ?? base.GetRound();
    public override int GetNumberOfFixturesForRound(int round) => Season?.GetFixturesForRound(round) ?? 0;
    public override League<ClubLeagueTeam>? GetLeague(int group) => Season?.LeagueTable;
    public override Fixture? GetFixture(int round, int row) => Season?.GetFixture(round, row);
    public override Fixture? GetFixture(int index) => FixtureAt(index, RoundFixtures);
    public override Fixture? GetUserFixture() => GetFixture(kUserMatchResult);
    public int GetMatchPlayCount() => RoundFixtures.Count();

    // One season follows another, so the league as a whole neither ends nor is won.
    public override int GetChampStage() => (int)ChampionshipStatus.NotStarted;
    public override bool HasChampionshipEnded() => false;
    public override bool DidWin() => false;
    public override RoundType GetCurrentRoundType() => Season?.HasEnded() == false ? RoundType.Match : RoundType.SeasonEnded;

    public override bool IsNonMatchStage() =>
        SaveData.Status is FranchiseStatus.Created or FranchiseStatus.NewSeason or FranchiseStatus.SeasonEnded;

    public int GetNumberOfPromotedTeams() => Definition.NumberPromoted;
    public int GetWinner() => Season?.GetFinishingTeams()[0] ?? NoTeam;
    public ClubLeagueTeam? GetUserLeagueTeam() => Season?.LeagueTable.FindTeamById(GetUserTeamId());

    /// <summary>It is the last round, and the team is on course for promotion.</summary>
    public bool IsImportantMatchForTeam(int teamId) =>
        GetRound() + 1 == GetNumberOfRounds() && Season?.LeagueTable.FindTeamById(teamId) is { } row
        && row.Position < GetNumberOfPromotedTeams() && Season.GetRow(GetNumberOfPromotedTeams())?.TablePoints < row.TablePoints;

    public override string GetLeagueName(int group, string? nameTerm)
    {
        if (Localisation.Find(nameTerm ?? "Standings/LeagueLevelTierName") is not { Length: > 0 } name)
            return base.GetLeagueName(group, nameTerm);
        string level = $"{SaveData.DisplayLevel}";
        return name.Replace("{NUM}", level).Replace("{LEVNUM}", level).Replace("{TIERNUM}", TierName(Club?.Data.Tier ?? 0));
    }

    public static string TierName(int tier) => Localisation.Get($"Standings/Tier{tier + 1}Name");

    public override void OnLoaded() => Season?.OnLoaded();

    /// <summary>False also for a damaged record. A new league is then founded at whatever level it still holds.</summary>
    public override bool Load(string? filename = null)
    {
        bool exists = record.Load(filename ?? ChampionshipSettings.SaveFileName);
        Log.Info(exists ? "Franchise league loaded" : "Franchise league does not exist");
        ReplaceMissingTeams();
        OnLoaded();
        return exists && Teams is not [] && Season is not null;
    }

    public override bool Save(string? filename = null) => record.Save(reload: () => Load(filename));
    public override bool Delete(string? filename = null) => record.Delete();

    /// <summary>
    /// Where an update has taken a team out of the game, one of the league's tier plays on in its place. Until that is saved,
    /// it is the same one at every load.
    /// </summary>
    void ReplaceMissingTeams()
    {
        int tier = Definition.FindProgressionDataForLevel(SaveData.Level)?.Tier ?? 0;
        foreach (var team in Teams)
        {
            if (team.TeamId == SaveData.UserTeamId || Definition.GetEligibleTeamById(team.TeamId) is not null) continue;
            var successor = Definition.EligibleTeams.Teams.Where(other => GetChampionshipTeamById(other.TeamId) is null)
                .MinBy(other => Math.Abs(other.Tier - tier));
            if (successor is null) return;
            Season?.ReplaceTeam(team.TeamId, successor.TeamId);
            team.SetTeamID(successor.TeamId);
        }
    }
}
