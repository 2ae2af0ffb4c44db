/*
 * Plays the special shots and the abilities that strengthen the caster himself, and compares what
 * they do with the numbers of their level. The shot tests use the staged scene of Power, with
 * opponents on the ice to be hit. The others go through Alone, which removes the opposing skaters
 * so that nothing disturbs the timing. Values such as size, speed and visor rotation are read
 * before Fire, because afterwards they are already altered.
 */
using Blueline.Tools;

namespace Blueline.Tests;

public class ShotAndBoostTests
{
    [Theory, InlineData("Howitzer", true), InlineData("RainbowShot", false)]
    public void OnlyTheRainbowPassesThroughASkater(string ability, bool hurts)
    {
        var power = new Power(ability).Fire().UntilAction();
        var puck = power.Match.Puck;
        Assert.Equal(PuckShot.ShotTypes.Special, puck.Shot.ShotType);
        // Puts the opponent 2.5 ahead of the puck on its own line of flight, so the shot has to
        // meet him. Normalising the velocity keeps that distance the same at whatever speed the
        // puck flies.
        AbilityScripts.Place(power.Opponent, puck.RinkPosition + puck.GetRinkVelocity().Normalized() * 2.5f);
        float energy = power.Opponent.Energy, goalies = power.OpposingGoalie.Energy;
        power.Match.Until(() => !puck.Shot.InProgress);
        Assert.Equal(hurts, power.Opponent.Energy < energy);
        // For the rainbow it is not enough that the skater is spared: it must also reach the
        // goalie, cost him energy and clear its flag.
        if (!hurts) Assert.True(power.OpposingGoalie.Energy < goalies && !power.Ability.RainbowShotActive);
    }

    [Fact]
    public void TheSuperShotsBlastHurtsThoseNearButNotTheShooter()
    {
        var power = new Power("SuperPowerShot").Fire();
        var bystander = power.Caster.team.OpposingTeam.GetActivePlayer(PlayerPosition.LeftWing)!;
        power.UntilAction().UntilFinish();
        Assert.True(bystander.EnergyNormalisedToScaledHP < 1);
        Assert.Equal(1, power.Caster.EnergyNormalisedToScaledHP);
    }

    [Fact]
    public void RocketSkatesLaunchHimAndKeepHimFastWithHisVisorDownForTheirTime()
    {
        var power = Alone("RocketSkates");
        // Index 0 matches the level that Power equips when none is given.
        var level = ((ArcadeSpecialAbilityRocketSkates)power.Ability.ArcadeSpecialAbility!).SpecificLevels[0];
        var visor = power.Caster.Owner.Named("trickster_racingdriver_male_visor_bone")!;
        var raised = visor.LocalRotation;
        float sprint = power.Caster.GetSprintSpeed(1);
        power.Fire().UntilAction();
        Assert.Equal(sprint, power.Caster.Motion.CurrentVelocityVector.Length(), 0.3f);

        // This wait ends 0.2 seconds before the buff does and the next one 0.2 seconds after, so
        // together they pin its end down from both sides.
        power.Match.For(level.BuffDuration - 0.2f);
        Assert.Equal(level.BuffAmount, power.Caster.speedModifiers.CurrentScale);
        Assert.NotEqual(raised, visor.LocalRotation);
        power.Match.For(0.4f);
        Assert.Equal((1, false), (power.Caster.speedModifiers.CurrentScale, power.Ability.RocketSkatesEffectActive));
    }

    [Fact]
    public void TheComputerLooksForAVanishedSkaterAroundHerAndSheGetsHerStickBackFirst()
    {
        var power = Alone("ShinobiSkills").Fire();
        Assert.False(power.Caster.Stick!.ActiveSelf);
        // Brings the effect's own clock to π/2 seconds, however long the action and the finish
        // took. At that moment the false position that misleads the computer is expected close to
        // (6, 0) from her.
        power.UntilAction().UntilFinish().Match.For(MathF.PI / 2 - power.Effect.Elapsed);
        Assert.True(power.Caster.Stick.ActiveSelf && power.Ability.ShinobiSkillsEffectActive);
        var offset = ((SpecialAbilityEffectShinobiSkills)power.Effect).InvisiblePositionOffset;
        Assert.InRange(Vector2.Distance(new(6, 0), offset), 0, 0.2f);
    }

    [Fact]
    public void TheShoutMakesAGiantUntilAFullBarHasRunOutInItsDuration()
    {
        var power = Alone("MightyShout");
        var level = ((ArcadeSpecialAbilityMightyShout)power.Ability.ArcadeSpecialAbility!).SpecificLevels[0];
        var skeleton = power.Caster.Owner.Child(PlayerBones.Root)!;
        float size = skeleton.LocalScale.X;
        power.Fire().UntilAction().UntilFinish();
        Assert.Equal(level.BuffAmount, power.Caster.arcadeAttributes.ShotPowerScale, 0.001f);
        Assert.True(skeleton.LocalScale.X > 1.3f * size);

        power.Match.Until(() => !power.Effect.Active).For(1);
        // Another second has passed since the effect ended, in which the skeleton can shrink back.
        // Elapsed still has to equal the duration, so it must have stopped with the effect.
        Assert.Equal(level.BuffDuration, power.Effect.Elapsed, 0.1f);
        Assert.Equal((1, size), (power.Caster.arcadeAttributes.ShotPowerScale, skeleton.LocalScale.X));
    }

    [Fact]
    public void ArmourKeepsHisShareOfEnergyAndThrowsAChecksDamageBack()
    {
        var power = Alone("TisButAFleshWound").Fire();
        var level = ((ArcadeSpecialAbilityTisButAFleshWound)power.Ability.ArcadeSpecialAbility!).SpecificLevels[0];
        power.Caster.energy.SetEnergy(0.4f * power.Caster.energy.ScaledHP, null, fromRegen: true);
        power.UntilAction();
        // The boost is added to the share he had, not to a full bar: with 0.4 left and a boost of
        // 0.2 he would stand at 0.6.
        Assert.Equal(0.4f + level.InitialEnergyBoost, power.Caster.EnergyNormalisedToScaledHP, 0.04f);
        Assert.Equal(1, power.Caster.arcadeAttributes.ShotPowerScale);

        power.UntilFinish().Match.OnBodyCheckHitInRange.Raise(power.Opponent, power.Caster);
        // False means that the check was refused, so he keeps skating while the opponent who threw
        // it loses energy.
        Assert.False(power.Caster.stateManager.StartBodyChecked(power.Opponent, keepPuck: false, 1));
        Assert.True(power.Opponent.EnergyNormalisedToScaledHP < 1);
    }

    /// <summary>The human holds the puck and touches nothing, and the opposing skaters stand beside the rink.</summary>
    static Power Alone(string ability)
    {
        var power = new Power(ability, options: Hands.HumanAtHome);
        // With exceptCenter false the centre goes as well, and he is the one Power calls the
        // Opponent.
        power.Caster.team.OpposingTeam.DebugDisableToggle(exceptCenter: false);
        AbilityScripts.Stage(power.Caster, metresBeforeGoal: 45);
        return power;
    }
}
