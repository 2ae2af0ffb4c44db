namespace ZazovaZido;

/// <summary>Lights the rockets.</summary>
public sealed class PlayerStateFestivalFireworks : PlayerStateSpecialAbilityTargetPlayers<ArcadeSpecialAbilityFestivalFireworks>
{
    public override AnimationState Animation => AnimationState.FestivalFireworks;
}
