namespace Blueline.Engine;

// Meshes that are made of other meshes.
public sealed partial class Mesh
{
    const int MostBonesPerVertex = 4;

    Dictionary<int, Mesh>? withFewerBones;

    /// <summary>Adds all triangles of another mesh, as they are, to the present part.</summary>
    public void Append(Mesh other)
    {
        int first = vertices.Count;
        vertices.AddRange(other.vertices);
        indices.EnsureCapacity(indices.Count + other.indices.Count);
        foreach (int index in other.Indices) indices.Add(first + index);
        Changed();
    }

    /// <summary>Adds all triangles of another mesh, moved, to the present part.</summary>
    public void Append(Mesh other, in Matrix4x4 placement)
    {
        int first = vertices.Count;
        foreach (var vertex in other.Vertices) Add(vertex.Transformed(placement));
        foreach (int index in other.Indices) indices.Add(first + index);
    }

    /// <summary>This mesh with only the strongest bones of each vertex, which the file lists first. It is made once.</summary>
    public Mesh WithBonesPerVertex(int count)
    {
        if (count is < 1 or >= MostBonesPerVertex) return this;
        withFewerBones ??= [];
        if (withFewerBones.TryGetValue(count, out var made)) return made;
        var copy = Copy();
        copy.BindPoses = BindPoses;
        copy.Weights = Array.ConvertAll(Weights, weights => weights.First(count));
        withFewerBones[count] = copy;
        return copy;
    }

    /// <summary>A rigid copy in the pose that these matrices, one for each bone, give it.</summary>
    internal Mesh Posed(ReadOnlySpan<Matrix4x4> bones)
    {
        var posed = Copy();
        for (int i = 0; i < vertices.Count; i++) posed.vertices[i] = vertices[i].Transformed(Weights[i].Blend(bones));
        return posed;
    }

    Mesh Copy()
    {
        var copy = Copy(Name);
        copy.partStarts.AddRange(partStarts.Skip(1));
        return copy;
    }
}
