namespace Blueline.Desktop;

/// <summary>
/// Softens the stair-steps of the low class on the finished screen. A software renderer has time for that only in the patches
/// that hold a character or a goal; paint, boards and glass smooth their own edges.
/// </summary>
sealed class EdgeSmoothing(Painter painter)
{
    /// <summary>Metres: how far a character reaches beyond his bones, and how near to the lens he is taken to be.</summary>
    const float Flesh = 0.25f, NearestDepth = 0.5f;

    readonly Material smooth = new("Smooth") { DepthTest = false, TwoSided = true };
    readonly List<Patch> patches = new(32);
    readonly Mesh mesh = new("Smoothed patches");
    RenderTarget? rough;

    public void Draw(DrawList list, in View view)
    {
        if (rough?.Size != view.PixelSize)
        {
            rough?.Dispose();
            rough = new((int)view.PixelSize.X, (int)view.PixelSize.Y, Gl.Rgba8);
            mesh.Reserve(patches.Capacity * 4, patches.Capacity * 6);
        }
        FindPatches(list, view);
        mesh.Clear();
        foreach (var (min, max) in patches)
        {
            // The shader looks one pixel beyond a patch.
            rough.CopyScreen(min - Vector2.One, max + Vector2.One);
            var half = (max - min) / 2;
            mesh.AddQuad(new(min + half, 0), Vector3.UnitX * half.X, Vector3.UnitY * half.Y, Color.White, default);
        }
        RenderTarget.BindScreen();
        Painter.Provide(Painter.SourceUnit, rough);
        painter.Begin(View.OfPixels(view.PixelSize));
        painter.Draw(mesh, 0, mesh.Indices.Length, smooth);
    }

    // Bone by bone, since the box round a character is mostly ice.
    static Patch PatchOf(Renderer renderer, in View view)
    {
        if (renderer is not SkinnedMeshRenderer skin) return PatchOf(renderer.WorldBounds, view);
        var patch = Patch.Empty;
        foreach (var bone in skin.Bones) patch = patch.Joined(PatchOf(new Bounds(bone.Position, new(Flesh)), view));
        return patch;
    }

    static Patch PatchOf(in Bounds box, in View view)
    {
        var seen = box.Transformed(view.ViewProjection);
        float depth = MathF.Max(Vector4.Transform(box.Center, view.ViewProjection).W, NearestDepth);
        return new(PixelAt(seen.Min / depth, view.PixelSize), PixelAt(seen.Max / depth, view.PixelSize));
    }

    static Vector2 PixelAt(Vector3 clip, Vector2 screen) =>
        Vector2.Round(Vector2.Clamp((clip.AsVector2() + Vector2.One) / 2, Vector2.Zero, Vector2.One) * screen);

    void FindPatches(DrawList list, in View view)
    {
        patches.Clear();

        // Each copy is a batch of work, and a rehearsal would have scores. Once 64 batches have been waiting together, Mesa 22
        // never again fills pixels while vertices are worked out: a third of the frame rate is lost until the program ends.
        if (!painter.IsSoftwareRenderer || list.TakesEverything) patches.Add(new(Vector2.Zero, view.PixelSize));
        else
            foreach (var item in list.Opaque)
                if (item.Renderer.CastsShadow) Add(PatchOf(item.Renderer, view));
    }

    /// <summary>Patches that overlap become one.</summary>
    void Add(Patch patch)
    {
        if (patch.IsEmpty) return;
        for (int i = 0; i < patches.Count; i++)
        {
            if (!patch.Overlaps(patches[i])) continue;
            patch = patch.Joined(patches[i]);
            patches.RemoveAt(i);
            Add(patch);
            return;
        }
        patches.Add(patch);
    }

    readonly record struct Patch(Vector2 Min, Vector2 Max)
    {
        public static Patch Empty => new(Vector2.PositiveInfinity, Vector2.NegativeInfinity);

        public bool IsEmpty => !Vector2.LessThanAll(Min, Max);

        public bool Overlaps(Patch other) => Vector2.LessThanAll(Min, other.Max) && Vector2.LessThanAll(other.Min, Max);
        public Patch Joined(Patch other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));
    }
}
