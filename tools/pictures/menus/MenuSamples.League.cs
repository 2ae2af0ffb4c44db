using Blueline.Tools;

namespace Blueline.Pictures;

// The club in its league.
public static partial class MenuSamples
{
    public static void ClubHub(ScreenStage stage)
    {
        MidSeason(stage);
        StoreScripts.Build("stadium_02", "seats_01");
        RewardPackSlotsManager.AddPack(Pack.PackType.Club, tier: 0);
        RewardPackSlotsManager.AddPack(Pack.PackType.Free, tier: 0);
        stage.Open(MenuNames.FranchiseHub);
    }

    public static void ClubSeasonEnd(ScreenStage stage)
    {
        ClubTrophy(stage);
        stage.Studio.Seconds(1);
        MenuNavigation.Instance!.PopupHideAll();
    }

    public static void ClubStandings(ScreenStage stage)
    {
        MidSeason(stage);
        stage.Open(MenuNames.Standings);
    }

    public static void ClubTrophy(ScreenStage stage)
    {
        MidSeason(stage);
        LeagueScripts.WinTheSeason();
        stage.Open(MenuNames.FranchiseHub);
    }

    public static void ClubChampions(ScreenStage stage)
    {
        MidSeason(stage);
        UserStatsAccessor.LogTrophyWon(position: 0, season: 30, leagueLevel: 30, HockeyConstants.kNumberOfTiers - 1);
        stage.Open(MenuNames.FranchiseHub);
        stage.Studio.Until(() => MenuNavigation.Instance!.GetCurrentMenu()?.Name == MenuNames.Champions);
    }

    public static void ClubTrophyRoom(ScreenStage stage)
    {
        stage.Start();
        foreach (var (season, (place, tier)) in (((int, int)[])[(0, 0), (1, 1), (0, 1), (0, 2), (1, 2), (1, 3)]).Index())
            UserStatsAccessor.LogTrophyWon(place, season, leagueLevel: season, tier);
        stage.Open(MenuNames.TrophyRoom);
    }

    static void MidSeason(ScreenStage stage)
    {
        stage.Start();
        LeagueScripts.BeginSeasonAt(level: 6);
        LeagueScripts.Enter("WWLWWW");
    }
}
