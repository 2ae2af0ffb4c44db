/*
 * Places one mesh in the world, by its object's matrix and the DrawnAhead of the body found when
 * it is enabled. Placement reads that shift anew at each call, while WorldBounds goes by the
 * object's matrix alone. Copies are filled through WithSameSettings, which subclasses share.
 */
namespace Blueline.Engine;

/// <summary>Draws a mesh at its object's place.</summary>
public class MeshRenderer : Renderer, ICopiable
{
    Bounds? localBounds;
    Body? body;

    public Mesh? Mesh;

    public MeshRenderer() { }

    public MeshRenderer(Mesh mesh, params Material[] materials)
    {
        Mesh = mesh;
        SharedMaterials = materials;
    }

    /// <summary>Nothing is drawn when this box is out of sight. It is the mesh's until it is set.</summary>
    public Bounds LocalBounds { get => localBounds ?? Mesh?.Bounds ?? default; set => localBounds = value; }
    public override Bounds WorldBounds => LocalBounds.Transformed(Owner.Matrix);

    /// <summary>
    /// The shift is multiplied on the right, so it applies after the object's matrix, along the
    /// world's axes.
    /// </summary>
    public override Matrix4x4 Placement =>
        body is null ? Owner.Matrix : Owner.Matrix * Matrix4x4.CreateTranslation(body.DrawnAhead);

    public override Mesh? MeshFor(Camera camera) => Mesh;

    public virtual Component Copy(Func<SceneObject, SceneObject> counterpart) => WithSameSettings(new MeshRenderer());

    protected internal override void WhenEnabled() => body = Owner.Above<Body>();

    private protected MeshRenderer WithSameSettings(MeshRenderer copy)
    {
        copy.Mesh = Mesh;
        // A new array of the same materials: exchanging a slot leaves the other renderer alone,
        // changing a material shows on both.
        copy.SharedMaterials = [.. SharedMaterials];
        copy.MinDistance = MinDistance;
        copy.MaxDistance = MaxDistance;
        copy.PlainDistances = PlainDistances;
        copy.Reflected = Reflected;
        copy.Outlined = Outlined;
        return copy;
    }
}
