/*
 * Tests that particles, glows and confetti follow the match without influencing it or costing
 * memory. Each test plays a match to a chosen moment, sets off an effect and reads the particle
 * systems, markers or materials it works on.
 */
namespace Blueline.Tests;

public class EffectsTests
{
    [Fact]
    public void OtherLuckInParticlesAndSoundsLeavesTheMatchAsItIs()
    {
        Assert.Equal(PuckAfterAMinute(stir: false), PuckAfterAMinute(stir: true));

        static Vector3 PuckAfterAMinute(bool stir)
        {
            var match = Play.InPlay(seed: 5);
            // The particles are set off in one of two matches with the same seed. If they drew
            // from the match's own random numbers, the puck would be elsewhere after a minute.
            if (stir) match.HomeTeamObjects.goal.PlayGoalScoredParticles();
            return match.For(60).Puck.Position;
        }
    }

    [Fact]
    public void AChargeTurnsFromCyanToYellowAndItsShotBurnsUntilItEnds()
    {
        var duel = new Duel();
        var match = duel.Match;
        var shooter = duel.Carrier;
        var marker = shooter.Owner.Below<PlayerPowerShotMarker>(includeInactive: true)!;
        var flames = match.Puck.Owner.Child("Flames")!;

        shooter.stateManager.StartSlapShot();
        match.For(0.5f);
        Assert.Equal((true, 0), (marker.ActiveAndEnabled, marker.tint.R));
        var body = shooter.Owner.Below<SkinnedMeshRenderer>()!;
        var glow = Assert.Single(body.ExtraDraws).Material;
        // The fill is read at half a second and again a second later, and must have grown by at
        // least 0.1. Over the same time the red part of the tint goes from 0 to 1, which turns
        // cyan into yellow.
        float halfWay = glow.GetFloat(PowerShotMarker.FillValue);
        match.For(1);
        Assert.Equal((2, 1, false), (marker.Owner.LocalScale.X, marker.tint.R, flames.ActiveSelf));
        Assert.Equal(marker.tint, glow.GetColor(PowerShotMarker.FillColor));
        Assert.InRange(halfWay, 0.1f, glow.GetFloat(PowerShotMarker.FillValue) - 0.1f);

        shooter.stateManager.ReleaseSlapShot(1);
        match.Until(() => match.Puck.Shot.InProgress, within: 1);
        // Once the shot is under way, the marker and the extra draw must be gone and the flames
        // take their place.
        Assert.Equal((false, 0, true), (marker.ActiveAndEnabled, body.ExtraDraws.Count, flames.ActiveSelf));
        match.Until(() => !match.Puck.Shot.InProgress, within: 10);
        Assert.False(flames.ActiveSelf);
    }

    [Fact]
    public void ABurstAllocatesNothing()
    {
        var match = Play.InPlay();
        long before = 0;
        for (int hit = 0; hit < 10; hit++)
        {
            // The first five hits may allocate while the effect is set up, and only the last five
            // are measured.
            if (hit == 5) before = GC.GetAllocatedBytesForCurrentThread();
            match.Puck.OnHitRinkSurround.Raise(new(13, 0.5f, 0), new(5, 0, 0));
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // This shows that the hits really threw particles. Without it, an effect that did nothing
        // would pass.
        Assert.Contains(match.For(0.05f).Owner.Child("Boards hit")!.AllBelow<ParticleSystem>(), system => system.Count > 0);
    }

    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(0, 1, false)]
    public void ConfettiRainsOnAHumanWhoHasWon(int human, int computer, bool rains)
    {
        var match = Play.InPlay(options: Hands.HumanAtHome);
        // The clock is put in the last period, so that one horn ends the match with the score set
        // below.
        match.Clock.currentPeriodNumber = 3;
        match.HomeTeam.score = human;
        match.AwayTeam.score = computer;
        match.SoundHorn().UntilState(StatePaths.MatchResults).For(1);
        // A missing system and an empty one both count as no confetti.
        Assert.Equal(rains, Camera.Main!.Owner.Below<ParticleSystem>() is { Count: > 0 });
    }
}
