namespace ZazovaZido;

/// <summary>A state that leaves when its time is up, at once or behind the screen wipe.</summary>
public class MatchStateTimeout : MatchStateBase
{
    public float TimeoutDuration;
    public bool Realtime, TransitionOnTimeout;

    float startTime;
    bool wipeStarted;

    public float CurrentTime => Realtime ? Time.RealNow : Time.Now;
    public float ElapsedTime => CurrentTime - startTime;
    public float TimeRemaining => TimeoutDuration - ElapsedTime;

    public override void OnEnter()
    {
        base.OnEnter();
        startTime = CurrentTime;
        wipeStarted = false;
    }

    public override void OnUpdate()
    {
        if (ElapsedTime < TimeoutDuration) return;
        if (!TransitionOnTimeout) Leave();
        else if (!wipeStarted) wipeStarted = LeaveBehindWipe();
    }
}
