namespace ZazovaZido;

/// <summary>The Zimbus 3000, which has settings but no state, and so is never offered.</summary>
public sealed class ArcadeSpecialAbilityZimbus3000 : ArcadeSpecialAbility
{
    public List<ArcadeSpecialAbilityLevelZimbus3000> Levels = [];
}
