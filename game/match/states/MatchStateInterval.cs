namespace ZazovaZido;

/// <summary>Between two periods: asks the clock what comes next, and has the teams change ends for it.</summary>
public sealed class MatchStateInterval : MatchStateTimeout
{
    const RinkConstants.RinkFaceoffLocation Center = RinkConstants.RinkFaceoffLocation.Center;

    bool matchGoesOn;

    public override void OnEnter()
    {
        base.OnEnter();
        matchGoesOn = Clock.NextPeriod(carryOverTime: false);
        SkipTargetStateName =
            ExitStateName = !matchGoesOn ? StateNames.PostMatch : Clock.InShootout ? StateNames.Shootout : StateNames.Period;
    }

    public override void OnExit()
    {
        if (matchGoesOn) PrepareIce(newPeriod: !Clock.InShootout);
        base.OnExit();
    }

    void PrepareIce(bool newPeriod)
    {
        if (newPeriod) StateManager.DoActionOnTeams(teamAI => teamAI.team.SwapEnds());
        StateManager.SetNextFaceoffLocation(Center);
        Match.PlacePuck(Center);
        foreach (var team in Match.Teams)
        {
            team.DoLineChange(true);
            team.ChooseSetup(Center);
        }
        if (newPeriod) StateManager.DoActionOnActiveRinkPlayers(ScatterInOwnHalf);
    }

    static void ScatterInOwnHalf(PlayerStateManager state)
    {
        state.Reset();
        state.playerIK.ResetIK();
        state.player.PutInOwnHalf();
    }
}
