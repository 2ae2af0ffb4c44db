namespace ZazovaZido;

/// <summary>Takes the messages off the screen when it is left.</summary>
public sealed class MatchStateClearMessages : MatchStateBase
{
    public override void OnExit()
    {
        base.OnExit();
        Match.OnClearMessages.Raise();
    }
}
