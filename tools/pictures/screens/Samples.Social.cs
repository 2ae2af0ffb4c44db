using Blueline.Platform;
using Nimbar.Social;

namespace Blueline.Pictures;

// The screen of the local social service.
public static partial class Samples
{
    public static void Trophies(ScreenStage stage)
    {
        var scores = SocialServices.PrimaryScoresService!;
        var users = LocalPlatform.Current.Machine.Users;
        foreach (var (name, rating) in ((string, int)[])[("Marguerite", 91), ("Big Sven", 74), ("Pip", 58), ("Robin", 83)])
        {
            users.SwitchTo(users.Add(name));
            scores.GetLeaderboard(SocialInterface.kLeaderboardsRating).SetScore(rating, context: 0);
        }
        string[] earned = [SocialInterface.kAchievementWin, SocialInterface.kAchievementHatTrick, SocialInterface.kFantasy];
        foreach (string name in earned) scores.GetAchievement(name).CompleteAchievement();
        scores.GetAchievement(SocialInterface.kAchievementPromotion).PercentProgress = 60;
        NoTrophies(stage);
    }

    public static void NoTrophies(ScreenStage stage)
    {
        stage.Put(UiBuilding.Box("Nothing"));
        SocialServices.PrimaryScoresService!.Authenticate(userInitiated: true);
        SocialServices.PrimaryScoresService.DisplayAchievements();
    }
}
