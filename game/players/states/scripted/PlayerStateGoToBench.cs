namespace ZazovaZido;

/// <summary>Skates to a bench's door and takes a seat there.</summary>
public sealed class PlayerStateGoToBench : PlayerStateBase
{
    const float DoorRange = 1.5f;
    const float Stroll = 0.6f;

    public Bench? targetBench;
    public bool urgent;

    protected override void OnAIStateUpdate()
    {
        PlayerMotion.SetAnimationState(AnimationState.Skate);
        StateManager.GoingToBench = true;
        if (!targetBench.Exists()) return;
        var door = targetBench.EntryExitPointRinkPosition;
        if (Vector2.Distance(Player.RinkPosition, door) < DoorRange)
        {
            StateManager.WarpToBench(targetBench);
            return;
        }
        float topSpeed = urgent ? Player.GetSprintSpeed(1) : Player.GetNonSprintSpeed(Stroll);
        PlayerMovementAI.GoToTarget(door, 0, topSpeed, AvoidanceOption.AllNormalExceptPlayers, allowRange: 0.1f, lookahead: 1);
    }
}
