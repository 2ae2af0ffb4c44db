namespace ZazovaZido;

/// <summary>Puts a player at a bench's door at once and gives him a seat.</summary>
public sealed class PlayerStateWarpToBench : PlayerStateBase
{
    public Bench? targetBench;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerIK.ResetIK();
        if (!targetBench.Exists()) return;
        PlayerMovementAI.WarpToTarget(targetBench.EntryExitPointRinkPosition, targetBench.Owner.Forward.WorldToRinkVector());
    }
}
