namespace Blueline.Engine;

/// <summary>A band that follows its object and fades behind it.</summary>
public sealed class Trail : Ribbon
{
    const int UsualPoints = 64;

    readonly List<(Vector3 Position, float Born)> points = new(UsualPoints);
    Vector3 lastPlace;

    /// <summary>How long a piece of the band lasts.</summary>
    public float Seconds = 0.3f;
    public float Width = 0.2f, WidthMultiplier = 1;

    /// <summary>Both run from 0 at the object to 1 at the tail.</summary>
    public Curve WidthOverLife = Curve.Linear((0, 1), (1, 0));
    public Gradient ColorOverLife = Gradient.FadeOut;
    public bool Emitting = true;

    public Trail() => Reserve(UsualPoints);

    protected override int PointCount => points.Count;

    /// <summary>Takes the band away. After a jump it goes by itself.</summary>
    public void Clear() => points.Clear();

    protected internal override void WhenDisabled() => Clear();

    internal static void AdvanceAll()
    {
        foreach (var trail in World.Running<Trail>()) trail.Advance();
    }

    protected override (Vector3, float, float, Color) PointAt(int index)
    {
        // Measured against the oldest point, so that a young band has a tail too.
        float age = Maths.InverseLerp(Time.Now, points[^1].Born, points[index].Born);
        float width = Width * WidthMultiplier * WidthOverLife.Evaluate(age);
        return (points[index].Position, age, width, ColorOverLife.Evaluate(age));
    }

    void Advance()
    {
        // So fast an object was put elsewhere, and the band would span the jump.
        if (Vector3.Distance(Owner.Position, lastPlace) > ParticleSystem.FastestWay * Time.Delta) Clear();
        lastPlace = Owner.Position;
        while (points.Count > 0 && Time.Now - points[^1].Born > Seconds) points.RemoveAt(points.Count - 1);
        if (Emitting && (points.Count == 0 || Vector3.DistanceSquared(points[0].Position, Owner.Position) > 0.0004f))
            points.Insert(0, (Owner.Position, Time.Now));
    }
}
