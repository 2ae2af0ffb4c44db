/*
 * Covers the abilities that hold a victim in a cell, an egg or a spell, and what the held player,
 * his team mates and his controls can still do. Power supplies the opposing centre with the puck,
 * which makes him the victim. Several tests launch a resting puck into a far corner so that play
 * around it does not disturb the prisoner. Time has to be unfrozen before positions or durations
 * are measured, as the capture happens during the freeze.
 */
namespace Blueline.Tests;

public class CaptiveTests
{
    [Fact]
    public void AJailedCarrierLosesThePuckAndStandsForHisSentence()
    {
        var power = new Power("JailTime").Fire().UntilAction();
        var victim = power.Opponent;
        int landings = 0;
        power.Match.OnJailCellLanded.Add(this, () => landings++);
        Assert.Null(power.Match.Puck.PossessionPlayer);
        // The product with his facing direction gives the puck's speed straight ahead of him, so
        // it slips forward at about 5.
        Assert.Equal(5, Vector3.Dot(power.Match.Puck.GetVelocity(), victim.Forward), 0.1f);

        var cell = victim.Position;
        power.UntilUnfrozen().Match.Launch(new(-11, 0, -20), Vector3.Zero).For(1);
        Assert.True(PlayerStateJailed.IsJailed(victim));
        Assert.True(Vector3.Distance(cell, victim.Position) < 0.5f);
        // The cell has landed once. While the sentence runs, the caster's state rates the
        // opportunity for another use at 0.
        Assert.Equal((1, 0), (landings, power.Caster.stateManager.SpecialAbilityState!.GetSpecialAbilityOpportunity()));

        power.Match.Until(() => !PlayerStateJailed.IsJailed(victim), within: 5);
        Assert.Equal(5, power.Effect.Elapsed, 0.05f);
    }

    [Theory, InlineData("JailTime", AnimationState.Jailed), InlineData("HappyEaster", AnimationState.Egged)]
    public void ACheckLetsNobodyOut(string ability, AnimationState held)
    {
        var power = new Power(ability, level: 4).Fire().UntilFinish();
        var victim = power.Opponent;
        victim.stateManager.StartBodyChecked(power.Caster, keepPuck: false, intensity: 1);
        // First the check has to be seen to change his animation, otherwise the next line would be
        // satisfied at once and prove nothing. Then he must be back in his prison's animation
        // within two seconds.
        power.Match.Until(() => victim.Motion.CurrentAnimationState != held, within: 0.1f);
        power.Match.Until(() => victim.Motion.CurrentAnimationState == held, within: 2);
    }

    [Fact]
    public void WhomAPowerHoldsStandsWhateverHisBodyDoes()
    {
        var power = new Power("MasterManipulator").Fire();
        var victim = power.Opponent;
        power.Match.Until(() => victim.IsHeld && !power.TimeFrozen, within: 6);
        var place = victim.Position;
        victim.Motion.SetAnimationState(AnimationState.Skate);
        // Pushes him with a speed of 5, which would carry a free skater about 2.5 in the half
        // second below. Holding must therefore act on his position and not merely on his
        // animation.
        victim.Motion.CurrentVelocityVector = new(5, 0);
        power.Match.For(0.5f);
        Assert.Equal(0, Vector3.Distance(place, victim.Position), 0.1f);
    }

    [Theory, InlineData("JailTime"), InlineData("HappyEaster")]
    public void WhoSkatesIntoAPrisonDoesNotPushItAway(string ability)
    {
        var power = new Power(ability, level: 4).Fire().UntilFinish();
        var victim = power.Opponent;
        var mate = victim.team.GetActivePlayer(PlayerPosition.LeftWing)!;
        var prison = victim.RinkPosition;
        mate.movementAI.WarpToTarget(prison - new Vector2(0, 2), 0);
        for (int frame = 0; frame < 60; frame++)
        {
            // Set anew in each step because the collision would otherwise use the speed up. At 6
            // per second for 60 steps he would travel 6, three times the gap of 2 to the prison,
            // so he presses against it for most of the time.
            mate.Motion.CurrentVelocityVector = new(0, 6);
            power.Match.For(1 / 60f);
        }
        Assert.InRange(Vector2.Distance(prison, victim.RinkPosition), 0, 0.05f);
    }

