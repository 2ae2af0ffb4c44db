namespace ZazovaZido;

/// <summary>What one level of a track pays.</summary>
public sealed class SeasonReward
{
    public required SeasonRewardExchange Exchange;

    /// <summary>The stars that its level needs in all.</summary>
    public ushort RewardStars;
    public int RewardAmount;

    /// <summary>The share of the track's value that it was made from.</summary>
    public float EquivalentValue;
}
