namespace Blueline.Desktop;

/// <summary>Draws the canvases over the scene.</summary>
sealed class InterfaceDrawing(Painter painter)
{
    readonly Mesh mesh = new("Interface");
    readonly Material plain = Look("Plain"), picture = Look("Unlit");
    readonly Material recoloured = Look("Recoloured"), letters = Look("Letters");
    readonly Dictionary<GlyphAtlas, (Texture Texture, int Version)> atlases = [];

    public void Draw(UiDrawList list)
    {
        mesh.Clear();
        mesh.Reserve(16384, 16384);
        foreach (ref readonly var corner in list.Vertices)
            mesh.Add(new(new(corner.Position, 0), new(corner.Edge, 0), corner.Uv, corner.Color));
        for (int i = 0; i < list.Vertices.Length; i += 3) mesh.AddTriangle(i, i + 1, i + 2);

        Begin();
        foreach (ref readonly var batch in list.Batches)
            if (batch.Count > 0) painter.Draw(mesh, batch.First, batch.Count, MaterialOf(batch));
    }

    /// <summary>Draws a speck of every picture that an image holds, shown or not.</summary>
    public void Rehearse()
    {
        var textures = World.FindAll<Image>(includeInactive: true).Select(image => image.Sprite?.Texture).Distinct().ToList();
        foreach (var texture in textures) painter.Foresee(picture.With("_MainTex", texture));
        foreach (var text in World.FindAll<Text>(includeInactive: true)) text.Font.DrawCommonLetters();
        Begin();
        foreach (var texture in textures) painter.Draw(Mesh.Quad, 0, 3, picture.With("_MainTex", texture));
    }

    static Material Look(string shader) => new(shader) { Blend = Blend.Alpha, TwoSided = true, DepthTest = false };

    void Begin()
    {
        var size = World.Current.ScreenSize;
        var toScreen = Matrix4x4.CreateScale(2 / size.X, 2 / size.Y, 1) * Matrix4x4.CreateTranslation(-1, -1, 0);
        painter.Begin(new(toScreen, size) { Variant = Variant.Overlay });
    }

    Material MaterialOf(in UiBatch batch) =>
        batch.Font is { } font ? letters.With("_MainTex", TextureOf(font.Atlas))
        : batch.Recolouring is var (a, b) ? recoloured.With("_MainTex", batch.Texture).With("_ColorA", a).With("_ColorB", b)
        : batch.Texture is null ? plain
        : picture.With("_MainTex", batch.Texture);

    Texture TextureOf(GlyphAtlas atlas)
    {
        if (!atlases.TryGetValue(atlas, out var known))
            known = (new("Letters", GlyphAtlas.Side, GlyphAtlas.Side) { Mipmaps = false }, -1);
        if (known.Version == atlas.Version) return known.Texture;
        var pixels = known.Texture.Pixels;
        var distances = atlas.Pixels;
        for (int i = 0; i < distances.Length; i++) pixels[i * 4] = distances[i];
        known.Texture.Changed();
        atlases[atlas] = (known.Texture, atlas.Version);
        return known.Texture;
    }
}
