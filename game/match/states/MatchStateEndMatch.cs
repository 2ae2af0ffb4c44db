namespace ZazovaZido;

/// <summary>The last state: it has the match torn down.</summary>
public sealed class MatchStateEndMatch : MatchStateBase
{
    public override void OnEnter()
    {
        base.OnEnter();
        TimescaleStack.ResetStack();
        Match.Generator.EndMatch(Match.ReasonAtCompletion, unloadScene: false);
    }
}
