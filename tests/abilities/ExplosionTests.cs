namespace Blueline.Tests;

public class ExplosionTests
{
    readonly Match match = Play.InPlay(prepare: Play.WithoutCalls);

    Player Skater => match.Teams[0].ActiveRinkPlayers.First(player => player.IsOutfield);

    public static Explosion Blast(Match match, Vector2 at, float radius, float damage, bool fades = false, float speed = 30) =>
        match.ExplosionManager!.AddExplosion(new(() =>
        {
            var ring = new ParticleSystem { Bursts = [(0, 1)] };
            var container = Building.New("Ring", ring);
            return Building.New("Blast", container,
                new ExplosionDamage { ParticleSystemsContainer = container, RingParticleSystem = ring });
        }), null, null, at, radius, damage, fades, speed, match.Players[0]);

    [Fact]
    public void TheRingReachesAPlayerOnceWhenItHasComeSoFarAndStandsStillWhileTimeIsFrozen()
    {
        var skater = Skater;
        skater.Frozen = true;
        match.For(0.1f);
        float full = skater.Energy;
        var blast = Blast(match, skater.RinkPosition + new Vector2(3, 0), radius: 6, damage: full, fades: true);
        match.SpecialAbilityManager.TimeFrozen = true;
        match.For(0.5f).SpecialAbilityManager.TimeFrozen = false;

        match.Until(() => skater.Energy < full, within: 0.2f);
        Assert.InRange(blast.Elapsed, 0.099f, 0.12f);
        Assert.Equal(AnimationState.BodyCheckedLose, skater.Motion.CurrentAnimationState);
        match.For(0.2f);
        Assert.InRange(skater.Energy / full, 0.5f, 0.6f);
        match.For(Explosion.kDestroyDuration);
        Assert.Empty(match.ExplosionManager!.Explosions);
    }

    [Fact]
    public void AnEmptiedGoalieFallsAndDropsThePuck()
    {
        var goalie = match.Teams[0].ActiveRinkPlayers.First(player => player.IsGoalieOrExtra);
        match.PossessionPlayer = goalie;
        Blast(match, goalie.RinkPosition, radius: 2, damage: 10000);
        match.Until(() => goalie.stateManager.SmashChecked, within: 0.1f);
        Assert.Null(match.Puck.PossessionPlayer);
    }

    [Fact]
    public void ALaterAbilityDoesNotSetASpentBlastOffAgain()
    {
        var power = new Power("TerrifyingRoar");
        var blast = Blast(power.Match, new(12, -25), radius: 1, damage: 0);
        power.Match.For(0.2f);
        power.Fire().UntilAction();
        Assert.False(blast.RingParticleSystem.IsPlaying);
    }
}
