namespace Blueline.Content;

/// <summary>Registers the arcade's tiers, opponents, game modes, seasons and objectives.</summary>
public static class ArcadeContent
{
    const string ClubTeamName = "ArcadeClubTeam";

    public static GameModeTierData Tiers => Assets.Require<GameModeTierData>(TierTable.Name);
    public static StrengthTable.Strength Strength => Assets.Require<StrengthTable.Strength>(StrengthTable.Name);
    public static TeamList Opponents => Assets.Require<TeamList>(OpponentTable.Name);
    public static GameModeDefinition[] Modes => Assets.Require<GameModeDefinition[]>(GameModeTable.Name);
    public static SeasonPassCollection Seasons => Assets.Require<SeasonPassCollection>(SeasonTable.Name);
    public static ObjectiveDefinition[] Objectives => Assets.Require<ObjectiveDefinition[]>(ObjectiveTable.Name);

    /// <summary>The player's team before it is given his squad, and his club's name and colours.</summary>
    public static HockeyTeamData ClubTeam => Assets.Require<HockeyTeamData>(ClubTeamName);

    public static void Register()
    {
        Assets.Add(TierTable.Name, TierTable.Read);
        Assets.Add(StrengthTable.Name, StrengthTable.Read);
        Assets.Add(OpponentTable.Name, OpponentTable.Read);
        Assets.Add(GameModeTable.Name, GameModeTable.Read);
        Assets.Add(SeasonTable.Name, SeasonTable.Read);
        Assets.Add(ObjectiveTable.Name, ObjectiveTable.Read);
        Assets.Add(ClubTeamName, BuildClubTeam);
    }

    static HockeyTeamData BuildClubTeam() => new()
    {
        Name = ClubTeamName, TeamId = ArcadeFixture.HumanTeamID, Kits = [ClubContent.Kit(), ClubContent.Kit()],
        Flag = ClubContent.Flag,
        PlayerData = [.. CollectionContent.Cast.Players.Take(HockeyConstants.kTeamPlayerCount)],
    };
}
