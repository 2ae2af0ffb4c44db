using static ZazovaZido.AdvertisementPlacement;

namespace Blueline.Content;

/// <summary>Sets up the adverts: who provides them, who asks for consent, and where and how often they are offered.</summary>
public static class AdvertContent
{
    public const string EnergyPlacement = "EnergyReward";

    const int Minute = 60, Hour = 60 * Minute, NoLimit = 0;

    public static void Start()
    {
        World.Spawn(New("Usage", new ClientSideMetricsController()));
        World.Spawn(New("Consent", new GDPRConsentController
        {
            GdprPopupTemplate = new(ConsentScreen.Build),
            LocationService = OnlineSettings.Current.LocationService,
            AccessKey = OnlineSettings.Current.LocationAccessKey,
        }));
        var network = new LocalAdNetwork { SpotTemplate = new(AdvertScreen.Build) };
        var provider = new AdProviderAdMob { Network = network };
        World.Spawn(New("Adverts", [network, provider, new AdvertisementController(), .. Placements()]));
    }

    static IEnumerable<SceneObject> Placements() =>
    [
        Interstitial(),
        Rewarded(new() { Identifier = ArcadeRewardSelect.kAdvertisementPlacementName, WatchLimitPerCoreLoop = true }, aDay: 5),
        Rewarded(new() { Identifier = EnergyPlacement, MinSecondsBetweenWatches = 5 * Minute }, aDay: 4,
            CurrencyNames.Energy, EnergyController.kBottleCapacity),

        // The store promises it for the end of the pause, which a limit by the day may outlast.
        Rewarded(new() { Identifier = DailyBonusReadyPopup.PlacementName, MinSecondsBetweenWatches = 20 * Hour }, NoLimit),

        // These are offered once a day, which may be over when the advert is watched.
        Rewarded(new() { Identifier = DailyRewardsController.kAdvertisementPlacementName }, NoLimit),
        Rewarded(new() { Identifier = DailyRewardScreens.SpecialPackPlacement }, NoLimit),

        // The free rewards keep their own count.
        Rewarded(new() { Identifier = FreeRewardShortTerm.PlacementName }, NoLimit),
        .. RewardsFront.FreeRows.Select((_, row) => Rewarded(new() { Identifier = FreeRewardRow.PlacementOf(row) }, NoLimit)),
    ];

    static SceneObject Interstitial()
    {
        var limiter = new AdWatchLimiterInterstitial { MinMinutesBetweenInterstitials = 15, TargetImpressionsPerDay = 2 };
        const string Name = MatchLoader.kInterstitialPlacementName;
        return New(Name, limiter, new AdvertisementPlacement { PlacementName = Name, InterstitialAdWatchLimiter = limiter });
    }

    /// <summary>It has its limiter's name. So has its reward if that is no currency: the screen that offers it pays.</summary>
    static SceneObject Rewarded(AdWatchLimiterRewarded limiter, int aDay, string? currency = null, int amount = 0)
    {
        limiter.DailyWatchLimit = limiter.DailyWatchLimitForPayers = aDay;
        return New(limiter.Identifier, limiter, new AdvertisementPlacement
        {
            PlacementName = limiter.Identifier, IsRewarded = true, RewardedAdWatchLimiter = limiter,
            RewardType = currency is null ? AdRewardType.GameCustom : AdRewardType.EconomyCurrency,
            RewardIdentifier = currency ?? limiter.Identifier, RewardAmount = amount,
        });
    }
}
