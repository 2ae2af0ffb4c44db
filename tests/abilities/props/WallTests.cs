namespace Blueline.Tests;

public class WallTests
{
    [Fact]
    public void AChainStandsOnTheNextLineBetweenThePuckAndItsCastersGoal()
    {
        var power = new Power("RaiseTheChain").Fire().UntilAction();
        var chain = PropScenes.Shown<WallChain>().Single();
        (float Ahead, float PuckZ, bool Second, float Line)[] cases =
        [
            (1, 5, true, 0), (1, -5, true, -10), (1, -25, true, -20), (1, 12, true, 10), (1, 0, true, 0), (1, -25, false, -10),
            (-1, 5, true, 10), (-1, -5, true, 0), (-1, -25, true, -10), (-1, 25, true, 20), (-1, 0, true, 10),
        ];
        foreach (var (ahead, puckZ, second, line) in cases)
        {
            chain.Setup(power.Caster, 0, 10, 20, second);
            power.Caster.team.forwardZValue = ahead;
            power.Match.Puck.Position = new(3, 0, puckZ);
            chain.SetPosition();
            Assert.Equal(new(0, 0, line), chain.Owner.Position);
            Assert.Equal(-ahead, chain.Owner.Forward.Z, 0.01f);
        }
    }

    [Fact]
    public void TheGoalWallGuardsItsCastersGoalAtEitherEnd()
    {
        var power = new Power("ShieldWall");
        for (int period = 1; period <= 2; period++)
        {
            float ahead = power.Caster.team.forwardZValue;
            power.FireAgain().Match.Launch(new(5, 0, -20 * ahead), Vector3.Zero);
            power.UntilAction();
            var wall = Assert.IsType<WallShieldGoal>(Assert.Single(PropScenes.Shown<Wall>()));
            Assert.Equal(-ahead * RinkConstants.kGoalLineOffset, wall.Owner.Position.Z);

            var puck = power.UntilFinish().StandStill().Match.Launch(new(0, 0.3f, -21 * ahead), new(0, 0, -30 * ahead)).Puck;
            power.Match.For(0.2f);
            Assert.True(puck.GetVelocity().Z * ahead > 0 && MathF.Abs(puck.Position.Z) < 24.5f);
            power.LetPlay().ChangeEnds();
        }
    }

    [Theory, InlineData(1), InlineData(-1)]
    public void ShieldsThrowAnOpponentBackWhereHeCameFromAndLetATeamMateThrough(float way)
    {
        var power = new Power("ShieldWall").Fire().UntilFinish();
        var wall = PropScenes.Shown<Wall>().Single();
        float line = wall.Owner.Position.Z, before = power.Opponent.Energy;
        power.Match.Launch(new(10, 0, -20), Vector3.Zero);

        power.Drive(power.Opponent, new(-9, line - 2 * way), 8 * way, seconds: 0.5f);
        Assert.Equal(AnimationState.BodyCheckedLose, power.Opponent.Motion.CurrentAnimationState);
        Assert.Equal(before - wall.EffectDamage, power.Opponent.Energy, 3f);
        power.Match.For(0.3f);
        Assert.InRange((line - power.Opponent.Position.Z) * way, 1.5f, 5);

        power.Drive(power.Caster, new(9, line - 2 * way), 8 * way, seconds: 0.5f);
        Assert.True((power.Caster.Position.Z - line) * way > 1);
    }

    [Theory]
    [InlineData(0, 24.2f, true)]
    [InlineData(1, 24.3f, true)]
    [InlineData(0, 25.8f, false)]
    [InlineData(1.5f, 28.6f, false)]
    public void TheGoalWallHurtsOnceAndOnlyWhereAShieldStands(float x, float y, bool hurts)
    {
        var power = new Power("ShieldWall").Fire();
        float ahead = power.Caster.team.forwardZValue, before = power.Opponent.Energy;
        power.Match.Launch(new(5, 0, -20 * ahead), Vector3.Zero);
        power.UntilFinish().StandStill();
        var wall = Assert.IsType<WallShieldGoal>(Assert.Single(PropScenes.Shown<Wall>()));

        power.Opponent.RinkPosition = new(x, -y * ahead);
        power.Match.For(0.1f);

        Assert.Equal(before - (hurts ? wall.EffectDamage : 0), power.Opponent.Energy, 0.5f);
    }

