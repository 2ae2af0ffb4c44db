namespace ZazovaZido;

/// <summary>Shuts the visor; the computer does so with the puck.</summary>
public sealed class PlayerStateTisButAFleshWound : PlayerStateSpecialAbilityAttributes<ArcadeSpecialAbilityTisButAFleshWound>
{
    public override AnimationState Animation => AnimationState.TisButAFleshWound;

    public override float GetSpecialAbilityOpportunity() => Match.PossessionPlayer == Player ? 1 : 0;
}
