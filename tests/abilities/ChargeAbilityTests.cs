namespace Blueline.Tests;

public class ChargeAbilityTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void TheBigHitRunsTheCarrierDownAndTheExtraPowerEndsWithIt(int seed)
    {
        var power = new Power("TheBigHit", seed: seed);
        bool hit = false;
        power.Match.OnBodyCheckHitInRange.Add(this,
            (checker, victim) => hit |= checker == power.Caster && victim == power.Opponent);
        power.Fire().UntilAction();
        Assert.True(power.Caster.arcadeAttributes.BodyCheckPowerScale > 2);
        Assert.False(power.Caster.stateManager.StartBodyChecked(power.Opponent, keepPuck: false, 1));

        power.UntilFinish();
        Assert.True(hit);
        Assert.Null(power.Match.PossessionPlayer);
        Assert.Equal(1, power.Caster.arcadeAttributes.BodyCheckPowerScale);
    }

    [Fact]
    public void TheBigHitsOwnCheckIsNoFoul()
    {
        var power = new Power("TheBigHit").Fire().UntilAction();
        var (referee, goalie) = (power.Match.StateManager.bodyCheckKeeping, power.OpposingGoalie);
        power.Match.Rulebook.chargingRule = true;
        int calls = 0;
        referee.OnCharging.Add(this, _ => calls++);
        void Hit()
        {
            goalie.Motion.ForceCurrentState(0, 1, 0, 0, AnimationState.Skate);
            referee.OnBodyCheckHitInRange(power.Caster, goalie);
        }
        Hit();
        Assert.Equal(1, calls);
        power.Match.Until(() => ((SpecialAbilityEffectTheBigHit)power.Effect).IsHitting);
        Hit();
        Assert.Equal(1, calls);
    }

    [Theory, InlineData("TheBigHit"), InlineData("BulldozerCharge")]
    public void OnlyWhatHappensToTheRunnerStopsHisRun(string ability)
    {
        var power = new Power(ability).Fire().UntilAction();
        var match = power.Match.For(0.1f);
        match.OnShieldWallCollision.Raise(power.Opponent);
        Assert.True(power.Effect.Active);

        match.OnShieldWallCollision.Raise(power.Caster);
        match.For(0.05f);
        Assert.False(power.Effect.Active || power.Caster.immuneToChecks);
        Assert.False(power.Caster.Motion.CurrentAnimationState.IsSpecialAbility());
        Assert.Equal(1, power.Caster.arcadeAttributes.BodyCheckPowerScale);
    }

    [Theory, InlineData("BulldozerCharge"), InlineData("ThreeSixtySpinDodge")]
    public void WhoIsImmuneFromTheActionOnIsSoInThatVeryFrame(string ability)
    {
        var power = new Power(ability).Fire().UntilAction();
        Assert.False(power.Caster.stateManager.StartPokeChecked(power.Opponent, keepPuck: false, 1));
        Assert.Equal(power.Caster, power.Match.PossessionPlayer);
    }

    [Fact]
    public void TheBullTramplesEachOpponentOnceAndScoresPastAFallenGoalie()
    {
        var power = new Power("BulldozerCharge");
        var (match, bull, goalie) = (power.Match, power.Caster, power.OpposingGoalie);
        goalie.energy.SetEnergy(10, null, fromRegen: false);
        power.Opponent.RinkPosition = bull.RinkPosition + bull.RinkForward * 3;
        int tramplings = 0;
        match.OnEnergyChangedNotFromRegen.Add(this, player => tramplings += player == power.Opponent ? 1 : 0);

        power.Fire().Match.For(0.1f);
        var rag = ((SpecialAbilityEffectBulldozerCharge)power.Effect).RedRag.Owner;
        Assert.Equal(23.1f, rag.Position.Z * bull.team.forwardZValue, 0.2f);
        match.UntilState(StatePaths.StopPlayGoal, within: 6);
        Assert.Equal((1, false, true), (tramplings, rag.ActiveSelf, bull.Stick!.ActiveSelf));
        var shot = match.MatchStats.ScoringShotsOf(bull.team).Single();
        Assert.Equal((bull, PuckShot.ShotTypes.Special), (shot.ScoringPlayer, shot.ShotType));
    }

    [Fact]
    public void TheBullStopsWhenThePuckIsGone()
    {
        var power = new Power("BulldozerCharge").Fire().UntilAction();
        power.Match.For(0.2f).PuckGoesLoose();
        power.Match.For(1 / 60f);
        Assert.False(power.Effect.Active || power.Caster.immuneToChecks);
    }
}
