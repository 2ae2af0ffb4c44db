namespace ZazovaZido;

/// <summary>The Zimbus 3000, which has settings but no state, and so is never offered.</summary>
public sealed class ArcadeSpecialAbilityZimbus3000 : ArcadeSpecialAbility
{
    public List<ArcadeSpecialAbilityLevelZimbus3000> Levels = [];
}

/// <summary>For how many seconds it would last at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelZimbus3000
{
    public float EffectDuration;
}
