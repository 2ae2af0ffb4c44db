namespace ZazovaZido;

/// <summary>The last state: it has the match torn down.</summary>
public sealed class MatchStateEndMatch : MatchStateBase
{
    public override void OnEnter()
    {
        base.OnEnter();
        TimescaleStack.ResetStack();
        Match.Generator.EndMatch(Reason, unloadScene: false);
    }

    Match.MatchEndReason Reason => Clock.currentPeriodType switch
    {
        Rulebook.PeriodType.Regulation => Match.MatchEndReason.RegulationTimeEnd,
        Rulebook.PeriodType.Overtime => Match.MatchEndReason.OvertimeEnd,
        Rulebook.PeriodType.Shootout => Match.MatchEndReason.ShootoutEnd,
        _ => Match.MatchEndReason.Unknown,
    };
}
