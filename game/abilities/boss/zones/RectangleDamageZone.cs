namespace ZazovaZido;

/// <summary>A rectangular damage zone.</summary>
public sealed class RectangleDamageZone : DamageZone
{
    /// <summary>Width and depth.</summary>
    public Vector2 Dimensions = Vector2.One;

    public override float Area => Dimensions.X * Dimensions.Y;

    public override bool IsPointInZone(Vector2 localPosition) =>
        MathF.Abs(localPosition.X) <= Dimensions.X / 2 && MathF.Abs(localPosition.Y) <= Dimensions.Y / 2;

    protected override Geometry GenerateZoneVertices() => Quadrilateral(Dimensions, offset: 0);

    protected override Vector2 DrawPoint(Dice dice) => new Vector2(dice.Value - 0.5f, dice.Value - 0.5f) * Dimensions;
}
