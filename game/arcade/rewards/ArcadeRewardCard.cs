namespace ZazovaZido;

/// <summary>The front of a card that can be picked.</summary>
public sealed class ArcadeRewardCard : Component
{
    /// <summary>The parent of its <see cref="ArcadeRewardInfo"/>.</summary>
    public required SceneObject RewardContainer;
    public required Image HeaderBackground;
    public required Text HeaderRewardName, HeaderRewardType, RewardAmount;

    /// <summary>Holds both of its sides, and fades them when another card has been picked.</summary>
    public CanvasGroup? Dimmer;
}
