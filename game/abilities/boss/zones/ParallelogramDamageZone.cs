namespace ZazovaZido;

/// <summary>A damage zone that slants across the ice.</summary>
public sealed class ParallelogramDamageZone : DamageZone
{
    /// <summary>Width and depth.</summary>
    public Vector2 Dimensions = Vector2.One;

    /// <summary>How much further ahead its right side lies than its left.</summary>
    public float YOffset;

    public override float Area => Dimensions.X * Dimensions.Y;

    protected override Geometry GenerateZoneVertices() => Quadrilateral(Dimensions, YOffset);

    protected override Vector2 DrawPoint(Dice dice)
    {
        float across = dice.Value - 0.5f, along = dice.Value - 0.5f;
        return new(across * Dimensions.X, along * Dimensions.Y + across * YOffset);
    }
}
