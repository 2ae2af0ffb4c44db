namespace Blueline.Desktop;

/// <summary>
/// Softens the stair-steps of the low class on the finished screen. A software renderer has time for that only on the tiles
/// that hold a character or a goal; paint, boards and glass smooth their own edges.
/// </summary>
sealed class EdgeSmoothing(Painter painter)
{
    const int TileSide = 16;

    readonly Material smooth = new("Smooth") { DepthTest = false, TwoSided = true };
    readonly Mesh patches = new("Smoothed tiles");
    RenderTarget? rough;
    bool[] tiles = [];
    int columns, rows;

    public void Draw(DrawList list, in View view)
    {
        if (rough?.Size != view.PixelSize) rough = Resized(view.PixelSize);
        Array.Fill(tiles, !painter.IsSoftwareRenderer);
        foreach (var item in list.Opaque)
            if (item.Renderer.CastsShadow) Cover(item.Renderer.WorldBounds, view.ViewProjection);
        BuildPatches();
        if (patches.Indices.IsEmpty) return;

        // The shader looks a few pixels beyond a patch.
        var margin = new Vector2(TileSide);
        rough.CopyScreen(patches.Bounds.Min.AsVector2() - margin, patches.Bounds.Max.AsVector2() + margin);
        RenderTarget.BindScreen();
        Painter.Provide(Painter.SourceUnit, rough);
        painter.Begin(View.OfPixels(view.PixelSize));
        painter.Draw(patches, 0, patches.Indices.Length, smooth);
    }

    RenderTarget Resized(Vector2 size)
    {
        rough?.Dispose();
        columns = (int)MathF.Ceiling(size.X / TileSide);
        rows = (int)MathF.Ceiling(size.Y / TileSide);
        tiles = new bool[columns * rows];
        patches.Reserve(tiles.Length * 2, tiles.Length * 3);
        return new((int)size.X, (int)size.Y, Gl.Rgba8);
    }

    void Cover(in Bounds box, in Matrix4x4 viewProjection)
    {
        const float NearestDepth = 0.1f;
        var min = Vector2.One;
        var max = -Vector2.One;
        for (int corner = 0; corner < 8; corner++)
        {
            var sides = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) * 2 - Vector3.One;
            var clip = Vector4.Transform(box.Center + box.Extents * sides, viewProjection);
            var point = clip.AsVector2() / MathF.Max(clip.W, NearestDepth);
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }

        var first = TileAt(min);
        var last = TileAt(max);
        for (int row = (int)first.Y; row <= (int)last.Y; row++)
            for (int column = (int)first.X; column <= (int)last.X; column++)
                tiles[row * columns + column] = true;
    }

    Vector2 TileAt(Vector2 clip) =>
        Vector2.Clamp((clip + Vector2.One) / 2 * new Vector2(columns, rows), Vector2.Zero, new(columns - 1, rows - 1));

    /// <summary>One rectangle for each run of tiles in a row.</summary>
    void BuildPatches()
    {
        patches.Clear();
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                int start = column;
                while (column < columns && tiles[row * columns + column]) column++;
                if (column == start) continue;
                var centre = new Vector3((start + column) / 2f, row + 0.5f, 0) * TileSide;
                var right = Vector3.UnitX * ((column - start) * TileSide / 2f);
                patches.AddQuad(centre, right, Vector3.UnitY * (TileSide / 2f), Color.White, default);
            }
    }
}
