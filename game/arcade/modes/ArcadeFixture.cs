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
