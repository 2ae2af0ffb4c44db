namespace ZazovaZido;

/// <summary>A message that may follow the player when he leaves the game.</summary>
/// <param name="Id">The name under which the desktop knows it.</param>
/// <param name="Message">A term. Its text may hold the club's name, the next season's and that of the building in progress.</param>
public sealed record Notification(string Id, Notification.TriggerType Type, string Message)
{
    /// <summary>What has to be so, and from that the moment. Those that don't say so come after their hours.</summary>
    public enum TriggerType
    {
        Always,

        /// <summary>A pack has unlocked.</summary>
        CardPack,

        /// <summary>Never comes.</summary>
        DailyPackReadyToBeClaimed,

        /// <summary>The least hours before today's objectives run out.</summary>
        UnfinishedDailyGoals,

        /// <summary>All of today's objectives are done, and new ones are there.</summary>
        FinishedDailyGoals,

        /// <summary>The better part of a tier's levels is won.</summary>
        CloseToPromotion,
        CloseToWinning,

        /// <summary>A tier has been begun.</summary>
        CloseToNoPromotion,

        /// <summary>A tier has yet to be begun.</summary>
        NewSeason,

        /// <summary>The small free reward is back.</summary>
        ShortTermRewardReady,
        BuildingComplete,
        NoBuildingInProgress,
        EnergyRefreshed,

        /// <summary>The next season of the pass begins.</summary>
        NewSeasonPass,
    }

    public int TimeInHours { get; init; }

    /// <summary>What the player has just played counts towards the hours.</summary>
    public bool FromStartTime { get; init; }

    /// <summary>It comes no earlier, or not at all.</summary>
    public int MinimumHours { get; init; }

    /// <summary>For a trial: the hours of a day pass in one.</summary>
    public bool ShortenTime { get; init; }
}
