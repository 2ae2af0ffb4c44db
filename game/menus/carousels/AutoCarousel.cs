namespace ZazovaZido;

/// <summary>A display that turns by itself, and can spin up and run out at a chosen angle.</summary>
public sealed class AutoCarousel : BaseCarousel
{
    const float FullTurn = 360;

    public AnimatorUpdateMode UpdateMode;

    /// <summary>Degrees a second.</summary>
    public float Speed = 1;

    /// <summary>False while a spin effect runs.</summary>
    public bool CanInterrupt = true;

    bool autoUpdate = true;
    float speedBeforeSpin;

    bool TurnsWithPhysics => UpdateMode == AnimatorUpdateMode.Physics;
    Wait NextStep => TurnsWithPhysics ? Wait.PhysicsStep : Wait.NextFrame;

    public float GetDelta() => UpdateMode switch
    {
        AnimatorUpdateMode.Normal => Time.Delta,
        AnimatorUpdateMode.Physics => Time.PhysicsDelta,
        AnimatorUpdateMode.Unscaled => Time.UnscaledDelta,
        _ => 0,
    };

    /// <summary>Speeds up, holds, and runs out where its angle and the target make whole turns. Then it is disabled.</summary>
    /// <param name="spinDownTime">The least: it takes as much longer as it needs to reach the angle.</param>
    public void DoSpinEffect(float spinUpTime, float maxSpeed, float holdTime, float spinDownTime, float targetEndRotation)
    {
        Enabled = true;
        Run(Spin(spinUpTime, maxSpeed, holdTime, spinDownTime, targetEndRotation));
    }

    /// <summary>Hiding it ends a spin, which must not leave it locked and at speed.</summary>
    protected override void WhenDisabled()
    {
        if (!Owner.ActiveInHierarchy && !CanInterrupt) EndSpin();
    }

    protected override void Step()
    {
        if (!TurnsWithPhysics) Turn();
    }

    protected override void PhysicsStep()
    {
        if (TurnsWithPhysics) Turn();
    }

    void Turn()
    {
        if (autoUpdate) DoRotate(Speed * GetDelta());
    }

    IEnumerator<Wait> Spin(float spinUpTime, float maxSpeed, float holdTime, float spinDownTime, float target)
    {
        CanInterrupt = false;
        autoUpdate = true;
        speedBeforeSpin = Speed;
        for (float t = 0; t < spinUpTime; t += GetDelta())
        {
            Speed = Maths.Lerp(speedBeforeSpin, maxSpeed, t / spinUpTime);
            yield return NextStep;
        }
        Speed = maxSpeed;
        if (holdTime > 0) yield return Wait.Seconds(holdTime);
        yield return Wait.For(SpinDown(maxSpeed, spinDownTime, target));
        EndSpin();
        Enabled = false;
    }

    IEnumerator<Wait> SpinDown(float speed, float leastTime, float target)
    {
        autoUpdate = false;
        var (start, axis) = PresentTurn();
        float earliestStop = start + speed * leastTime / 2;
        float end = earliestStop + FullTurn - (target + earliestStop) % FullTurn;
        float deceleration = speed * speed / (2 * (end - start));
        for (float t = 0; t < speed / deceleration; t += GetDelta())
        {
            Speed = speed - t * deceleration;
            RotateTransform.LocalRotation = Rotations.AngleAxis(start + speed * t - deceleration * t * t / 2, axis);
            yield return NextStep;
        }
    }

    void EndSpin()
    {
        Speed = speedBeforeSpin;
        CanInterrupt = true;
        autoUpdate = true;
    }

    /// <summary>The rotation as an angle about an axis that points the carousel's way.</summary>
    (float Degrees, Vector3 Axis) PresentTurn()
    {
        var rotation = RotateTransform.LocalRotation;
        var axis = new Vector3(rotation.X, rotation.Y, rotation.Z).Normalized();
        if (axis == Vector3.Zero) return (0, RotationScaleFactors.Normalized());
        float degrees = 2 * MathF.Acos(Maths.Clamp(rotation.W, -1, 1)) * Maths.RadiansToDegrees;
        return Vector3.Dot(axis, RotationScaleFactors) < 0 ? (-degrees, -axis) : (degrees, axis);
    }
}
