namespace ZazovaZido;

/// <summary>
/// A player's shot power, check power and hit points under the modifiers of abilities, which last until play stops.
/// </summary>
public sealed class PlayerArcadeAttributes : Component
{
    /// <summary>One change of the three powers; whoever added it keeps it in order to remove it.</summary>
    public sealed class AttributeModifiers
    {
        public required Player Player;
        public float ShotPowerScale = 1, BodyCheckPowerScale = 1, HPScale = 1;
    }

    readonly List<AttributeModifiers> modifiers = [];
    Player player = null!;

    public float ScaledShotPower => player.playerData.ShotPower * Scale(static modifier => modifier.ShotPowerScale);
    public float ScaledBodyCheckPower =>
        player.playerData.BodyCheckPower * Scale(static modifier => modifier.BodyCheckPowerScale);
    public float ScaledHP => player.playerData.HP * HPScale;

    public float ShotPowerScale => player.IsGoalieOrExtra ? 1 : Scale(static modifier => modifier.ShotPowerScale);
    public float BodyCheckPowerScale => player.IsGoalieOrExtra ? 1 : Scale(static modifier => modifier.BodyCheckPowerScale);
    public float HPScale => Scale(static modifier => modifier.HPScale);

    public AttributeModifiers AddShotPowerModifier(float scale) => AddModifiers(scale, 1, 1, false);
    public AttributeModifiers AddBodyCheckPowerModifier(float scale) => AddModifiers(1, scale, 1, false);
    public AttributeModifiers AddHPModifier(float scale, bool rescaleEnergy) => AddModifiers(1, 1, scale, rescaleEnergy);
    public AttributeModifiers AddAllAttributesModifier(float scale, bool rescaleEnergy) =>
        AddModifiers(scale, scale, scale, rescaleEnergy);

    public AttributeModifiers AddModifiers(float shotPower, float bodyCheckPower, float hp, bool rescaleEnergy)
    {
        float fraction = player.EnergyNormalisedToScaledHP;
        modifiers.Add(new() { Player = player, ShotPowerScale = shotPower, BodyCheckPowerScale = bodyCheckPower, HPScale = hp });
        if (rescaleEnergy) player.energy.RescaleEnergyAfterHPScaleChange(fraction);
        return modifiers[^1];
    }

    /// <summary>The end of a weakening keeps the energy's fraction, the end of a boost its amount.</summary>
    public void RemoveModifiers(AttributeModifiers modifier)
    {
        float fraction = modifier.HPScale < 1 ? player.EnergyNormalisedToScaledHP : 0;
        modifiers.Remove(modifier);
        if (fraction > 0) player.energy.RescaleEnergyAfterHPScaleChange(fraction);
    }

    public void RemoveAllModifiers()
    {
        while (modifiers.Count > 0) RemoveModifiers(modifiers[0]);
    }

    protected override void Created() => player = Owner.Above<Player>()!;

    protected override void Started()
    {
        if (player.HasTeam) Listen(player.Match.StateManager.StateMachine[StatePaths.InPlay]!.OnExitState, RemoveAllModifiers);
    }

    /// <summary>Modifiers add up: 1.5 and 0.5 cancel.</summary>
    float Scale(Func<AttributeModifiers, float> scaleOf)
    {
        float scale = 1;
        foreach (var modifier in modifiers) scale += scaleOf(modifier) - 1;
        return scale;
    }
}
