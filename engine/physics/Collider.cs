namespace Blueline.Engine;

/// <summary>
/// A solid or a trigger volume. Its layer is its object's, and it belongs to the nearest body at or above it.
/// Its size is measured when it is enabled and whenever its object has moved.
/// </summary>
public abstract class Collider : Component
{
    public Vector3 Center;
    public bool IsTrigger;

    /// <summary>
    /// Two touching surfaces act with the mean of their values; but from one that has no bounce at all, nothing comes back.
    /// </summary>
    public float Bounce, Friction;

    internal readonly List<Collider> Ignored = new(8);

    Shape shape;
    int shapeVersion = -1;

    public Body? Body { get; private set; }
    public Vector3 WorldCenter => Shape.Center;

    internal ref readonly Shape Shape
    {
        get
        {
            if (Owner.PoseVersion != shapeVersion)
            {
                shape = Measure();
                shapeVersion = Owner.PoseVersion;
            }
            return ref shape;
        }
    }

    public bool Raycast(Ray ray, float length, out RayHit hit)
    {
        bool met = Shape.Raycast(ray, length, out float distance, out var normal);
        hit = met ? new(this, ray.At(distance), normal, distance) : default;
        return met;
    }

    /// <summary>How far a point is outside; negative inside.</summary>
    public float Distance(Vector3 point) => Shape.Distance(point, out _);

    protected internal override void WhenEnabled()
    {
        Body = Owner.Above<Body>();
        shapeVersion = -1;
        World.Shared<Simulation>().CollidersChanged();
    }

    protected internal override void WhenDisabled() => World.Shared<Simulation>().CollidersChanged();

    private protected abstract Shape Measure();
}
