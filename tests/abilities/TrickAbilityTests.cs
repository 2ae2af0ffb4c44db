/*
 * Tests the abilities that work by deceit or displacement: dodging, teleporting, rewinding and
 * seducing. Each test sets up a Power, fires it and follows both the caster and the victim through
 * animation state, possession and position. Checks are brought about by raising
 * OnBodyCheckHitInRange directly, so they do not depend on an opponent reaching her. The last test
 * covers what happens when the targets vanish after the button is pressed.
 */
namespace Blueline.Tests;

public class TrickAbilityTests
{
    [Fact]
    public void TheDancerSpinsAwayFromChecksUntilHerTimeIsUp()
    {
        var power = new Power("ThreeSixtySpinDodge").Fire().UntilFinish();
        var dancer = power.Caster;
        power.Match.OnBodyCheckHitInRange.Raise(power.Opponent, dancer);
        power.Match.For(0.1f);
        // The dodge has replaced the fall, and her energy is untouched.
        Assert.Equal((AnimationState.ThreeSixtySpinDodgeAway, 1),
            (dancer.Motion.CurrentAnimationState, dancer.EnergyNormalisedToScaledHP));
        Assert.Equal(dancer, power.Match.PossessionPlayer);
        power.Match.Until(() => dancer.Motion.CurrentAnimationState != AnimationState.ThreeSixtySpinDodgeAway, within: 0.6f);

        // With all players frozen nobody can disturb her any more, and only the effect's own time,
        // 6 seconds at this level, can end her immunity.
        foreach (var player in power.Match.Players) player.Frozen = true;
        power.Match.Until(() => !dancer.immuneToChecks, within: 8);
        Assert.Equal(6, power.Effect.Elapsed, 0.02f);
    }

    [Fact]
    public void ACheckThatTheDancerShrugsOffDoesNotCostHerTheShot()
    {
        var power = new Power("ThreeSixtySpinDodge").Fire().UntilFinish();
        power.Caster.stateManager.StartSlapShot();
        power.Match.For(0.2f);
        power.Match.OnBodyCheckHitInRange.Raise(power.Opponent, power.Caster);
        power.Match.For(0.1f);
        // She is immune as before, but the dodge must not break into a shot that has already
        // begun.
        Assert.Equal(AnimationState.SlapShot, power.Caster.Motion.CurrentAnimationState);
    }

    [Fact]
    public void TheMagicianSendsACarrierHomeWithoutThePuck()
    {
        var power = new Power("AlaShazam");
        var victim = power.Opponent;
        // The default is the centre spot, from which both his journey and the puck's distance are
        // easy to measure.
        victim.RinkPosition = default;
        power.Match.Puck.ResetPuck(victim.PuckBone.Position);
        power.Match.PossessionPlayer = victim;
        power.Fire().UntilAction().Match.For(0.4f);
        Assert.Equal(victim, power.Match.PossessionPlayer);

        // The first 0.4 seconds after the action leave him the puck, and by 0.55 he must be gone.
        // He arrives at -14 on his own team's axis while the puck stays within 3 of the centre
        // spot.
        power.Match.For(0.15f);
        Assert.Equal(-14, victim.CurrentTeamZ, 0.5f);
        Assert.Null(power.Match.PossessionPlayer);
        Assert.InRange(power.Match.Puck.RinkPosition.Length(), 0, 3);
    }

    /// <summary>
    /// From 20 with a distance of 7 he should land at 27, but is moved 2.379 sideways to keep clear
    /// of the goal. From 28 the sum would be 35, so it is cut to 30.195, short of the boards.
    /// </summary>
    [Theory, InlineData(20, 7, 2.379f, 27), InlineData(28, 7, 0, 30.195f)]
    public void NobodyIsConjuredIntoAGoalOrThroughTheBoards(float from, float distance, float x, float y) => Assert.InRange(
        Vector2.Distance(SpecialAbilityEffectAlaShazam.TeleportPoint(new(0, from), end: 1, distance), new(x, y)), 0, 0.001f);

    [Fact]
    public void TheRewindGivesTheClockBackButNotHerCooldown()
    {
        var power = new Power("BackToTheFaceOff");
        var match = power.Match;
        float before = match.Clock.remainingTime;
        power.Fire().UntilAction();
        match.UntilState(StatePaths.Rewind, within: 0.1f).UntilState(StatePaths.InPlay);
        // The clock shows more than before the button was pressed, so the rewind reaches back
        // beyond the use of the ability itself, and yet the cooldown stays almost full.
        Assert.True(match.Clock.remainingTime > before);
        Assert.InRange(power.Ability.CooldownTimeRemainingNormalised, 0.95f, 1);
        Assert.Equal((false, false, true),
            (power.Effect.Active, power.Ability.BackToTheFaceOffActive, power.Caster.Stick!.ActiveSelf));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void TheSmittenCarrierPassesToHerAndStandsUntilTheSpellEnds(bool isJustPassingToAMate)
    {
        var power = new Power("MasterManipulator");
        var (match, victim) = (power.Match, power.Opponent);
        // A pass already under way to a team mate must not spare him: the puck has to end up with
        // the caster all the same.
        if (isJustPassingToAMate) victim.stateManager.StartPass(victim.team.GetActivePlayer(PlayerPosition.LeftWing), 1);
        power.Fire();
        match.Until(() => match.PossessionPlayer == power.Caster, within: 3);
        Assert.True(PlayerStateSeduced.IsSeduced(victim));
        var place = victim.RinkPosition;
        match.For(1);
        Assert.InRange(Vector2.Distance(place, victim.RinkPosition), 0, 0.3f);

        match.Until(() => !power.Effect.Active, within: 6).For(0.05f);
        Assert.False(PlayerStateSeduced.IsSeduced(victim));
    }

    [Theory, InlineData("TheBigHit"), InlineData("AlaShazam"), InlineData("MasterManipulator")]
    public void AnAbilityWhoseTargetsAreAllGoneFinishesWithoutEffect(string ability)
    {
        var power = new Power(ability);
        power.Match.PuckGoesLoose();
        // Release is used instead of Fire because Fire would run time until the start. Here the
        // targets are marked as gone before the ability takes its first step.
        power.Ability.Release();
        foreach (var opponent in power.Opponent.team.ActiveRinkPlayers) opponent.stateManager.SmashChecked = true;
        power.UntilAction().UntilFinish();
        Assert.False(power.Effect.Active || power.TimeFrozen);
    }
}
