/*
 * Collects vertices and groups consecutive triangles of equal look and clip into batches that
 * index into them. Use has to come before the first triangle after a Clear, since Triangle extends
 * the last batch.
 */
using System.Runtime.InteropServices;

namespace Blueline.Engine;

/// <summary>All triangles of the interface from back to front, in as few batches as their order allows.</summary>
public sealed class UiDrawList
{
    readonly List<UiVertex> vertices = new(16384);
    readonly List<UiBatch> batches = new(256);

    public ReadOnlySpan<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(batches);

    internal void Clear()
    {
        vertices.Clear();
        batches.Clear();
    }

    internal void Use(UiBatch look)
    {
        // Compares all but the range, so a look has to come with First and Count at 0 to join the
        // last batch.
        if (batches.Count == 0 || batches[^1] with { First = 0, Count = 0 } != look)
            batches.Add(look with { First = vertices.Count });
    }

    internal void Triangle(in UiVertex a, in UiVertex b, in UiVertex c)
    {
        vertices.Add(a);
        vertices.Add(b);
        vertices.Add(c);
        CollectionsMarshal.AsSpan(batches)[^1].Count += 3;
    }

    internal void Quad(in UiVertex a, in UiVertex b, in UiVertex c, in UiVertex d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }
}
