namespace ZazovaZido;

/// <summary>Clears old requests when a player's role changes, and puts the puck on his blade or takes it off.</summary>
public sealed class PlayerStatePossessionChange : PlayerStateBase
{
    public bool hasPossession;

    public override void OnStateMachineEnter(Animator animator)
    {
        base.OnStateMachineEnter(animator);
        StateManager.ResetActions();
    }

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetPossession(hasPossession);
    }
}
