namespace ZazovaZido;

/// <summary>The state of a skater whom an opponent's ability has seduced.</summary>
public sealed class PlayerStateSeduced : PlayerStateBase
{
    static readonly int SEDUCED_STATE_HASH = Animator.Hash("Seduced");

    public static bool IsSeduced(Player? player) => player?.stateManager.GetCurrentStateHash() == SEDUCED_STATE_HASH;
}