    [Theory, InlineData("JailTime"), InlineData("HappyEaster"), InlineData("MasterManipulator")]
    public void AVictimsTeamSteersNeitherHimNorTheCaster(string ability)
    {
        var power = new Power(ability, options: Play.Even with { AwayTeamHuman = true }).Fire();
        var controls = power.Match.Observers.OfType<HumanGameControls>().Single();
        // The condition runs during the wait, so the first assertion watches each evaluation and
        // not just the end. The wait is over once the victim is held and the controls have moved
        // on to somebody else.
        power.Match.Until(() =>
        {
            Assert.NotSame(power.Caster, controls.HumanController.ControlledPlayer);
            return power.Opponent.IsHeld && controls.HumanController.ControlledPlayer != power.Opponent;
        }, within: 4);
        // Choosing him outright must be refused as well, not only the automatic selection.
        controls.SelectPlayer(power.Opponent);
        Assert.NotSame(power.Opponent, controls.HumanController.ControlledPlayer);
    }

    [Fact]
    public void ThePowerOfAHeldSkaterIsNotOffered()
    {
        var power = new Power("HealingWave");
        Assert.True(power.Ability.IsTriggerable);
        // Puts the caster himself into the jailed state without any opponent's ability, so that
        // being held is the only thing that has changed since the check above.
        power.Caster.stateManager.StartSpecialAbilityAffectedJailed();
        power.Match.For(0.1f);
        Assert.False(power.Ability.IsTriggerable);
    }

    [Theory, InlineData("JailTime"), InlineData("HappyEaster"), InlineData("FestivalFireworks")]
    public void WithNobodyLeftToAimAtAnAbilityEndsWithoutEffect(string ability)
    {
        var power = new Power(ability);
        // The button is pressed while there is still a carrier to aim at. The puck and all
        // opponents are taken away before any time runs, so the ability has to notice it on its
        // own way through.
        power.Ability.Release();
        power.Match.PuckGoesLoose();
        power.Match.Launch(new(-11, 0, -20), Vector3.Zero);
        foreach (var opponent in power.Opponent.team.players) opponent.stateManager.SmashChecked = true;
        power.Match.OnJailCellLanded.Add(this, () => Assert.Fail("The view shakes for a cell that never fell."));
        power.Match.For(3.5f);

        // The ability still passes through all its moments in order, which keeps those who wait
        // for the finish from hanging.
        Assert.Equal(["start", "action", "finish"], power.Moments);
        Assert.False(power.Effect.Active || power.TimeFrozen || power.Match.Presenter.IsDramatic);
        Assert.Empty(PropScenes.Shown<RinkUberShaderObject>());
    }

    [Fact]
    public void AnEggDropsAndCracksByItsPrisonersPowerUntilItShatters()
    {
        var power = new Power("HappyEaster").Fire().UntilAction();
        var egg = PropScenes.Shown<EasterEgg>().Single(shown => shown.TrappedPlayer == power.Opponent);
        var animator = egg.Owner.Get<Animator>()!;
        Assert.True(egg.Owner.Position.Y > 9);
        // Gives the egg four times his body check power as hit points, so that he needs four blows
        // and the loop below can follow the cracks second by second.
        egg.Initialise(power.Opponent, 4 * power.Opponent.arcadeAttributes.ScaledBodyCheckPower);

        power.UntilUnfrozen().Match.Launch(new(-11, 0, -20), Vector3.Zero).For(0.5f);
        Assert.True(egg is { State: EasterEgg.EggState.Landed, Owner.Position.Y: < 0.01f });
        Assert.False(power.Opponent.Stick!.ActiveSelf);
        foreach (string state in (string[])["Crack 2", "Crack 5", "Crack 7", "Shatter"])
        {
            // Checked before each second runs, so he is still a prisoner when the last one begins
            // and is free only after the egg has shattered.
            Assert.True(PlayerStateEgged.IsEgged(power.Opponent));
            power.Match.For(1);
            Assert.Equal(state, animator.CurrentPath());
        }
        Assert.False(PlayerStateEgged.IsEgged(power.Opponent));
        Assert.True(power.Opponent.Stick.ActiveSelf);
    }

    [Fact]
    public void AnEggBrokenByTheWhistleHoldsNothingOverForTheNextUse()
    {
        var power = new Power("HappyEaster").Fire().UntilFinish();
        var eggs = PropScenes.Shown<EasterEgg>();
        power.Match.SoundHorn();
        // Two eggs are on show, and the horn must bring both to zero hit points, so that no
        // remainder is carried into a later use.
        Assert.Equal([0, 0], eggs.Select(egg => egg.HP));
    }
}
