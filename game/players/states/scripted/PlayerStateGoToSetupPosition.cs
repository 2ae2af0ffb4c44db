namespace ZazovaZido;

/// <summary>Skates to the set-up point, more and more gently as it comes near.</summary>
public sealed class PlayerStateGoToSetupPosition : PlayerStateSetup
{
    const float ReadyDistance = 0.2f, ReadySpeed = 0.01f, ReadyAngle = 5;

    public float normalIntensity = 0.7f, minimumIntensity = 0.1f, intensityFalloffDistance = 3, stopDistance = 0.2f;

    Vector2 setupPosition;

    public bool IsReadyAtSetupPosition(Animator animator, bool facingAlsoReady)
    {
        GetStateManager(animator);
        if (!StateManager.playerMovementAI.Exists()) return false;
        if (facingAlsoReady && MathF.Abs(TurnTo(interestPoint - setupPosition)) > ReadyAngle) return false;
        return Vector2.Distance(PlayerMovementAI.RinkPosition, setupPosition) < ReadyDistance
            && PlayerMotion.CurrentVelocityVector.Length() <= ReadySpeed;
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        (setupPosition, var facing) = SetupTarget();
        float distance = Vector2.Distance(Player.RinkPosition, setupPosition);
        float intensity = MathF.Min(distance / intensityFalloffDistance + minimumIntensity, normalIntensity);
        var avoidance =
            Player.IsGoalieOrExtra ? AvoidanceOption.RinkWall | AvoidanceOption.GoalNet : AvoidanceOption.AllNormalExceptPlayers;
        PlayerMovementAI.GoToTargetByForward(
            setupPosition, facing, 0, Player.GetNonSprintSpeed(intensity), avoidance, stopDistance, 1);
    }
}
