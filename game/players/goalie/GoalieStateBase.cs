namespace ZazovaZido;

/// <summary>A behaviour on a state of a goalie's behaviour machine.</summary>
public abstract class GoalieStateBase : PlayerStateBase
{
    public GoalieStateManager GoalieStateManager => (GoalieStateManager)StateManager;
    public GoaliePlayer GoaliePlayer => (GoaliePlayer)Player;
    public HockeyGoalieMotion GoalieMotion => (HockeyGoalieMotion)PlayerMotion;

    /// <summary>Whether the puck, going this way, would cross the goal line within so many goal widths around the goal.</summary>
    public bool IsPuckHeadingTowardsGoalArea(Vector2 velocity, float safetyWidthScale)
    {
        Vector2 puck = Puck.RinkPosition, direction = velocity.Normalized();
        float wayToLine = (OwnGoal.Y - puck.Y) / direction.Y;
        float halfWidth = (RinkConstants.kGoalSize.X / 2 + RinkConstants.GoalPostDiameter) * safetyWidthScale;
        return wayToLine > 0 && wayToLine < RinkConstants.kRinkLength && MathF.Abs(puck.X + direction.X * wayToLine) < halfWidth;
    }
}
