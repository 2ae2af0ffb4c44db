namespace ZazovaZido;

/// <summary>Has the goal lights put out and the glass mended.</summary>
public class MatchStateResetRink : MatchStateBase
{
    public bool TriggerOnEnter, TriggerOnExit = true;

    public override void OnEnter()
    {
        base.OnEnter();
        if (TriggerOnEnter) StateManager.ResetRink();
    }

    public override void OnExit()
    {
        base.OnExit();
        if (TriggerOnExit) StateManager.ResetRink();
    }
}
