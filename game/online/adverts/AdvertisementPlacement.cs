namespace ZazovaZido;

/// <summary>A place in the game at which adverts are shown. There are none yet, so no reward is ever announced.</summary>
public abstract class AdvertisementPlacement
{
    public enum AdRewardType { EconomyCurrency, EconomyItem, GameCustom }

    public abstract string PlacementName { get; }

    /// <summary>A watched advert has paid its reward: of which type, what, and how much.</summary>
    public static Event<AdvertisementPlacement, AdRewardType, string, int> RewardGivenEvent =>
        World.Shared<Event<AdvertisementPlacement, AdRewardType, string, int>>();
}
