using Blueline.Tools;

namespace Blueline.Tests;

public class BlastAbilityTests
{
    [Fact]
    public void TheClubKnocksThePuckTowardsCentreIceAndSlowsOpposingSkatersOnly()
    {
        var power = new Power("AReallyBigStick").Fire();
        var puck = power.Match.Puck;
        Assert.False(power.Caster.Stick!.ActiveSelf);
        power.UntilAction();
        Assert.Null(puck.PossessionPlayer);
        Assert.InRange(Vector2.Dot(puck.GetRinkVelocity(), -puck.RinkPosition.Normalized()), 13.9f, 19);

        power.Match.For(0.3f);
        Assert.Equal(AnimationState.BodyCheckedLose, power.Opponent.Motion.CurrentAnimationState);
        Assert.All(power.Match.StateManager.ActiveRinkPlayers, player =>
            Assert.Equal(player.IsOutfield && player.team != power.Caster.team, player.speedModifiers.CurrentScale < 1));
        Assert.True(power.UntilFinish().Caster.Stick!.ActiveSelf);
    }

    [Fact]
    public void ATremorThatOutlastsPlaySlowsNobodyInTheNext()
    {
        var power = new Power("AReallyBigStick").Fire().UntilAction();
        power.Match.StateManager.StopPlayManual();
        power.Match.For(0.5f);
        Assert.All(power.Match.StateManager.ActiveRinkPlayers, player => Assert.Equal(1, player.speedModifiers.CurrentScale));
    }

    [Fact]
    public void TheRoarWeakensOpponentsAndTheirGoalieForItsTime()
    {
        var power = new Power("TerrifyingRoar", level: 4).Fire().UntilAction();
        power.Match.For(0.5f);
        Assert.All(power.Match.StateManager.ActiveRinkPlayers, player =>
            Assert.Equal(player.team != power.Caster.team, player.arcadeAttributes.HPScale < 1));

        power.Match.PuckGoesLoose();
        power.Match.Puck.Frozen = true;
        power.Match.Puck.Position = new(0, 30, 0);
        foreach (var player in power.Match.Players) player.Frozen = true;
        power.Match.Until(() => !power.Effect.Active, within: 16);
        Assert.InRange(power.Effect.Elapsed, 15, 15.6f);
        Assert.Equal(1, power.OpposingGoalie.arcadeAttributes.HPScale);
    }

    [Fact]
    public void TheHealingWaveGivesHerTeamInReachItsEnergyOnceAndGetsTheFallenUp()
    {
        var power = new Power("HealingWave");
        var caster = power.Caster;
        var fallen = caster.team.GetActivePlayer(PlayerPosition.LeftWing)!;
        var distant = caster.team.GetActivePlayer(PlayerPosition.RightWing)!;
        var goalie = caster.team.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;
        goalie.RinkPosition = caster.RinkPosition + new Vector2(-4, 0);
        AbilityScripts.Place(fallen, caster.RinkPosition + new Vector2(4, 0));
        AbilityScripts.Place(distant, caster.RinkPosition * new Vector2(1, -1));

        float ComputersWish() => caster.stateManager.SpecialAbilityState!.GetSpecialAbilityOpportunity();
        distant.energy.SetEnergy(30, null, fromRegen: false);
        Assert.Equal(0, ComputersWish());
        foreach (var player in power.Match.Players) player.energy.SetEnergy(30, null, fromRegen: false);
        fallen.energy.TakeDamage(30, power.Opponent);
        Assert.Equal((true, 1), (fallen.stateManager.KnockedOut, ComputersWish()));

        power.Fire().UntilAction();
        var before = power.Match.Players.ToDictionary(player => player, player => player.Energy);
        power.Match.For(0.35f);
        float gift = ((ArcadeSpecialAbilityHealingWave)power.Ability.ArcadeSpecialAbility!).SpecificLevels[0].RegenAmount;
        Assert.All(power.Match.Players, player =>
        {
            bool isReached = player == caster || player == fallen || player == goalie;
            float expected = isReached ? MathF.Min(gift, player.energy.ScaledHP - before[player]) : 0;
            Assert.Equal(expected, player.Energy - before[player], 3f);
        });
        Assert.False(fallen.stateManager.KnockedOut);
    }

