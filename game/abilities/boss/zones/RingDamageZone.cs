namespace ZazovaZido;

/// <summary>A round damage zone that spares its middle.</summary>
public sealed class RingDamageZone : DamageZone
{
    public float InnerRadius = 1, OuterRadius = 2;
    public int StepCount = 16;

    public override float Area => MathF.PI * (OuterRadius * OuterRadius - InnerRadius * InnerRadius);

    public override bool IsPointInZone(Vector2 localPosition) =>
        localPosition.Length() >= InnerRadius && localPosition.Length() <= OuterRadius;

    protected override Geometry GenerateZoneVertices()
    {
        var inner = Circle(InnerRadius + EdgeThickness / 2, StepCount);
        var outer = Circle(OuterRadius - EdgeThickness / 2, StepCount);
        return new(
            [Circle(OuterRadius, StepCount), Circle(InnerRadius, StepCount)],
            [.. inner.SelectMany((point, step) => (Vector2[])[point, outer[step]])],
            [.. Enumerable.Range(0, StepCount).SelectMany(TrianglesOf)]);
    }

    protected override Vector2 DrawPoint(Dice dice)
    {
        float radius = MathF.Sqrt(dice.Range(InnerRadius * InnerRadius, OuterRadius * OuterRadius));
        return dice.Range(0f, 360f).RinkHeadingVector() * radius;
    }

    int[] TrianglesOf(int step)
    {
        int here = 2 * step, there = 2 * ((step + 1) % StepCount);
        return [here, here + 1, there + 1, here, there + 1, there];
    }
}
