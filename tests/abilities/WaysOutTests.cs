/*
 * Breaks off abilities at different moments and in different ways, then looks for anything that
 * was not put back. Reach brings a freshly fired Power to a Moment, Leave applies a Way, and
 * Settle waits until Leftover finds nothing more. Holdup and Leftover return a description of the
 * first fault they meet, or null when all is in order, and Settle puts that text into the failure
 * message. Again has to come before each Fire, as it restores energy, cooldown and clock in the
 * match that is used repeatedly.
 */
using Blueline.Tools;

namespace Blueline.Tests;

/// <summary>However and whenever an ability is left, the match is as it was before.</summary>
public class WaysOutTests
{
    enum Moment { BeforeAction, BeforeUnfreeze, AfterUnfreeze }
    /// <summary>
    /// Finish means that nothing interferes, so Leave has no case for it and only lets two steps
    /// pass.
    /// </summary>
    enum Way { Finish, Check, KnockOut, Pause, Goal, EndOfPeriod }

    /// <summary>Longer than any effect or prop lasts.</summary>
    const float Afterlife = 45;

    [Theory, MemberData(nameof(AbilityCourseTests.Performed), MemberType = typeof(AbilityCourseTests))]
    public void NothingOfAnAbilityStays(string ability)
    {
        // One match serves the whole first loop, so something left behind by one way out would
        // also upset the next. Finish is tried once and the other five ways at three moments each,
        // which makes 16 uses.
        var power = new Power(ability);
        foreach (var way in Enum.GetValues<Way>())
            foreach (var moment in way == Way.Finish ? [Moment.BeforeAction] : Enum.GetValues<Moment>())
            {
                Reach(power.Again().Fire(), moment);
                Leave(power, way);
                Settle(power, $"{way} {moment}", stopped: way is Way.Goal or Way.EndOfPeriod);
            }

        foreach (var moment in Enum.GetValues<Moment>())
        {
            // An exit ends the match, so each further moment needs a new one. The first can still
            // use the match from the loop above.
            if (moment != Moment.BeforeAction) power = new(ability);
            Reach(power.Again().Fire(), moment);
            power.Match.OnExitRequest.Raise();
            power.Match.ToTheEnd(within: 3).For(0.05f);
            Assert.Equal(1, Time.Scale);
            // Inactive objects count too, so a prop that was merely hidden and not removed is
            // found as well.
            Assert.Empty(World.FindAll<RinkUberShaderObject>(includeInactive: true));
            Assert.Empty(World.FindAll<Puck>(includeInactive: true));
        }
    }

    [Theory, InlineData(true), InlineData(false)]
    public void OnlyAStopOfPlayBeforeTheActionGivesThePowerBack(bool human)
    {
        var power = new Power("HealingWave", options: human ? Hands.HumanAtHome : null);
        foreach (var way in (Way[])[Way.Check, Way.KnockOut, Way.Goal, Way.EndOfPeriod])
            foreach (var moment in Enum.GetValues<Moment>())
            {
                Reach(power.Again().Fire(), moment);
                Leave(power, way);
                power.UntilFinish().UntilPlay();
                // The pattern after "is" covers both Goal and EndOfPeriod, and the moment has to
                // fit either of them. Of the 12 combinations just two give the power back: a goal
                // or the end of the period before the action.
                bool isBack = moment == Moment.BeforeAction && way is Way.Goal or Way.EndOfPeriod;
                Assert.True(isBack == power.Ability.IsCooldownFinished, $"{way} {moment}");
            }
    }

    /// <summary>
    /// Expects that Fire has just returned. BeforeAction goes 0.1 seconds into the start,
    /// BeforeUnfreeze stops as soon as the action is announced, and AfterUnfreeze waits on from
    /// there until time runs again.
    /// </summary>
    static void Reach(Power power, Moment moment)
    {
        if (moment == Moment.BeforeAction) power.Match.For(0.1f);
        else power.UntilAction();
        if (moment == Moment.AfterUnfreeze) power.UntilUnfrozen();
    }