    [Fact]
    public void TheCannonballBlowsUpOnceAndHurtsItsOwnSideToo()
    {
        var power = new Power("RollOutTheLongNines").Fire().UntilAction();
        var match = power.Match;
        Assert.Equal(3, match.Puck.Owner.LocalScale.X);
        Assert.InRange(match.Puck.Position.Y, 0.5f, 1.5f);

        match.Puck.OnShotReflected.Raise();
        match.OnShotSaved.Raise(power.OpposingGoalie, default);
        Assert.Single(match.ExplosionManager!.Explosions);
        Assert.Equal(1, match.Puck.Owner.LocalScale.X);
        match.For(0.2f);
        Assert.InRange(power.Caster.EnergyNormalisedToScaledHP, 0.1f, 0.9f);

        // The blast cut his clip short, before its finish.
        match.For(1);
        Assert.Equal((false, true), (power.Caster.stateManager.SpecialAbilityInProgress, power.Caster.Stick!.ActiveSelf));
    }

    [Theory, InlineData("RollOutTheLongNines", -1.5f), InlineData("MyLittleFriend", 1.5f)]
    public void NoGunReachesThroughANetFromBehind(string ability, float besideGoal)
    {
        var power = new Power(ability);
        var (match, caster) = (power.Match, power.Caster);
        match.PuckGoesLoose();
        AbilityScripts.Place(caster, new Vector2(besideGoal, 28) * caster.team.forwardZValue);
        caster.Motion.ForceHalt(caster.team.teamAI.TeamHeading.RinkHeadingAngle() + 180);
        match.For(0.05f).Puck.ResetPuck(caster.PuckBone.Position);
        match.PossessionPlayer = caster;
        power.Fire().UntilAction().Match.For(0.5f);
        Assert.Equal((StatePaths.InPlay, 0), (match.Path, caster.team.score));
    }

    [Fact]
    public void TheAstronautTakesThePuckAlongAndHerLandingHurtsOpponentsOnly()
    {
        var power = new Power("ToInfinity").Fire().UntilAction();
        var match = power.Match.For(1);
        Assert.InRange(match.Puck.Position.Y, 9, 10.01f);

        const float ReachOfStick = 2.3f;
        float farthest = 0;
        match.Until(() =>
        {
            farthest = MathF.Max(farthest, Vector2.Distance(match.Puck.RinkPosition, power.Caster.RinkPosition));
            return !power.Effect.Active;
        }, within: 1.1f).For(0.3f);
        Assert.InRange(farthest, 0, ReachOfStick);
        var goal = new Vector2(0, power.Caster.team.forwardZValue * RinkConstants.kGoalLineOffset);
        Assert.Equal(8, Vector2.Distance(power.Caster.RinkPosition, goal), 0.5f);
        Assert.Equal(power.Caster, match.PossessionPlayer);
        Assert.InRange(power.Opponent.EnergyNormalisedToScaledHP, 0, 0.9f);
        Assert.Equal(1, power.Caster.EnergyNormalisedToScaledHP);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void AStoppageInMidFlightPutsHerBackOnTheIce(bool visualAssist)
    {
        var power = new Power("ToInfinity");
        UserSettingsAccessor.EnableVisualAssist = visualAssist;
        var match = power.Fire().UntilAction().Match.For(0.8f).SoundHorn().For(2);
        Assert.Equal(Vector3.Zero, power.Caster.Owner.Child(PlayerBones.Root)!.LocalPosition);
        Assert.Equal(visualAssist, match.Puck.EnableHighlight);
        Assert.Empty(match.ExplosionManager!.Explosions);
    }

    [Theory]
    [InlineData(true, 0, -10, 1, 0, 10), InlineData(true, 0, 22, 1, 0, 19.165f), InlineData(true, 0, -29, -1, 0, -19.165f)]
    [InlineData(false, 0, -20, 20, 0, 0), InlineData(false, 0, 0, 10, 0, 7), InlineData(false, 0, 20, 30, 0, 27)]
    public void SheLandsNeitherOnTheGoalNorOnThePuck(bool carries, float x, float y, float aim, float landsX, float landsY)
    {
        var landing = carries
            ? SpecialAbilityEffectToInfinity.LandingTowardsGoal(new(x, y), new(0, aim * RinkConstants.kGoalLineOffset), 20)
            : SpecialAbilityEffectToInfinity.LandingTowardsPuck(new(x, y), new(0, aim), 20);
        Assert.InRange(Vector2.Distance(landing, new(landsX, landsY)), 0, 0.001f);
    }
}
