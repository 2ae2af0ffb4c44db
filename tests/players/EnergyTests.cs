/*
 * Checks how energy is lost, refilled and scaled, with two centres and two goalies of a Duel that
 * is built anew for each test case. The tests write the shot, the clock or the energy directly,
 * run the match for a while and compare what is left. Waiting times matter, since energy also
 * changes by itself while the match runs.
 */
namespace Blueline.Tests;

public class EnergyTests
{
    readonly Duel duel = new();

    Match Match => duel.Match;
    Player Target => duel.Checker;

    [Theory]
    [InlineData(PuckShot.ShotTypes.Wrist, 3, 0.8f)]
    [InlineData(PuckShot.ShotTypes.Slap, 3, 1.15f)]
    [InlineData(PuckShot.ShotTypes.Charged, 3, 2)]
    [InlineData(PuckShot.ShotTypes.Charged, 30, 1)]
    public void AShotHurtsByItsKindAndDistanceAndOnlyOnce(PuckShot.ShotTypes type, float distance, float share)
    {
        duel.Carrier.playerData.ShotPower = 20;
        var shot = Match.Puck.Shot;
        shot.InProgress = true;
        shot.ShootingPlayer = duel.Carrier;
        shot.ShotType = type;
        shot.SlapShotHeldDurationNormalised = 0.5f;
        // The shot starts the given distance from him along z, on the side he faces.
        shot.ShotStartRinkPosition = Target.RinkPosition - new Vector2(0, distance);
        // A charged shot costs 20 * 2 = 40 from 3 m but 20 * 1 = 20 from 30 m.
        float expected = Target.Energy - 20 * share;

        Target.energy.ProcessPuckShotDamage();
        // Short enough that regeneration has not begun, so the second call would show up as a
        // second loss. By 0.6 s the energy must be rising again.
        Match.For(0.3f);
        Target.energy.ProcessPuckShotDamage();
        Assert.Equal(expected, Target.Energy, 0.01f);
        Match.For(0.3f);
        Assert.True(Target.Energy > expected + 0.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyTheBeatenGoalieIsRefilledAtTheFaceoff(bool ownGoal)
    {
        Player beaten = duel.Goalie, other = Match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie)!;
        foreach (var goalie in new[] { beaten, other })
        {
            // Keeps ordinary regeneration from blurring the two fractions compared below.
            goalie.energy.RegenTime = float.MaxValue;
            goalie.energy.SetEnergy(goalie.energy.ScaledHP / 2, null, false);
        }
        // The beaten goalie plays for the carrier's team, so the carrier's possession makes it an
        // own goal.
        Match.PossessionPlayer = ownGoal ? duel.Carrier : duel.Checker;
        Match.PutInNet(beaten.team).UntilState(StatePaths.Faceoff);

        Assert.Equal(1, beaten.EnergyNormalisedToScaledHP);
        Assert.Equal(0.65f, other.EnergyNormalisedToScaledHP, 0.001f);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void GoaliesTireFromTheSecondOvertimeOnAndStillGetUp(int overtime, bool tires)
    {
        Player fresh = duel.Goalie, floored = Match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie)!;
        Match.Clock.currentPeriodType = Rulebook.PeriodType.Overtime;
        Match.Clock.currentPeriodNumber = overtime;
        floored.energy.TakeDamage(floored.Energy, source: null);
        // The floored goalie must be up by now, while the fresh one, whom nothing has hit, shows
        // what time alone costs.
        Match.For(10);
        Assert.Equal((tires, false), (fresh.EnergyNormalisedToScaledHP < 0.9f, floored.stateManager.KnockedOut));
    }

    [Fact]
    public void ModifiersAddUpKeepTheEnergysFractionAndEndWithThePlay()
    {
        var powers = Target.arcadeAttributes;
        float hp = Target.playerData.HP;
        Target.energy.SetEnergy(hp / 2, null, false);

        // Rescaling keeps the half: 0.5 * 1.5 = 0.75 of the old HP.
        powers.AddHPModifier(1.5f, rescaleEnergy: true);
        Assert.Equal(0.75f * hp, Target.Energy, 0.01f);
        powers.AddAllAttributesModifier(0.5f, rescaleEnergy: false);
        // The changes are summed, 1 + 0.5 - 0.5 = 1, where multiplying would give 0.75.
        Assert.Equal((hp, 0.5f), (powers.ScaledHP, powers.ShotPowerScale));

        Match.Score(Target);
        Assert.Equal((hp, 1f), (powers.ScaledHP, powers.ShotPowerScale));
    }
}
