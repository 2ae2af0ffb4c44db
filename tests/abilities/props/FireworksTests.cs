using Blueline.Tools;

namespace Blueline.Tests;

public class FireworksTests
{
    [Fact]
    public void RocketsStandInARingClearOfTheBoardsAndThePlayers()
    {
        var power = new Power("FestivalFireworks");
        AbilityScripts.Place(power.Caster, new(12.2f, 0));
        AbilityScripts.Place(power.Opponent, new(10.5f, 0));
        power.Match.For(2 / 60f);
        power.Fire();

        var spots = PropScenes.Shown<Rocket>().ConvertAll(rocket => rocket.Owner.Position.WorldToRinkVector());
        Assert.Equal(6, spots.Distinct().Count());
        Assert.All(spots, spot =>
        {
            Assert.InRange(Vector2.Distance(spot, power.Caster.RinkPosition), 1.45f, 3);
            Assert.True(spot.X <= 13 && Vector2.Distance(spot, power.Opponent.RinkPosition) >= 1.15f);
        });
    }

    [Fact]
    public void EachRocketStrikesAChosenOpponentOnceAndTheEffectEndsWithTheLast()
    {
        var power = new Power("FestivalFireworks").Fire().UntilFinish().StandStill();
        var rockets = PropScenes.Shown<Rocket>();
        var targets = rockets.ConvertAll(rocket => rocket.TargetPlayer!);
        var lost = targets.Distinct().ToDictionary(target => target, _ => 0f);
        Assert.InRange(lost.Count, 1, 2);

        while (power.Effect.Active && power.Effect.Elapsed < 5)
        {
            foreach (var target in lost.Keys) target.energy.SetEnergy(target.energy.ScaledHP, null, true);
            World.Current.Step();
            foreach (var target in lost.Keys) lost[target] += target.energy.ScaledHP - target.Energy;
        }
        Assert.All(lost, victim => Assert.Equal(30 * targets.Count(target => target == victim.Key), victim.Value, 2f));
        Assert.False(power.Effect.Active);
        Assert.Empty(PropScenes.Shown<Rocket>());
    }

    [Fact]
    public void AWhistleWhileTheFusesBurnLaunchesNothing()
    {
        var power = new Power("FestivalFireworks").Fire().UntilAction();
        var rockets = PropScenes.Shown<Rocket>();
        power.Match.For(0.9f).SoundHorn();
        power.Match.For(0.6f);
        Assert.All(rockets, rocket => Assert.Equal((false, 0), (rocket.Owner.ActiveSelf, rocket.Owner.Position.Y)));
    }
}
