namespace Blueline.Content;

/// <summary>The menus of the front end. The statistics know them by these names too.</summary>
public static class MenuNames
{
    public const string Hub = "ArcadeHUB";
    public const string ClubEditor = "EditTeamInfo";
    public const string ModeSelect = "ArcadeModeSelect";
    public const string TeamSelect = "ArcadeTeamSelect";
    public const string LevelProgression = "ArcadeLevelProgression";
    public const string OpponentSelect = "ArcadeOpponentSelect";
    public const string RewardSelect = "ArcadeRewardSelect";
    public const string Roster = "ArcadeRoster";
    public const string PlayerUpgrade = "ArcadePlayerUpgrade";
    public const string Champions = "Champions";
    public const string SeasonProgress = "ArcadeSeasonProgress";
    public const string FranchiseHub = "FranchiseHub";
    public const string TeamManagement = "TeamManagement";
    public const string Standings = "Standings";
    public const string TrophyRoom = "TrophyRoom";
    public const string Store = "Store";
    public const string StoreArena = "StoreArena";
}