    /// <summary>
    /// Ends with two steps of time so that the match can react before the caller looks at it.
    /// </summary>
    static void Leave(Power power, Way way)
    {
        var match = power.Match;
        var caster = power.Caster;
        switch (way)
        {
            case Way.Check:
                // He is immune before the action, but not to a chain.
                if (match.Clock.inPlay && !caster.stateManager.StartBodyChecked(power.Opponent, keepPuck: false, 1))
                    caster.stateManager.StartChainChecked();
                break;
            case Way.KnockOut:
                // Takes exactly the energy he has, which brings him to zero and knocks him out.
                caster.energy.SubtractEnergy(caster.Energy, caster.energy.KnockedOutGetUpPercentGeneral, power.Opponent, false);
                break;
            case Way.Pause:
                match.OnPauseRequest.Raise();
                match.For(0.2f).OnResumeRequest.Raise();
                break;
            case Way.Goal:
                MatchScripts.DropPuckIntoNet(caster.team);
                var goal = caster.team.CurrentTeamObjects.goal;
                // The goal's event is raised directly, so the goal does not depend on the puck
                // being noticed as it crosses the line.
                goal.onPuckEnteredGoal.Raise(match.Puck, goal);
                break;
            case Way.EndOfPeriod:
                match.Clock.remainingTime = 0.001f;
                break;
        }
        match.For(2 / 60f);
    }

    /// <summary>
    /// What holds up play must be gone with the caster's state; what the ability has left on the ice may take its time.
    /// </summary>
    static void Settle(Power power, string story, bool stopped)
    {
        // The state has to be over first, since freezing and blocking are legitimate while it
        // lasts.
        power.UntilFinish();
        Assert.True(Holdup(power) is null, $"{story}: {Holdup(power)}");
        if (stopped) power.UntilPlay();
        // Looks again after each quarter of a second. After a stop of play the leftover is
        // tolerated at 0, 0.25, 0.5 and 0.75 seconds and fails the test at 1; without a stop the
        // limit is Afterlife.
        for (float waited = 0; Leftover(power) is { } leftover; waited += 0.25f)
        {
            Assert.True(waited < (stopped ? 1 : Afterlife), $"{story}: {leftover}");
            power.Match.For(0.25f);
        }
    }

    /// <summary>
    /// The first fault found wins. The caster's immunity counts only when his effect is no longer
    /// active, because some effects protect him beyond his own state.
    /// </summary>
    static string? Holdup(Power power) =>
        power.TimeFrozen || power.Match.SpecialAbilityManager.BlockOtherSpecialAbilities ? "the manager still holds the match"
        : power.Match.Puck.Frozen || power.Match.Players.Exists(player => player.Frozen) ? "something is frozen"
        : power.Caster.immuneToChecks && power.Ability.SpecialAbilityEffect is not { Active: true } ? "he is immune"
        : null;

    /// <summary>
    /// Players are examined first, then the effect, props, puck and camera. The camera and time
    /// scale are judged only while the clock is in play, since a stoppage may have a view of its
    /// own.
    /// </summary>
    static string? Leftover(Power power)
    {
        var match = power.Match;
        var puck = match.Puck;
        if (match.Players.Select(LeftoverOn).FirstOrDefault(fault => fault is not null) is { } fault) return fault;
        return power.Ability.SpecialAbilityEffect is { Active: true } ? "the effect is active"
            : World.Find<RinkUberShaderObject>() is { } prop ? $"{prop} stays"
            : World.FindAll<Puck>().Count() != 1 ? "there is not just one puck"
            : puck.Owner.Above<RinkUberShaderObject>() is not null || !puck.Owner.ActiveInHierarchy ? "the puck is away"
            : match.Clock.inPlay && (match.Presenter.IsDramatic || Time.Scale != 1) ? "the camera has not come back"
            : null;
    }

    /// <summary>
    /// Goalies are left out of the immunity check, and a player in the sin bin may be hidden. The
    /// pattern on arcadeAttributes demands that all three scales are back at exactly 1.
    /// </summary>
    static string? LeftoverOn(Player player) =>
        player.immuneToChecks && player.IsOutfield ? $"{player.FullName} is immune"
        : player.stateManager.SpecialAbilityAffectedInProgress ? $"{player.FullName} is a victim"
        : player.Motion.CurrentAnimationState.IsSpecialAbility() || player.Motion.CurrentAnimationState.IsSpecialAbilityAffected()
            ? $"{player.FullName} is in {player.Motion.CurrentAnimationState}"
        : player.arcadeAttributes is not { ShotPowerScale: 1, BodyCheckPowerScale: 1, HPScale: 1 }
            ? $"{player.FullName} has not his own powers"
        : !player.Stick!.ActiveSelf ? $"{player.FullName} has no stick"
        : !player.IsVisible && !player.sinBinned ? $"{player.FullName} is hidden"
        : player.Owner.Child(PlayerBones.Root)!.Position.Y > 0.01f ? $"{player.FullName} is lifted"
        : null;
}
