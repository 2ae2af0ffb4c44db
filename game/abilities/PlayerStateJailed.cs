namespace ZazovaZido;

/// <summary>The state of a skater whom an opponent's ability has jailed.</summary>
public sealed class PlayerStateJailed : PlayerStateBase
{
    static readonly int JAILED_STATE_HASH = Animator.Hash("Jailed");

    public static bool IsJailed(Player? player) => player?.stateManager.GetCurrentStateHash() == JAILED_STATE_HASH;
}
