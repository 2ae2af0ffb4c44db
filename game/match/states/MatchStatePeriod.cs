namespace ZazovaZido;

/// <summary>Opens a period: the gate is shut, the lines are chosen, and the first faceoff is at centre ice.</summary>
public sealed class MatchStatePeriod : MatchStateBase
{
    int LineSize => (Clock.InOvertime, Match.Rulebook.overtimeMode) switch
    {
        (true, Rulebook.OvertimeMode.SuddenDeath5Vs5) => 5,
        (true, Rulebook.OvertimeMode.SuddenDeath4Vs4) => 4,
        _ => 3,
    };

    public override void OnEnter()
    {
        base.OnEnter();
        Stadium.SetGateOpen(false);
        foreach (var team in Match.Teams)
        {
            team.regularLineSize = LineSize;
            team.PrepareLineChange();
        }
        StateManager.SetNextFaceoffLocation(RinkConstants.RinkFaceoffLocation.Center);
    }
}
