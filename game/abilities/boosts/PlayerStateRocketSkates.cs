namespace ZazovaZido;

/// <summary>Lights the rocket skates; the computer does so to carry the puck up the rink.</summary>
public sealed class PlayerStateRocketSkates : PlayerStateSpecialAbilityAttributes<ArcadeSpecialAbilityRocketSkates>
{
    public override AnimationState Animation => AnimationState.RocketSkates;

    public override float GetSpecialAbilityOpportunity() =>
        Match.PossessionPlayer == Player && !Player.CurrentRinkZone.InAttackingThird ? 1 : 0;
}
