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

    /// <summary>Makes all that bursting a mesh needs, on an inactive object. The mesh's vertices may still change.</summary>
    public MeshExplosion Prepare(Mesh whole)
    {
        var pieces = new Mesh(whole.Name);
        var burst = Building.New(whole.Name, new MeshRenderer(pieces, Material)).Inactive();
        return burst.Add(new MeshExplosion(this, whole, pieces));
    }
}
