using System.Runtime.InteropServices;

namespace ZazovaZido;

public sealed partial class GlassMesh
{
    /// <summary>
    /// One mesh of panes. Whole panes are in the active lists and are drawn, broken ones in the inactive lists; through both,
    /// the indices stand in the order of the panes. The red of a vertex tells the shader the damage.
    /// </summary>
    public sealed class FilterInfo
    {
        readonly Mesh mesh;

        /// <summary>So many broken panes have gathered at the end of the active list.</summary>
        int removed;

        /// <summary>Gives the renderer a copy of its mesh, since the original is shared with later matches.</summary>
        public FilterInfo(MeshRenderer renderer)
        {
            var source = renderer.Mesh ?? throw new ContentException($"{renderer} has no mesh of panes.");
            mesh = source.Copy($"{source.Name}-managed");
            foreach (ref var vertex in mesh.Vertices) vertex.Color = Color.Black;
            Renderer = renderer;
            renderer.Mesh = mesh;

            ActiveIndices = [.. source.Indices];
            InactiveIndices = new(ActiveIndices.Count);
            ActiveQuads = [.. ActiveIndices.Chunk(Quad.IndexCount).Select(QuadOf)];
            InactiveQuads = new(ActiveQuads.Count);
        }

        public MeshRenderer Renderer { get; }
        public List<int> ActiveIndices { get; }
        public List<int> InactiveIndices { get; }
        public List<Quad> ActiveQuads { get; }
        public List<Quad> InactiveQuads { get; }

        internal void ApplyDamageToQuadAndSwap(Quad quad, float impulse)
        {
            quad.Damage += impulse;
            if (!quad.IsBroken)
            {
                Paint(quad);
                return;
            }
            quad.Collider?.SetInPlace(false);
            removed++;
            SwapQuads(quad.StartIndex / Quad.IndexCount, ActiveQuads.Count - removed);
        }

        /// <summary>Takes the panes that have just been broken out of the mesh, all together.</summary>
        internal void ApplyQuadChangesToMesh()
        {
            if (removed == 0) return;
            MoveTail(ActiveQuads, InactiveQuads, removed);
            MoveTail(ActiveIndices, InactiveIndices, removed * Quad.IndexCount);
            removed = 0;
            Redraw();
        }

        internal void Reset()
        {
            ActiveQuads.AddRange(InactiveQuads);
            ActiveIndices.AddRange(InactiveIndices);
            InactiveQuads.Clear();
            InactiveIndices.Clear();
            Redraw();
            foreach (var quad in ActiveQuads)
            {
                quad.Damage = 0;
                quad.Collider?.SetInPlace(true);
                Paint(quad);
            }
        }

        static void MoveTail<T>(List<T> from, List<T> toFrontOf, int count)
        {
            toFrontOf.InsertRange(0, CollectionsMarshal.AsSpan(from)[^count..]);
            from.RemoveRange(from.Count - count, count);
        }

        static void Swap<T>(List<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);

        Quad QuadOf(int[] indices, int number)
        {
            Vector3[] corners = [.. indices.Select(index => mesh.Vertices[index].Position).Distinct()];
            if (corners.Length != Quad.CornerCount)
                throw new ContentException($"Pane {number} of {Renderer} has {corners.Length} corners.");
            return new(this, corners, mesh.Vertices[indices[0]].Normal) { StartIndex = number * Quad.IndexCount };
        }

        void SwapQuads(int a, int b)
        {
            if (!IsInRange("A", a) || !IsInRange("B", b)) return;
            for (int i = 0; i < Quad.IndexCount; i++) Swap(ActiveIndices, a * Quad.IndexCount + i, b * Quad.IndexCount + i);
            Swap(ActiveQuads, a, b);
            ActiveQuads[a].StartIndex = a * Quad.IndexCount;
            ActiveQuads[b].StartIndex = b * Quad.IndexCount;
        }

        bool IsInRange(string which, int index)
        {
            if (index >= 0 && index < ActiveQuads.Count) return true;
            Log.Error($"Quad index {which} '{index}' is out of range (accepted range of 0 - {ActiveQuads.Count - 1})");
            return false;
        }

        void Paint(Quad quad)
        {
            for (int i = 0; i < Quad.IndexCount; i++)
                mesh.Vertices[ActiveIndices[quad.StartIndex + i]].Color = new(quad.Damage, 0, 0);
            mesh.Changed();
        }

        void Redraw() => mesh.SetIndices(CollectionsMarshal.AsSpan(ActiveIndices));
    }
}
