namespace ZazovaZido;

/// <summary>Skates round a circle, joining it at a given angle when there is one.</summary>
public sealed class PlayerStateCircleMovement : PlayerStateBase
{
    const float OnCircle = 0.5f;

    public Vector2 circleCenter;
    public float circleRadius = 1;
    public float? circleInitialAngle = 0;

    /// <summary>+1 runs clockwise as seen from above.</summary>
    public float circleAngleSign = 1;
    public float speed = 1, lookAhead = 2;

    protected override void OnAIStateUpdate()
    {
        var fromCentre = Player.RinkPosition - circleCenter;
        float angle = fromCentre.RinkHeadingAngle(), step = circleAngleSign * Maths.RadiansToDegrees * lookAhead / circleRadius;
        if (circleInitialAngle is { } initial
            && (MathF.Abs(fromCentre.Length() - circleRadius) < OnCircle
                || MathF.Abs(Maths.DeltaAngle(initial, angle)) <= MathF.Abs(step)))
            circleInitialAngle = null;
        var target = circleCenter + (circleInitialAngle ?? angle + step).RinkHeadingVector() * circleRadius;
        PlayerMovementAI.GoToTargetByForward(target, speed, speed, AvoidanceOption.None, allowRange: 0.1f, lookahead: 1);
    }
}
