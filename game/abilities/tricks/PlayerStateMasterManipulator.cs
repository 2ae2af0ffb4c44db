namespace ZazovaZido;

/// <summary>Casts the spell.</summary>
public sealed class PlayerStateMasterManipulator : PlayerStateSpecialAbilityTargetPlayer<ArcadeSpecialAbilityMasterManipulator>
{
    public override AnimationState Animation => AnimationState.MasterManipulator;
}
