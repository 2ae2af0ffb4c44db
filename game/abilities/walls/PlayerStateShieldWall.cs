namespace ZazovaZido;

/// <summary>Calls down the shield wall.</summary>
public sealed class PlayerStateShieldWall : PlayerStateSpecialAbilityWall<ArcadeSpecialAbilityShieldWall>
{
    public override AnimationState Animation => AnimationState.ShieldWall;
}
