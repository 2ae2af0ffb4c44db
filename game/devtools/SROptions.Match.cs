/*
 * Holds the match options of the debug panel. DebugOption finds them by reflection, so a public
 * switch, number, enumeration or parameterless void method becomes a row merely by being declared
 * here, while the private helpers stay out. The plain switches only keep their value; the other
 * members act at once, and the commands look the match up anew at each call.
 */
using System.ComponentModel;

namespace ZazovaZido;

// Outside a match these do nothing, and what would stop play does nothing unless play is live.
public sealed partial class SROptions
{
    /// <summary>
    /// A name of its own, so that DebugPanel can set and lift its pause without touching this
    /// entry.
    /// </summary>
    const string TimescaleName = "SROptionsTimescale";
    const float LastSecond = 1, KnockOutGetUpPercent = 0.5f;

    [Category(InMatch), DisplayName("AI always fail poke checks?")]
    public bool AIAlwaysFailPokeChecks { get; set; }

    [Category(InMatch), DisplayName("Human always win poke checks?")]
    public bool HumanAlwaysWinPokeChecks { get; set; }

    /// <summary>Goalies start no saves.</summary>
    [Category(InMatch), DisplayName("Disable saving?")]
    public bool DisableSaving { get; set; }

    /// <summary>No ability needs to cool down, on either side.</summary>
    [Category(Abilities), DisplayName("Human Instant Recharge")]
    public bool HumanInstantRecharge { get; set; }

    /// <summary>Breaks into a debugger, if one is attached.</summary>
    [Category(Abilities), DisplayName("Pause Editor On Special Ability Start")]
    public bool PauseEditorOnSpecialAbilityStart { get; set; }

    /// <summary>
    /// Negative values become 0. The initial 1 goes straight to the backing field without running
    /// the setter, so TimescaleStack gets no entry until somebody sets a value.
    /// </summary>
    [Category(InMatch), DisplayName("Timescale")]
    public float Timescale
    {
        get;
        set
        {
            field = MathF.Max(0, value);
            TimescaleStack.SetTimescale(TimescaleName, field);
        }
    } = 1;

    /// <summary>Physics steps a second.</summary>
    [Category(InMatch), DisplayName("Fixed Framerate")]
    public float FixedFrameRate
    {
        // Stored as the seconds of one step: 50 is kept as 0.02 and read back as 50, with the
        // rounding hiding float error. The floor of 1 keeps a 0 from dividing by zero.
        get => MathF.Round(1 / Time.PhysicsDelta, 3);
        set => Time.PhysicsDelta = 1 / MathF.Max(1, value);
    }

    [Category(InMatch), DisplayName("V Sync Count")]
    public int VSyncCount
    {
        get => Graphics.VSyncCount;
        set => Graphics.VSyncCount = Math.Clamp(value, 0, 1);
    }

    static Match? Match => World.Find<Match>();
    /// <summary>
    /// Null between plays as well as without a match; the clock below needs only a match.
    /// </summary>
    static Match? LiveMatch => Match is { StateManager.timeKeeping.inPlay: true } match ? match : null;
    static TimeKeeping? Clock => Match?.StateManager.timeKeeping;
    static Team? AITeam => Match?.AITeam;
    static Team? HumanTeam => Match?.HumanTeam;

    [Category(InMatch), DisplayName("AI Team On/Off")]
    public void DisableAITeamToggle() => AITeam?.DebugDisableToggle(exceptCenter: false);

    [Category(InMatch), DisplayName("AI Team On/Off except Center")]
    public void DisableAITeamExceptCenterToggle() => AITeam?.DebugDisableToggle(exceptCenter: true);

    [Category(InMatch), DisplayName("Human Team On/Off")]
    public void DisableHumanTeamToggle() => HumanTeam?.DebugDisableToggle(exceptCenter: false);

    /// <summary>
    /// One second is left rather than none, so the clock still runs out by itself. Without a match
    /// the assignment is skipped.
    /// </summary>
    [Category(InMatch), DisplayName("End Period")]
    public void EndPeriod() => Clock?.remainingTime = LastSecond;

    [Category(InMatch), DisplayName("Go To Overtime End")]
    public void GoToOvertimeEnd()
    {
        if (Clock is not { } clock) return;
        clock.currentPeriodNumber = 1;
        clock.currentPeriodType = Rulebook.PeriodType.Overtime;
        clock.remainingTime = LastSecond;
    }

    [Category(InMatch), DisplayName("+1 Human Goal")]
    public void ScoreHumanGoal() => ScoreGoal(HumanTeam);

    [Category(InMatch), DisplayName("+1 AI Goal")]
    public void ScoreAIGoal() => ScoreGoal(AITeam);

    /// <summary>
    /// Infinity less any elapsed time is still infinity. The two commands above make the time
    /// finite again.
    /// </summary>
    [Category(InMatch), DisplayName("Infinite Time")]
    public void InfiniteTime() => Clock?.remainingTime = float.PositiveInfinity;

    /// <summary>
    /// Strikes both teams, each player for his whole ScaledHP, but spares the one in possession.
    /// </summary>
    [Category(InMatch), DisplayName("Knock-out")]
    public void KnockOut()
    {
        if (Match is not { AITeam: var computer } match) return;
        foreach (var player in computer.OpposingTeam.ActiveRinkPlayers.Concat(computer.ActiveRinkPlayers))
        {
            if (player == match.PossessionPlayer) continue;
            player.energy.SubtractEnergy(player.arcadeAttributes.ScaledHP, KnockOutGetUpPercent, source: null, fromRegen: false);
        }
    }

    /// <summary>
    /// Takes the first AI player who is no goalie or extra and whose ability can be triggered; if
    /// there is none, nothing happens.
    /// </summary>
    [Category(Abilities), DisplayName("Trigger an AI Special Ability")]
    public void TriggerAnAISpecialAbility()
    {
        var ready = AITeam?.ActiveRinkPlayers
            .FirstOrDefault(player => player is { IsGoalieOrExtra: false, specialAbility.IsTriggerable: true });
        if (ready?.specialAbility is not { } ability) return;
        // Read before Press, so that nothing Press changes can sway the choice. An ability that is
        // not instantaneous stays pressed.
        bool isInstantaneous = ability.IsInstantaneous;
        ability.Press();
        if (isInstantaneous) ability.Release();
    }

    /// <summary>
    /// Needs live play and at least two entries in the scorers' players, as the first two are
    /// credited. The goal is the opposing team's.
    /// </summary>
    static void ScoreGoal(Team? scorers)
    {
        if (LiveMatch is not { } match || scorers is null) return;
        match.StateManager.goalKeeping.TriggerGoalScored(new(scorers.players[0], scorers.players[1], SecondAssistPlayer: null,
            scorers.OpposingTeam.CurrentTeamObjects.goal, scorers.currentAdvantage));
    }
}
