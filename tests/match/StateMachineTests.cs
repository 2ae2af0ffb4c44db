namespace Blueline.Tests;

public class StateMachineTests : WorldTest
{
    readonly MatchStateMachine root = new();
    readonly MatchStateSubStateMachine period;

    public StateMachineTests()
    {
        period = root.AddState("Period",
            new MatchStateSubStateMachine { EntrySubStateName = "Play", ExitStateName = "Interval" });
        period["Play"] = new MatchStateBase { SkipTargetStateName = "Exit" };
        period["Wait"] = new MatchStateComposite(new MatchStateTimeout { TimeoutDuration = 2, ExitStateName = "Play" });
        root["Interval"] = new MatchStateBase();
    }

    [Fact]
    public void ASubStateThatLeavesForExitLeavesItsMachine()
    {
        root.SetState("Period");
        List<string> calls = [];
        period["Play"]!.OnExitState.Add(this, () => calls.Add("play exits"));
        period.SubStateMachine.OnExitState.Add(this, (_, _) => calls.Add("inner left"));
        period.OnExitState.Add(this, () => calls.Add("period exits"));
        root.OnExitState.Add(this, (_, _) => calls.Add("outer left"));
        root.OnTransitionState.Add(this, (_, _, _, _) => calls.Add("outer transition"));
        root["Interval"]!.OnEnterState.Add(this, () => calls.Add("interval enters"));
        root.OnEnterState.Add(this, (_, _) => calls.Add("outer entered"));

        Assert.True(root.Skip());

        Assert.Equal(["play exits", "inner left", "period exits", "outer left", "outer transition", "interval enters",
            "outer entered"], calls);
        Assert.Equal(("Exit", null), (period.SubStateMachine.CurrentStateName, period.SubStateMachine.CurrentState));
    }

    [Fact]
    public void AnEntryHoldsForOneVisitAndATimeoutCountsGameTime()
    {
        Time.Scale = 0.5f;
        root.SetState("Period", "Wait");
        Assert.Equal("Play", period.EntrySubStateName);
        Assert.Null(root["Period.Wait.Further"]);

        Seconds(3.9f);
        root.Update();
        Assert.True(root["Period.Wait"]!.Active);
        Seconds(0.2f);
        root.Update();
        Assert.True(root["Period.Play"]!.Active);
    }

    [Fact]
    public void NothingMovesWhileAChangeIsPrepared()
    {
        root.SetState("Period");
        Assert.True(period.SubStateMachine.PrepareStateChange("Wait"));

        root.SetState("Interval");
        Assert.False(root.Skip());
        Assert.False(root.PrepareSkip());
        Assert.True(root["Period.Play"]!.Active);

        root.DoPreparedStateChange();
        Assert.True(root["Period.Wait"]!.Active);
    }
}
