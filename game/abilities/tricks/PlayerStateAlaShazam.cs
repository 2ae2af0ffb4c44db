namespace ZazovaZido;

/// <summary>Waves the wand.</summary>
public sealed class PlayerStateAlaShazam : PlayerStateSpecialAbilityTargetPlayer<ArcadeSpecialAbilityAlaShazam>
{
    public override AnimationState Animation => AnimationState.AlaShazam;
}
