namespace ZazovaZido;

/// <summary>Sends the parrot for the puck.</summary>
public sealed class PlayerStatePrettyPollyStrikesAgain
    : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityPrettyPollyStrikesAgain>
{
    public override AnimationState Animation => AnimationState.PrettyPollyStrikesAgain;

    /// <summary>The computer does not spoil a shot of its own.</summary>
    public override float GetSpecialAbilityOpportunity() => OwnShotIsInFlight ? 0 : 1;
}
