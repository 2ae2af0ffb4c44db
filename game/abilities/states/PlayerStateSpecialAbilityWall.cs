namespace ZazovaZido;

/// <summary>The state of an ability that raises a wall; the computer doesn't lock the puck into its own zone.</summary>
public abstract class PlayerStateSpecialAbilityWall<T> : PlayerStateSpecialAbilityTyped<T> where T : ArcadeSpecialAbilityWall
{
    public override float GetSpecialAbilityOpportunity() => PuckIsInOwnThird ? 0 : base.GetSpecialAbilityOpportunity();
}
