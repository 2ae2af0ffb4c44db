using static ZazovaZido.Notification;

namespace Blueline.Content;

/// <summary>What the game has to tell a player who is away. Of the three about the ladder, only one can be true.</summary>
static class News
{
    const int Day = 24;

    public static readonly List<Notification> All =
    [
        new("energy", TriggerType.EnergyRefreshed, "Notifications/Energy"),
        new("pack", TriggerType.CardPack, "Notifications/CardPack"),
        new("reward", TriggerType.ShortTermRewardReady, "Notifications/FreeReward"),
        new("building", TriggerType.BuildingComplete, "Notifications/Building"),
        new("last-objectives", TriggerType.UnfinishedDailyGoals, "Notifications/LastObjectives") { MinimumHours = 2 },
        new("new-objectives", TriggerType.FinishedDailyGoals, "Notifications/NewObjectives"),
        new("tier-begins", TriggerType.NewSeason, "Notifications/TierBegins") { TimeInHours = Day },
        new("tier-goes-on", TriggerType.CloseToNoPromotion, "Notifications/TierGoesOn") { TimeInHours = Day },
        new("tier-ends", TriggerType.CloseToPromotion, "Notifications/TierEnds") { TimeInHours = Day },
        new("idle-builders", TriggerType.NoBuildingInProgress, "Notifications/IdleBuilders") { TimeInHours = 2 * Day },
        new("season", TriggerType.NewSeasonPass, "Notifications/Season"),
        new("quiet-rink", TriggerType.Always, "Notifications/QuietRink") { TimeInHours = 4 * Day },
    ];
}
