namespace ZazovaZido;

/// <summary>The pairing of the next arcade match, from which the two teams are made.</summary>
public sealed class ArcadeFixture
{
    /// <summary>No opponent may have this id.</summary>
    public const int HumanTeamID = 0;

    public int HomeTeamID, AwayTeamID;
    public bool HomeTeamIsHuman;

    /// <summary>The levels of the computer's players, the goalie first.</summary>
    public int[] Levels = new int[HockeyConstants.kTeamPlayerCount];

    public bool AwayTeamIsHuman { get => !HomeTeamIsHuman; set => HomeTeamIsHuman = !value; }

    static GameMode? ActiveMode => PlayerCollectionController.Instance?.ActiveGameMode;
    static FranchiseTeamInfo Club => FranchiseTeamManager.Instance!.GetFranchise().TeamInfo;

    public HockeyTeamData? GetGeneratedHomeTeamData() => GenerateTeamDataFromID(HomeTeamID);
    public HockeyTeamData? GetGeneratedAwayTeamData() => GenerateTeamDataFromID(AwayTeamID);

    /// <summary>A copy that the match may change; none for an id that is neither the human's nor an opponent's.</summary>
    public HockeyTeamData? GenerateTeamDataFromID(int teamID)
    {
        bool isHuman = IsTeamIDHuman(teamID);
        var source = isHuman ? PlayerCollectionController.Instance?.ActiveTeamData : GetSourceTeamData(teamID);
        if (source is null) return null;

        var team = isHuman ? GenerateHumanTeamDataFromSource(source) : GenerateTeamDataFromSource(source);
        team.GenerateHighestValues();
        return team;
    }

    public HockeyTeamData GenerateHumanTeamDataFromSource(HockeyTeamData source)
    {
        var team = source.Copy();
        team.TeamName = Club.TeamName ?? "";
        team.Abbreviation = Club.Abbreviation ?? "";
        team.Tier = ActiveMode!.Data.Tier;
        team.GenerateTeamPlayerData();
        SetupKits(team);
        return team;
    }

    public static void SetupKits(HockeyTeamData teamData) => Club.Dress(teamData);

    public bool IsTeamIDHuman(int teamID) => teamID == (HomeTeamIsHuman ? HomeTeamID : AwayTeamID);
    public bool DoTeamsExistYet() => ActiveMode is { EligibleTeams.teams.Length: > 0 };

    public HockeyTeamData? GetSourceTeamData(int teamID) =>
        DoTeamsExistYet() ? ActiveMode!.EligibleTeams.FindTeamById(teamID) as HockeyTeamData : null;

    public HockeyTeamData GenerateTeamDataFromSource(HockeyTeamData source)
    {
        var team = source.Copy();
        SetAIPlayerLevels(team);
        team.GenerateTeamPlayerData();
        return team;
    }

    public void SetAIPlayerLevels(HockeyTeamData generated)
    {
        for (int slot = 0; slot < generated.PlayerData.Length; slot++)
        {
            var player = (HockeyPlayerData)generated.PlayerData[slot].Copy();
            player.ArcadeAttributes.Level = Levels[slot];
            generated.ReplacePlayer(slot, player);
        }
    }
}
