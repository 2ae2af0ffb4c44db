using Blueline.Tools;

namespace Blueline.Tests;

/// <summary>
/// A match in which one home skater has an ability: <c>var power = new Power("Howitzer").Fire().UntilFinish();</c>
/// </summary>
public sealed class Power
{
    /// <summary>The moments of his ability so far: "start", "action" and "finish".</summary>
    public readonly List<string> Moments = [];

    /// <summary>
    /// The faceoff is over and all stand as <see cref="AbilityScripts.Stage"/> puts them. Nobody uses an ability unasked.
    /// </summary>
    public Power(string ability, int level = 0, int seed = 1, MatchOptions? options = null)
    {
        var loader = Play.NewLoader(seed);
        Play.WithoutCalls(loader.Generator);
        options ??= Play.Even;
        AbilityScripts.Equip(loader.Teams.teams[options.HomeTeam], ability, level);
        Match = loader.Start(options);
        AbilityScripts.ForbidComputer(Match);
        UntilPlay().Match.For(0.5f);

        Caster = AbilityScripts.CasterOf(Match);
        Match.OnSpecialAbilityStart.Add(this, _ => Moments.Add("start"));
        Match.OnSpecialAbilityAction.Add(this, _ => Moments.Add("action"));
        Match.OnSpecialAbilityFinish.Add(this, _ => Moments.Add("finish"));
        AbilityScripts.Stage(Caster);
    }

    public Match Match { get; }
    public Player Caster { get; }
    public PlayerSpecialAbility Ability => Caster.specialAbility!;
    public SpecialAbilityEffect Effect => Ability.SpecialAbilityEffect!;
    public bool TimeFrozen => Match.SpecialAbilityManager.TimeFrozen;

    /// <summary>The opposing centre. He has the puck if the ability is one for defending.</summary>
    public Player Opponent => Caster.team.OpposingTeam.GetActivePlayer(PlayerPosition.Center)!;
    public Player OpposingGoalie => Caster.team.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;

    /// <summary>Sets the scene anew in the same match, with everybody fit, the ability ready and the period young.</summary>
    public Power Again()
    {
        UntilPlay();
        Match.Clock.currentPeriodNumber = 1;
        Match.Clock.remainingTime = Match.Rulebook.RegulationMatchDurationSeconds / 3;
        foreach (var player in Match.Players) player.energy.SetEnergy(player.energy.ScaledHP, null, fromRegen: true);
        Ability.CooldownTimeRemaining = 0;
        AbilityScripts.Stage(Caster);
        return this;
    }

    /// <summary>Skips whatever stoppage there is.</summary>
    public Power UntilPlay()
    {
        Match.Until(() =>
        {
            if (Match.Path is not (StatePaths.InPlay or StatePaths.Faceoff)) Match.StateManager.StateMachine.Skip();
            return Match.Path == StatePaths.InPlay;
        });
        return this;
    }

    /// <summary>Presses the button and plays until time is frozen.</summary>
    public Power Fire()
    {
        Moments.Clear();
        Assert.True(Ability.IsTriggerable, $"{Ability.SpecialAbilityData!.AbilityId} is not on offer.");
        Ability.Release();
        return Until("start", within: 0.1f);
    }

    public Power UntilAction() => Until("action", within: 6);

    public Power UntilUnfrozen()
    {
        Match.Until(() => !TimeFrozen, within: 6);
        return this;
    }

    /// <summary>Until he has left the ability; its effect may go on.</summary>
    public Power UntilFinish()
    {
        Match.Until(() => !Caster.stateManager.SpecialAbilityInProgress, within: 15).For(2 / 60f);
        return this;
    }

    Power Until(string moment, float within)
    {
        Match.Until(() => Moments.Contains(moment), within, $"the ability's {moment}");
        return this;
    }
}
