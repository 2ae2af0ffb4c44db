namespace ZazovaZido;

// Ways to reach a point. The player travels at the maximum speed, brakes to the target speed, and is there within the allow
// range. Without a facing he arrives facing the way he came.
public sealed partial class PlayerMovementAI
{
    const float SlowestInTurn = 0.3f;

    /// <summary>Skates forwards or backwards, whichever suits the final facing.</summary>
    public void GoToTarget(Vector2 target, float facing, float targetSpeed, float maximumSpeed,
        AvoidanceOption avoid, float allowRange, float lookahead)
    {
        bool backwards = MathF.Abs(Maths.DeltaAngle(HeadingTo(target), facing)) > 90;
        Approach(target, facing, backwards, targetSpeed, maximumSpeed, avoid, allowRange, lookahead);
    }

    public void GoToTarget(Vector2 target, Vector2 facing, float targetSpeed, float maximumSpeed,
        AvoidanceOption avoid, float allowRange, float lookahead) =>
        GoToTarget(target, facing.RinkHeadingAngle(), targetSpeed, maximumSpeed, avoid, allowRange, lookahead);

    public void GoToTarget(
        Vector2 target, float targetSpeed, float maximumSpeed, AvoidanceOption avoid, float allowRange, float lookahead) =>
        GoToTarget(target, HeadingTo(target), targetSpeed, maximumSpeed, avoid, allowRange, lookahead);

    public void GoToTargetByForward(Vector2 target, float facing, float targetSpeed, float maximumSpeed,
        AvoidanceOption avoid, float allowRange, float lookahead) =>
        Approach(target, facing, backwards: false, targetSpeed, maximumSpeed, avoid, allowRange, lookahead);

    public void GoToTargetByForward(Vector2 target, Vector2 facing, float targetSpeed, float maximumSpeed,
        AvoidanceOption avoid, float allowRange, float lookahead) =>
        GoToTargetByForward(target, facing.RinkHeadingAngle(), targetSpeed, maximumSpeed, avoid, allowRange, lookahead);

    public void GoToTargetByForward(
        Vector2 target, float targetSpeed, float maximumSpeed, AvoidanceOption avoid, float allowRange, float lookahead) =>
        GoToTargetByForward(target, HeadingTo(target), targetSpeed, maximumSpeed, avoid, allowRange, lookahead);

    public void GoToTargetByBackward(Vector2 target, float facing, float targetSpeed, float maximumSpeed,
        AvoidanceOption avoid, float allowRange, float lookahead) =>
        Approach(target, facing, backwards: true, targetSpeed, maximumSpeed, avoid, allowRange, lookahead);

    public void GoToTargetByBackward(Vector2 target, Vector2 facing, float targetSpeed, float maximumSpeed,
        AvoidanceOption avoid, float allowRange, float lookahead) =>
        GoToTargetByBackward(target, facing.RinkHeadingAngle(), targetSpeed, maximumSpeed, avoid, allowRange, lookahead);

    public void GoToTargetByBackward(
        Vector2 target, float targetSpeed, float maximumSpeed, AvoidanceOption avoid, float allowRange, float lookahead) =>
        GoToTargetByBackward(target, HeadingTo(target), targetSpeed, maximumSpeed, avoid, allowRange, lookahead);

    /// <summary>Moves straight to the point in any direction while turning to the facing.</summary>
    public void GoToTarget2D(Vector2 target, float facing, float targetSpeed, float maximumSpeed, float turnInterest,
        AvoidanceOption avoid, float allowRange, float lookahead)
    {
        var way = target - RinkPosition;
        bool there = way.Length() <= allowRange;
        bool slow = there || way.Length() <= BrakingDistance(playerMotion.CurrentVelocityVector.Length(), targetSpeed);
        GoToVelocity2D(way.Normalized() * (slow ? targetSpeed : maximumSpeed), facing, turnInterest, avoid, lookahead);
        if (!there) DesiredTarget = target;
    }

    public void GoToTarget2D(Vector2 target, Vector2 facing, float targetSpeed, float maximumSpeed, float turnInterest,
        AvoidanceOption avoid, float allowRange, float lookahead) =>
        GoToTarget2D(target, facing.RinkHeadingAngle(), targetSpeed, maximumSpeed, turnInterest, avoid, allowRange, lookahead);

    public void GoToTarget2D(Vector2 target, float targetSpeed, float maximumSpeed, float turnInterest,
        AvoidanceOption avoid, float allowRange, float lookahead) =>
        GoToTarget2D(target, HeadingTo(target), targetSpeed, maximumSpeed, turnInterest, avoid, allowRange, lookahead);

    void Approach(Vector2 target, float facing, bool backwards, float targetSpeed, float maximumSpeed,
        AvoidanceOption avoid, float allowRange, float lookahead)
    {
        float distance = Vector2.Distance(RinkPosition, target), direction = backwards ? -1 : 1;
        if (distance <= allowRange)
        {
            GoToVelocity1D(targetSpeed, facing, 1, avoid, lookahead);
            return;
        }

        // Aiming short of the target by half the remaining way bends the path so that it ends along the facing.
        var aim = target - facing.RinkHeadingVector() * (direction * distance * 0.5f);
        float heading = ((aim - RinkPosition) * direction).RinkHeadingAngle();
        float speed = distance <= BrakingDistance(playerMotion.CurrentForwardVelocity, targetSpeed)
            ? targetSpeed : direction * maximumSpeed;
        float easedForTurn = Maths.Clamp(1 - DegreesOff(heading) / PlayerConstants.HARD_TURN_ANGLE, SlowestInTurn, 1);
        GoToVelocity1D(speed * easedForTurn, heading, 1, avoid, lookahead);
        DesiredTarget = target;
    }

    float HeadingTo(Vector2 target) => (target - RinkPosition).RinkHeadingAngle();

    static float BrakingDistance(float from, float to) => (from * from - to * to) / (2 * PlayerConstants.STOP_DECELERATION);
}
