/*
 * Works out how long after the player leaves each notification is due, or null if it is not to
 * come. DelayOf picks the rule by type: some delays are read from a timer of the game, others are
 * the notification's own hours, given only if a condition holds. Schedule asks for them anew on
 * each leaving, and outside a trial it also drops delays that aren't positive.
 */
using static ZazovaZido.Notification;

namespace ZazovaZido;

// When each kind of news is due. What the present scene has no manager for is left out.
public sealed partial class NotificationHandler
{
    /// <summary>From here on a tier counts as nearly won.</summary>
    const int NearlyPromotedPercent = 60;
    /// <summary>
    /// Divides the hours of a shortened notification, so that 48 hours become 2.
    /// </summary>
    const int HoursInADay = 24;

    static Franchise? Club => FranchiseTeamManager.Instance?.GetFranchise();
    static GameMode? Mode => PlayerCollectionController.Instance?.ActiveGameMode;
    static SeasonPassEntry? NextSeason => SeasonPassController.Instance?.NextSeasonPassEntry;

    /// <summary>None for what is not to come.</summary>
    TimeSpan? DelayOf(Notification notification) => notification.Type switch
    {
        TriggerType.CardPack => WhenLongEnough(notification, RewardPackSlotsManager.FindTimerItem()?.RemainingDeliveryTime),
        TriggerType.DailyPackReadyToBeClaimed => null,
        TriggerType.UnfinishedDailyGoals =>
            WhenLongEnough(notification, TodayLeft(unfinished: true)) - TimeSpan.FromHours(notification.MinimumHours),
        TriggerType.FinishedDailyGoals => WhenLongEnough(notification, TodayLeft(unfinished: false)),
        TriggerType.CloseToPromotion => PlainIf(Mode?.GetCurrentProgressPercent() > NearlyPromotedPercent, notification),
        TriggerType.CloseToNoPromotion => PlainIf(
            Mode is { Data.Progress: not 0 } mode && mode.GetCurrentProgressPercent() <= NearlyPromotedPercent, notification),
        TriggerType.NewSeason => PlainIf(Mode is { Data.Progress: 0 }, notification),
        TriggerType.ShortTermRewardReady => FreeRewardsController.Instance is { HasShortTermRewardAvailable: false }
            ? FreeRewardsController.ShortTermCurrency.NextRegenerateTime
            : null,
        TriggerType.BuildingComplete => Club?.StadiumInfo.GetBuildItem() is { Length: > 0 } building
            ? EconomyController.Instance?.GetVirtualItem(building)?.RemainingDeliveryTime
            : null,
        TriggerType.NoBuildingInProgress => PlainIf(Club?.StadiumInfo.WasBuildingItem() == false, notification),
        TriggerType.EnergyRefreshed => EnergyController.Instance is { FullyCharged: false } energy
            ? WhenLongEnough(notification, energy.TotalRegenerationTimeUntilFull)
            : null,
        TriggerType.NewSeasonPass => NextSeason?.TimeUntilStart,
        _ => PlainDelay(notification),
    };

    /// <summary>
    /// Null without a manager, and also when today's goals are in the other state, so at most one
    /// of the two daily kinds gets a time.
    /// </summary>
    static TimeSpan? TodayLeft(bool unfinished) =>
        ObjectiveManager.Instance is { } objectives && objectives.Data.Daily.HasItemsToComplete() == unfinished
            ? objectives.GetDailyTimeRemaining()
            : null;

    /// <summary>
    /// The limit itself is not enough: with a minimum of 3 hours, exactly 3 gives null. A null
    /// delay fails the comparison and stays null, even in a trial, which lets short delays through.
    /// </summary>
    TimeSpan? WhenLongEnough(Notification notification, TimeSpan? delay) =>
        DebugStepTime || delay > TimeSpan.FromHours(notification.MinimumHours) ? delay : null;

    /// <summary>
    /// Callers compare through null-conditional access, so a missing manager makes the condition
    /// false and nothing comes.
    /// </summary>
    TimeSpan? PlainIf(bool holds, Notification notification) => holds ? PlainDelay(notification) : null;

    TimeSpan PlainDelay(Notification notification)
    {
        // A double, or the division below would cut off fractions of an hour.
        double hours = notification.TimeInHours;
        if (notification.FromStartTime)
        {
            double played = TimeSpan.FromSeconds(Time.RealNow - _sessionStarted).TotalHours;
            // Of 24 hours, 2 played leave 22; after 30 played the minimum is left. If that is 0
            // the delay is zero, and Schedule drops it outside a trial. The minimum has no effect
            // on a plain delay without FromStartTime.
            hours = Math.Max(hours - played, notification.MinimumHours);
        }
        return TimeSpan.FromHours(notification.ShortenTime ? hours / HoursInADay : hours);
    }
}