    [Theory]
    [InlineData(5, 0.1f)]
    [InlineData(5, 0.24f)]
    [InlineData(12.96f, 0.1f)]
    public void APuckOnWhichTheShieldsLandComesOutInFrontOfThem(float x, float before)
    {
        var power = new Power("ShieldWall").Fire().UntilAction();
        float line = PropScenes.Shown<Wall>().Single().Owner.Position.Z, way = power.Caster.team.forwardZValue;
        power.Match.PuckGoesLoose();
        power.Match.Puck.Position = new(x, 0, line + before * way);

        var puck = power.UntilFinish().StandStill().Match.For(0.2f).Puck;

        Assert.InRange((puck.Position.Z - line) * way, 0.25f, 0.5f);
        Assert.InRange(puck.Position.Y, -0.01f, 0.01f);
    }

    [Fact]
    public void AWallEndsAShotFadesByHalfWhileItHidesThePuckAndGoesAfterItsTime()
    {
        var power = new Power("ShieldWall").Fire().UntilFinish().StandStill();
        var (match, wall) = (power.Match, PropScenes.Shown<Wall>().Single());
        float line = wall.Owner.Position.Z;
        var look = wall.Owner.Below<MeshRenderer>()!;

        match.Launch(new(11, 0, line + 2), new(0, 0, -20)).Puck.Shot.InProgress = true;
        match.For(0.2f);
        Assert.False(match.Puck.Shot.InProgress);

        match.Launch(new(11, 0, line + 2), Vector3.Zero).For(1.5f);
        Assert.Equal((0.5f, Blend.Alpha), (wall.AdjustedAlpha, look.SharedMaterial.Blend));
        match.Launch(new(11, 0, line - 2), Vector3.Zero).For(0.5f);
        Assert.Equal((1, Blend.Opaque), (wall.AdjustedAlpha, look.SharedMaterial.Blend));

        match.Until(() => !power.Effect.Active, within: 5).For(0.25f);
        Assert.Equal(0.5f, wall.AdjustedAlpha, 0.1f);
        match.For(0.3f);
        Assert.Empty(PropScenes.Shown<Wall>());
    }

    [Fact]
    public void TheHumansWallIsThinWhileOneOfHisSkatersIsRightBehindIt()
    {
        var power = new Power("ShieldWall", options: Hands.HumanAtHome).Fire().UntilFinish().StandStill();
        var wall = PropScenes.Shown<Wall>().Single();
        Assert.Equal(0.25f, AlphaWithTeamAt(2));
        Assert.InRange(AlphaWithTeamAt(-2), 0.5f, 1);

        float AlphaWithTeamAt(float behind)
        {
            var team = power.Caster.team;
            foreach (var (i, player) in team.ActiveRinkPlayers.Index())
                player.RinkPosition = new(2 * i, wall.Owner.Position.Z + behind * team.forwardZValue);
            power.Match.For(0.5f);
            return wall.AdjustedAlpha;
        }
    }

    [Fact]
    public void AChainTripsACarrierAndSlowsHim()
    {
        var power = new Power("RaiseTheChain").Fire().UntilFinish();
        var chain = PropScenes.Shown<WallChain>().Single();
        float line = chain.Owner.Position.Z;
        power.Drive(power.Caster, new(9, line + 2), -8, seconds: 0.5f);
        Assert.Equal(1, power.Caster.speedModifiers.CurrentScale);

        power.Match.PossessionPlayer = power.Opponent;
        power.Drive(power.Opponent, new(-9, line + 2), -8, seconds: 0.5f);
        Assert.Equal(AnimationState.ChainChecked, power.Opponent.Motion.CurrentAnimationState);
        Assert.NotEqual(power.Opponent, power.Match.Puck.PossessionPlayer);
        Assert.Equal(0.6f, power.Opponent.speedModifiers.CurrentScale);
        Assert.Equal("Wobble", chain.Owner.Get<Animator>()!.CurrentPath());
    }
}
