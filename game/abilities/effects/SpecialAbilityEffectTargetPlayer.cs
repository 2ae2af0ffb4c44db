namespace ZazovaZido;

/// <summary>An effect that picks one opponent as it starts: the carrier, or else whoever is nearest to the puck.</summary>
public abstract class SpecialAbilityEffectTargetPlayer : SpecialAbilityEffectTarget
{
    public Player? TargetPlayer { get; protected set; }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        TargetPlayer = OpposingCarrier ?? GetOppositionPlayerClosestToPuck(null);
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        TargetPlayer = null;
    }
}
