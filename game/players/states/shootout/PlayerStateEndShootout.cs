namespace ZazovaZido;

/// <summary>The taker's attempt is over.</summary>
public sealed class PlayerStateEndShootout : PlayerStateBase
{
    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        StateManager.SetShootoutEnabled(false);
    }
}
