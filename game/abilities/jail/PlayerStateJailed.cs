namespace ZazovaZido;

/// <summary>The state of a skater who stands in an opponent's jail and hangs his head.</summary>
public sealed class PlayerStateJailed : PlayerStateBase
{
    public const string StateName = "Jailed";
    const float LooksAhead = 2;

    static readonly int JAILED_STATE_HASH = Animator.Hash(StateName);

    float startTime;

    public static bool IsJailed(Player? player) => player?.stateManager.GetCurrentStateHash() == JAILED_STATE_HASH;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        startTime = Time.Now;
        PlayerMotion.CurrentVelocityVector = Vector2.Zero;
        PlayerMotion.SetAnimationState(AnimationState.Jailed);

        // Else whoever skates into him would push him about with his cell. His next state frees him.
        PlayerMotion.SetRigidbodyIsKinematic(true);
        Match.OnJailed.Raise(Player);
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        DejectUpdate();
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        PlayerMotion.SetAnimationState(AnimationState.Skate);
        PlayerIK.desiredLookAt = Vector3.Zero;
        PlayerIK.desiredLookAtWeight = 0;
    }

    void DejectUpdate()
    {
        PlayerIK.desiredLookAt = Player.Position + Player.Forward * LooksAhead;
        PlayerIK.desiredLookAtWeight = Maths.SmoothStep(0, 1, Time.Now - startTime);
    }
}
