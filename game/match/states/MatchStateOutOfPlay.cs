namespace ZazovaZido;

/// <summary>All that happens between a whistle and the next drop of the puck.</summary>
public sealed class MatchStateOutOfPlay : MatchStateSubStateMachine
{
    bool endsMatchBehindWipe;

    public StopPlayInfo? StopPlayInfo { get; set; }

    public override void OnEnter()
    {
        base.OnEnter();
        EntrySubStateName = StateNames.PrepareFaceoff;
        if (Clock.InOvertime && !Match.IsMatchTied) EndSuddenDeath();
    }

    public override void OnExit()
    {
        base.OnExit();
        if (endsMatchBehindWipe) StateMachine.DoPreparedStateChange();
        StopPlayInfo = null;
    }

    void EndSuddenDeath()
    {
        SkipTargetStateName = ExitStateName = StateNames.EndPeriod;
        if (Match.Generator.ReplayEnabled) this[StateNames.Replay]!.SkipTargetStateName = StateNames.Exit;
        // The goal's own wipe makes this change in place of the one it meant to.
        else endsMatchBehindWipe = StateMachine.PrepareStateChange(StateNames.EndPeriod);
    }
}
