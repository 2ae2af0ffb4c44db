using System.Runtime.InteropServices;

namespace Blueline.Engine;

/// <summary>
/// Triangles, from a model or built at run time. A triangle's front is the side from which its corners run clockwise.
/// </summary>
public sealed partial class Mesh(string name = "Mesh")
{
    readonly List<Vertex> vertices = [];
    readonly List<int> indices = [];
    readonly List<int> partStarts = [0];
    int boundsVersion = -1;

    /// <summary>One metre square, lying flat and facing up, the top of its picture towards +z.</summary>
    public static Mesh GroundQuad { get; } = Square("GroundQuad", Vector3.UnitZ);

    /// <summary>One metre square, upright, its front seen when looking along +z.</summary>
    public static Mesh Quad { get; } = Square("Quad", Vector3.UnitY);

    public string Name => name;

    /// <summary>Call <see cref="Changed"/> after writing into it.</summary>
    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);

    /// <summary>One for each vertex of a skinned mesh, else empty.</summary>
    public BoneWeights[] Weights { get; set; } = [];

    /// <summary>For each bone, from the mesh to the bone at rest.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    /// <summary>Each part is drawn with the material of the same slot.</summary>
    public int PartCount => partStarts.Count;
    public int Version { get; private set; }

    public Bounds Bounds
    {
        get
        {
            if (boundsVersion != Version)
            {
                field = Measure();
                boundsVersion = Version;
            }
            return field;
        }
    }

    public (int Start, int Count) Part(int slot) =>
        (partStarts[slot], (slot + 1 < partStarts.Count ? partStarts[slot + 1] : indices.Count) - partStarts[slot]);

    public void Changed() => Version++;

    /// <summary>Empties the mesh and keeps its room, so that building it anew in every frame allocates nothing.</summary>
    public void Clear()
    {
        vertices.Clear();
        indices.Clear();
        partStarts.RemoveRange(1, partStarts.Count - 1);
        Changed();
    }

    /// <summary>Empties the mesh and gives its room back, whoever may still know it.</summary>
    public void Release()
    {
        Clear();
        vertices.TrimExcess();
        indices.TrimExcess();
        Weights = [];
    }

    /// <summary>A mesh of its own with the same vertices and triangles, in one part and without bones.</summary>
    public Mesh Copy(string copyName)
    {
        var copy = new Mesh(copyName);
        copy.vertices.AddRange(vertices);
        copy.SetIndices(Indices);
        return copy;
    }

    public void Reserve(int vertexCount, int indexCount)
    {
        vertices.EnsureCapacity(vertexCount);
        indices.EnsureCapacity(indexCount);
    }

    /// <summary>Triangles added from now on belong to the next material slot.</summary>
    public void BeginPart() => partStarts.Add(indices.Count);

    /// <summary>Gives the index of the new vertex.</summary>
    public int Add(in Vertex vertex)
    {
        vertices.Add(vertex);
        Changed();
        return vertices.Count - 1;
    }

    /// <summary>Exchanges all triangles of a mesh that has one part.</summary>
    public void SetIndices(ReadOnlySpan<int> triangles)
    {
        indices.Clear();
        indices.AddRange(triangles);
        Changed();
    }

    public void AddTriangle(int a, int b, int c)
    {
        indices.AddRange((ReadOnlySpan<int>)[a, b, c]);
        Changed();
    }

    /// <summary>
    /// A rectangle that reaches from its centre by <paramref name="right"/> and <paramref name="up"/> to each side.
    /// </summary>
    public void AddQuad(Vector3 centre, Vector3 right, Vector3 up, Color color, Rect uv)
    {
        var normal = Vector3.Cross(up, right).Normalized();
        int first = Add(new(centre - right + up, normal, uv.Min, color));
        Add(new(centre + right + up, normal, new(uv.Max.X, uv.Y), color));
        Add(new(centre + right - up, normal, uv.Max, color));
        Add(new(centre - right - up, normal, new(uv.X, uv.Max.Y), color));
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);
    }

    static Mesh Square(string name, Vector3 up)
    {
        var mesh = new Mesh(name);
        mesh.AddQuad(Vector3.Zero, Vector3.UnitX / 2, up / 2, Color.White, new(0, 0, 1, 1));
        return mesh;
    }

    Bounds Measure()
    {
        if (vertices.Count == 0) return default;
        Vector3 min = vertices[0].Position, max = min;
        foreach (ref var vertex in Vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return Bounds.Between(min, max);
    }
}
