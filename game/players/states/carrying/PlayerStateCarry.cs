namespace ZazovaZido;

/// <summary>The places and paces that the carrier's ways of skating share.</summary>
public abstract class PlayerStateCarry : PlayerStateBase
{
    const float SlotDepth = 2, WaitShortOfLine = 1.8f;

    protected const float WingLane = PlayerStateDecideMovementWithPossession.WingLane;

    protected void RushTheSlot(AvoidanceOption avoidance, float allowRange) => PlayerMovementAI.GoToTargetByForward(
        AttackedGoal - TeamAI.TeamHeading * SlotDepth, 0, Player.GetSprintSpeed(1), avoidance, allowRange, 0.8f);

    protected void CruiseTo(Vector2 point, float allowRange) =>
        PlayerMovementAI.GoToTargetByForward(point, 0, Player.GetNonSprintSpeed(1), AvoidanceOption.AllNormal, allowRange, 1);

    /// <summary>Skates across the rink without coming nearer than a stick's length to the attacking blue line.</summary>
    protected void CrossOnside(float x) => CruiseTo(
        new(x, AttackSign * MathF.Min(Player.RinkPosition.Y * AttackSign, RinkConstants.kBlueLineOffset - WaitShortOfLine)), 2);
}
