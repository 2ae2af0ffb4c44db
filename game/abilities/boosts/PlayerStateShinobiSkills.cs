namespace ZazovaZido;

/// <summary>Vanishes in a puff of smoke.</summary>
public sealed class PlayerStateShinobiSkills : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityShinobiSkills>
{
    public override AnimationState Animation => AnimationState.ShinobiSkills;
}
