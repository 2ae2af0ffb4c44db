namespace ZazovaZido;

/// <summary>Hockey is played and the clock runs, until the period ends or play is stopped.</summary>
public sealed class MatchStateInPlay : MatchStateBase
{
    public float PuckStuckTimeToFrozenPuck = 5;

    public override void OnEnter()
    {
        StartPlay();
        Clock.onEndPeriod.Add(this, OnEndPeriod);
    }

    public override void OnUpdate()
    {
        if (Match.Puck.StuckTime >= PuckStuckTimeToFrozenPuck)
            StateManager.StopPlayFrozenPuck(new(null, Match.Puck.RinkPosition));
    }

    public override void OnExit()
    {
        base.OnExit();
        Clock.onEndPeriod.Remove(this);
        Clock.OutOfPlay();
    }

    void StartPlay()
    {
        base.OnEnter();
        Clock.InPlay();
    }

    void OnEndPeriod()
    {
        if (Match.Rulebook.advancePeriodWithoutStopping && Clock.NextPeriod(carryOverTime: true)) StartPlay();
        else Leave();
    }
}
