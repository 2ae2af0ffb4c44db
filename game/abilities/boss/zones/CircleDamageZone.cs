namespace ZazovaZido;

/// <summary>A round damage zone.</summary>
public sealed class CircleDamageZone : DamageZone
{
    public float Radius = 2;
    public int StepCount = 16;

    public override float Area => MathF.PI * Radius * Radius;

    public override bool IsPointInZone(Vector2 localPosition) => localPosition.Length() <= Radius;

    protected override Geometry GenerateZoneVertices() => new(
        [Circle(Radius, StepCount)],
        [Vector2.Zero, .. Circle(Radius - EdgeThickness / 2, StepCount)],
        [.. Enumerable.Range(0, StepCount).SelectMany(step => (int[])[0, step + 1, (step + 1) % StepCount + 1])]);

    protected override Vector2 DrawPoint(Dice dice) => dice.InsideUnitCircle * Radius;
}
