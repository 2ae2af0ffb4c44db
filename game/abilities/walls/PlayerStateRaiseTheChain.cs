namespace ZazovaZido;

/// <summary>Hauls up the chain.</summary>
public sealed class PlayerStateRaiseTheChain : PlayerStateSpecialAbilityWall<ArcadeSpecialAbilityRaiseTheChain>
{
    public override AnimationState Animation => AnimationState.RaiseTheChain;
}
