namespace ZazovaZido;

/// <summary>The state of a skater whom an opponent's ability has egged.</summary>
public sealed class PlayerStateEgged : PlayerStateBase
{
    static readonly int EGGED_STATE_HASH = Animator.Hash("Egged");

    public static bool IsEgged(Player? player) => player?.stateManager.GetCurrentStateHash() == EGGED_STATE_HASH;
}
