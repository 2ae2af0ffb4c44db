using Nimbar.Cloud;

namespace Blueline.Tools;

/// <summary>Prepares a profile's daily and free rewards, for tests, pictures and the bench.</summary>
public static class RewardScripts
{
    /// <summary>None offers itself, however far the clock is moved.</summary>
    public static void SkipOffers()
    {
        SetLastOffered(int.MaxValue);
        DailyBonusReadyPopup.ShowDailyBonusReadyPopupWhenReady = false;
    }

    /// <summary>They offer themselves today, and on each day after.</summary>
    public static void ExpectOffers() => SetLastOffered(CloudServices.DaysSinceInstall - 1);

    static void SetLastOffered(int day)
    {
        var daily = FrontEndScripts.Manager<DailyRewardsController>();
        daily.Data.DaysLastSeen = day;
        daily.Save();
        var free = FreeRewardsController.Instance!;
        free.Progress.DaysSinceInstallWhenPopupLastShown = day;
        free.Progress.DailySpecialPackPopupLastShown = day;
        free.Save();
    }
}
