namespace ZazovaZido;

/// <summary>A player who knows where a shot will pass him and whether he can reach it.</summary>
public sealed class GoaliePlayer : Player
{
    const float SavePlaneDistance = 0.8f;
    const float ReachBehindGoalLine = 0.2f, Reach = 2.52f, ReachBesideGoal = 0.5f;

    /// <summary>Those of his present stance.</summary>
    public GoalieSaveParameters saveParameters = new();

    public GoalieStateManager GoalieStateManager => (GoalieStateManager)stateManager;

    /// <summary>From a point in his own frame to the save pose, -1 to 1 each way.</summary>
    public Vector2 GetNormalisedCalculatedSavePosition(Vector3 local)
    {
        var reach = saveParameters.saveCalculatingRadius;
        return new(2 * Maths.InverseLerp(-reach.X, reach.X, local.X) - 1, 2 * Maths.InverseLerp(0, reach.Y, local.Y) - 1);
    }

    public bool IsSavePossible(Vector3 local) => Reaches(local, saveParameters.savePossibleRadius);
    public bool IsSaveAttemptable(Vector3 local) => Reaches(local, saveParameters.saveAttemptRadius);

    /// <summary>Where and when a flying puck meets the plane just in front of him.</summary>
    public bool ComputePlanarIntercept(
        Vector3 puckPosition, Vector3 puckVelocity, out Vector3 local, out Vector3 world, out float time)
    {
        var plane = new Plane(Forward, -Vector3.Dot(Forward, Position + Forward * SavePlaneDistance));
        var path = new Ray(puckPosition, puckVelocity);
        if (!path.Meets(plane, out float distance))
        {
            local = Vector3.Zero;
            world = Vector3.Zero;
            time = float.PositiveInfinity;
            return false;
        }
        time = distance / puckVelocity.Length();
        world = path.At(distance) + Physics.Gravity / 2 * time * time;
        local = Owner.InverseTransformPoint(world);
        return true;
    }

    /// <summary>Round his goal he also goes for pucks that his stick would not reach. One that lies on it is the referee's.</summary>
    public override void UpdateStealRange()
    {
        base.UpdateStealRange();
        var puck = Match.Puck;
        if (puck.PossessionPlayer is { } carrier && carrier != this && carrier.team == team && carrier.stateManager.IsSteered)
        {
            // He would lie on it until the whistle, in the middle of what the human does.
            stateManager.puckInStealRange = false;
            return;
        }

        var at = puck.RinkPosition;
        var post = RinkConstants.GetClosestGoalPostPosition(at);
        bool inFrontOfHisGoal = puck.Position.Y < RinkConstants.kGoalSize.Y
            && MathF.Abs(at.Y) < MathF.Abs(post.Y) + ReachBehindGoalLine
            && Maths.Sign(at.Y) == Maths.Sign(RinkPosition.Y)
            && Vector2.Distance(at, post) < Reach && Vector2.Distance(at, RinkPosition) < Reach
            && MathF.Abs(at.X) < RinkConstants.kGoalSize.X + RinkConstants.GoalPostDiameter + ReachBesideGoal;
        if (!inFrontOfHisGoal) return;

        var fromGoal = at - new Vector2(0, post.Y);
        bool closingIn = (fromGoal + puck.GetRinkVelocity()).LengthSquared() < fromGoal.LengthSquared();
        if (closingIn || puck.PossessionPlayer?.team != team) stateManager.puckInStealRange = true;
    }

    bool Reaches(Vector3 local, Vector2 reach) =>
        !GoalieStateManager.IgnoreSaving && MathF.Abs(local.X) <= reach.X && MathF.Abs(local.Y) <= reach.Y;
}
