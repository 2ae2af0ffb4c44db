namespace ZazovaZido;

/// <summary>The place of a replay or rewind in the flow. Nothing is recorded yet, so it is passed at once.</summary>
public sealed class MatchStateReplay : MatchStateResetRink
{
    public override void OnEnter()
    {
        base.OnEnter();
        Match.OnClearMessages.Raise();
    }

    /// <summary>There are no replay cameras to go through yet.</summary>
    public void SwitchCamera() { }

    public override void OnUpdate() => StateMachine.Skip();
}
