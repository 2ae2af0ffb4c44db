using Blueline.Tools;
using Nimbar.Social;

namespace Blueline.Pictures;

// The season's screen in each theme, and its popups.
public static partial class MenuSamples
{
    public static void SeasonRewards(ScreenStage stage) => OpenSeason(stage, "NorthernLights", stars: 16, elite: false);
    public static void SeasonRewardsElite(ScreenStage stage) => OpenSeason(stage, "HighTide", stars: 33, elite: true);
    public static void SeasonRewardsDone(ScreenStage stage) => OpenSeason(stage, "GrandCarnival", stars: 160, elite: true);

    public static void SeasonDaily(ScreenStage stage)
    {
        stage.Start(() =>
        {
            SeasonScripts.MoveTo("StarVoyage");
            ObjectiveScripts.HalfADay();
        });
        stage.Open<ArcadeSeasonProgress>().SimpleToggleObjectives.IsOn = true;
    }

    public static void SeasonWeekly(ScreenStage stage)
    {
        SeasonDaily(stage);
        stage.Find<ArcadeSeasonProgress>().SimpleToggleLongTermObjectives.IsOn = true;
    }

    public static void SeasonLeaderboard(ScreenStage stage)
    {
        SeasonDaily(stage);
        SocialServices.PrimaryScoresService!.GetLeaderboard(SocialInterface.kLeaderboardsRating).SetScore(score: 455, context: 0);
        stage.Find<ArcadeSeasonProgress>().SimpleToggleLeaderboard.IsOn = true;
    }

    public static void SeasonStart(ScreenStage stage)
    {
        stage.Start(() => SeasonScripts.MoveTo("StarVoyage"));
        stage.Open<ArcadeSeasonStartPopup>();
    }

    public static void SeasonComplete(ScreenStage stage)
    {
        OpenSeason(stage, "HighTide", stars: 96, elite: false);
        stage.Find<ArcadeSeasonCompletePopup>().SeasonPassEntry = SeasonPassController.Instance!.CurrentSeasonPassEntry;
        stage.Open<ArcadeSeasonCompletePopup>();
    }

    public static void SeasonPass(ScreenStage stage)
    {
        OpenSeason(stage, "GrandCarnival", stars: 16, elite: false);
        stage.Find<ArcadeSeasonProgress>().OnSeasonPassButtonClick();
    }

    public static void SeasonPassReceived(ScreenStage stage)
    {
        SeasonPass(stage);
        EconomyController.Instance!.GetPucksCurrency()!.AwardCurrency(1000, applyMultiplier: false);
        stage.Find<ArcadeSeasonPassPurchasePopup>().BuyElitePlusPass();
    }

    public static void SeasonStars(ScreenStage stage)
    {
        SeasonRewards(stage);
        stage.Find<ArcadeSeasonProgress>().OnBonusLevelsButtonClick();
    }

    public static void SeasonCollected(ScreenStage stage)
    {
        OpenSeason(stage, "StarVoyage", stars: 0, elite: true);
        SeasonPassController.Instance!.AddRewardStars(160);
        stage.Find<ArcadeSeasonProgress>().OnRewardAllUnclaimedButtonClick();
    }

    /// <summary>All but the last few stars have been cashed in.</summary>
    static void OpenSeason(ScreenStage stage, string theme, int stars, bool elite)
    {
        const int FreshStars = 7;
        stage.Start(() => SeasonScripts.MoveTo(theme));
        stage.Find<ArcadeSeasonProgress>().ForceShowRewards = true;
        stage.Open(MenuNames.SeasonProgress);
        var seasons = SeasonPassController.Instance!;
        seasons.CurrentSeasonProgressData!.EliteTrackUnlocked = elite;
        seasons.AddRewardStars(stars - FreshStars);
        seasons.ClaimCurrentSeasonUnclaimedRewards();
        seasons.AddRewardStars(Math.Min(stars, FreshStars));
    }
}
