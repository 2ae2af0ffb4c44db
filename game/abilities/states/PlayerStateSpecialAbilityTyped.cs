namespace ZazovaZido;

/// <summary>The state of the one ability whose settings are a <typeparamref name="T"/>; that is how the two are paired.</summary>
public abstract class PlayerStateSpecialAbilityTyped<T> : PlayerStateSpecialAbility where T : ArcadeSpecialAbility
{
    public new T SpecialAbilityData => (T)base.SpecialAbilityData;
}
