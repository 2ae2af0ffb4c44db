using System.Runtime.InteropServices;

namespace Blueline.Engine;

/// <summary>
/// Triangles from back to front, three vertices each, in as few batches as their order allows. It keeps its room.
/// </summary>
public sealed class UiMesh(int vertexRoom = 0, int batchRoom = 0)
{
    readonly List<UiVertex> vertices = new(vertexRoom);
    readonly List<UiBatch> batches = new(batchRoom);
    UiLook look;
    Rect? clip;
    bool batchIsOpen;

    public Span<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>Takes all triangles away. New ones have the same look as the last, until another is used.</summary>
    public void Clear()
    {
        vertices.Clear();
        batches.Clear();
        batchIsOpen = false;
    }

    /// <summary>Sets the look of the triangles that follow.</summary>
    public void Use(in UiLook next) => Use(next, clip);

    public void Triangle(in UiVertex a, in UiVertex b, in UiVertex c)
    {
        var room = Extend(3);
        room[0] = a;
        room[1] = b;
        room[2] = c;
    }

    public void Quad(in UiVertex a, in UiVertex b, in UiVertex c, in UiVertex d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Adds the triangles of another mesh, transformed, faded and clipped.</summary>
    internal void Append(UiMesh other, in Matrix3x2 transform, float alpha, Rect? within)
    {
        float scale = MathF.Sqrt(MathF.Abs(transform.GetDeterminant()));
        foreach (ref readonly var batch in other.Batches)
        {
            Use(batch.Look, within);
            var added = Extend(batch.Count);
            other.Vertices.Slice(batch.First, batch.Count).CopyTo(added);
            foreach (ref var vertex in added)
            {
                vertex.Position = Vector2.Transform(vertex.Position, transform);
                vertex.Color = vertex.Color with { A = vertex.Color.A * alpha };
                vertex.Edge *= new Vector2(1, scale);
            }
        }
    }

    internal void CopyFrom(UiMesh other)
    {
        Clear();
        Append(other, Matrix3x2.Identity, alpha: 1, within: null);
    }

    internal bool SameAs(UiMesh other) => Batches.SequenceEqual(other.Batches) && Vertices.SequenceEqual(other.Vertices);

    void Use(in UiLook nextLook, Rect? nextClip)
    {
        if (nextLook == look && nextClip == clip) return;
        look = nextLook;
        clip = nextClip;
        batchIsOpen = false;
    }

    Span<UiVertex> Extend(int count)
    {
        int first = vertices.Count;
        if (!batchIsOpen) batches.Add(new(look, clip, first, Count: 0));
        batchIsOpen = true;
        CollectionsMarshal.AsSpan(batches)[^1].Count += count;
        CollectionsMarshal.SetCount(vertices, first + count);
        return Vertices[first..];
    }
}

/// <summary>A corner of a triangle. For letters, the edge holds the distance value of their border and its steepness.</summary>
public record struct UiVertex(Vector2 Position, Vector2 Uv, Color Color, Vector2 Edge = default);

/// <summary>
/// How triangles are filled: with a plain colour, a picture, or the letters on a page of a font. A material brings a
/// shader of its own, which gets the picture as "_MainTex".
/// </summary>
public readonly record struct UiLook(
    Texture? Texture = null, Material? Material = null, Recolouring? Recolouring = null, bool Letters = false);

/// <summary>A run of vertices with one look, cut off at a rectangle of the screen if it has one.</summary>
public record struct UiBatch(UiLook Look, Rect? Clip, int First, int Count);
