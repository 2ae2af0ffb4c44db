namespace Blueline.Engine;

/// <summary>How the triangles of a mesh fly apart. A pair of values is a range from which each piece draws.</summary>
public sealed class MeshExploder
{
    public required Material Material;

    /// <summary>Metres a second: away from the mesh's middle, and towards its back.</summary>
    public (float Min, float Max) OutwardSpeed = (1, 2), BackwardSpeed;

    /// <summary>Degrees a second.</summary>
    public (float Min, float Max) Spin = (180, 720);

    /// <summary>The pieces fade out in the last seconds of their life.</summary>
    public float Lifetime = 3, FadeSeconds = 1;

    /// <summary>A dormant object that bursts when it is spawned, and destroys itself afterwards.</summary>
    public SceneObject Explode(Mesh whole)
    {
        var pieces = new Mesh(whole.Name);
        return Building.New(whole.Name, new MeshRenderer(pieces, Material), new MeshExplosion(this, whole, pieces));
    }
}
