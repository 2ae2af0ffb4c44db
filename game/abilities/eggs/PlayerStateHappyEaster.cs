namespace ZazovaZido;

/// <summary>Throws the eggs.</summary>
public sealed class PlayerStateHappyEaster : PlayerStateSpecialAbilityTargetPlayers<ArcadeSpecialAbilityHappyEaster>
{
    public override AnimationState Animation => AnimationState.HappyEaster;
}
