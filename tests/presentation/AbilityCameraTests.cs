/*
 * Checks where the lens stands when a power begins: on the ice side of the boards, with the caster
 * in the picture and no shield wall between. Each test places the caster, and the shared helper
 * raises the start event, freezes the players and plays 0.8 seconds before it reads the camera's
 * place.
 */
using Blueline.Tools;

namespace Blueline.Tests;

public class AbilityCameraTests
{
    /// <summary>All stand still while the camera of this power gets to its place.</summary>
    static Vector3 EyeAtStart(Player caster, string ability)
    {
        var match = caster.Match;
        match.OnSpecialAbilityStart.Raise(new(caster, Abilities.Named(ability)));
        match.SpecialAbilityManager.FreezeTimeAround(caster);
        caster.Frozen = true;
        return match.For(0.8f).Stadium.camera!.Owner.Position;
    }

    [Theory]
    [InlineData("AlaShazam", 0.2f, -29)]
    [InlineData("AlaShazam", 11, 6)]
    [InlineData("HealingWave", -4.8f, 28)]
    [InlineData("ShieldWall", 4, -27)]
    public void AtTheBoardsTooAPowerIsSeenFromTheIceWithItsUser(string ability, float x, float y)
    {
        var power = new Power(ability);
        power.Caster.movementAI.WarpToTarget(new(x, y), 0);
        var eye = EyeAtStart(power.Caster, ability);
        // A distance of about zero means that InsideRink had no need to move the eye.
        Assert.Equal(0, Vector3.Distance(eye, Puck.InsideRink(eye)), tolerance: 0.01f);
        var seen = power.Match.Stadium.camera!.WorldToViewport(power.Caster.Position + Vector3.UnitY);
        Assert.True(seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"He is at {seen}.");
    }

    [Fact]
    public void NoStandingWallComesBetweenTheLensAndWhoBeginsHisPower()
    {
        var power = new Power("ShieldWall").Fire().UntilFinish();
        float wall = World.Find<WallShield>()!.Owner.Position.Z;
        var mate = power.Caster.team.GetActivePlayer(PlayerPosition.LeftWing)!;
        // The mate stands 1.5 beyond the wall on its low side, so the eye must have a smaller Z
        // than the wall too.
        mate.movementAI.WarpToTarget(new(2, wall - 1.5f), 0);
        Assert.True(EyeAtStart(mate, "HealingWave").Z < wall);
    }
}
