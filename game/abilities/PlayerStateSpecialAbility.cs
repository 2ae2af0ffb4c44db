namespace ZazovaZido;

/// <summary>The state in which a skater performs his special ability.</summary>
public abstract class PlayerStateSpecialAbility : PlayerStateBase
{
    public abstract int TriggerParameterHash { get; }

    /// <summary>How much the computer wishes to use the ability now; 0 for not at all.</summary>
    public virtual float GetSpecialAbilityOpportunity() => 0;
    public virtual void ReleaseCharge() { }
}
