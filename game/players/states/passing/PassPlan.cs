namespace ZazovaZido;

/// <summary>A worked-out pass: the puck's velocity, and where and in how many seconds the receiver's body meets it.</summary>
public readonly record struct PassPlan(Vector3 Velocity, Vector3 Intercept, float InterceptTime)
{
    /// <summary>False when the receiver outruns the puck, which is then simply sent after him.</summary>
    public bool Meets { get; init; } = true;
}
