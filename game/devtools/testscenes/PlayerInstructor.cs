namespace ZazovaZido;

/// <summary>
/// Sends a player to a target, where he is to face the heading mark. It has the last word on where he skates.
/// </summary>
public sealed class PlayerInstructor : Component
{
    const float AllowedRange = 0.5f, LookAhead = 1;

    public PlayerMovementAI player = null!;
    public required SceneObject target, heading;

    /// <summary>Before his skating, and after what he has decided himself.</summary>
    protected override StepOrder Order => StepOrder.Teams;

    protected override void Step() => player.GoToTarget2D(
        target.GetRinkPosition(), (heading.Position - target.Position).RinkHeadingAngle(), targetSpeed: 0,
        PlayerConstants.FORWARD_VELOCITY_NON_SPRINT_RANGE.BestMaximum, turnInterest: 1,
        AvoidanceOption.AllNormal, AllowedRange, LookAhead);
}
