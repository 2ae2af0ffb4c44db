namespace ZazovaZido;

/// <summary>An effect that scales players' powers until it ends, which it does when its user's energy is gone.</summary>
public abstract class SpecialAbilityEffectAttributes : SpecialAbilityEffect
{
    readonly List<PlayerArcadeAttributes.AttributeModifiers> modifiers = [];

    /// <summary>His bar stays as full as it was, and then gains a share of the raised hit points.</summary>
    protected void SetupEnergyAndModifiers(Player targetPlayer, float attributeScale, float initialEnergyBoost, bool onlyModifyHP)
    {
        var energy = targetPlayer.energy;
        float fraction = energy.EnergyNormalisedToScaledHP;
        SetupModifiers(targetPlayer, attributeScale, onlyModifyHP);
        float topUp = fraction * energy.ScaledHP - energy.Energy;
        if (topUp > 0) energy.AddEnergy(topUp, targetPlayer, fromRegen: false);
        energy.AddEnergy(energy.ScaledHP * initialEnergyBoost, null, fromRegen: false);
    }

    protected void SetupModifiers(Player targetPlayer, float attributeScale, bool onlyModifyHP) => modifiers.Add(onlyModifyHP
        ? targetPlayer.arcadeAttributes.AddHPModifier(attributeScale, rescaleEnergy: false)
        : targetPlayer.arcadeAttributes.AddAllAttributesModifier(attributeScale, rescaleEnergy: false));

    protected void EndAllModifiers()
    {
        foreach (var modifier in modifiers) modifier.Player.arcadeAttributes.RemoveModifiers(modifier);
        modifiers.Clear();
    }

    protected override void OnEnergyEmptied(Player player, Player? source)
    {
        if (player == Player && Active) EndEffect();
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        EndAllModifiers();
    }
}
