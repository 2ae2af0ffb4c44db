namespace Blueline.Desktop;

/// <summary>Draws the canvases over the scene.</summary>
sealed class InterfaceDrawing(Painter painter)
{
    const int VertexRoom = 32768;

    /// <summary>Once a frame has uploaded so many pixels, further pictures wait for the next.</summary>
    const int ManyNewPixels = 512 * 512;

    /// <summary>So many pixels of finer pictures are uploaded in a frame: a painting comes in several.</summary>
    const int FinerPixelsInAFrame = 1024 * 1024;

    readonly Mesh mesh = new("Interface");
    readonly Material plain = UiMaterials.New("Plain"), picture = UiMaterials.New("Unlit");
    readonly Material recoloured = UiMaterials.New("Recoloured"), letters = UiMaterials.New("Letters");

    /// <summary>What a batch tells its material, which others may share.</summary>
    readonly Properties overrides = new();
    readonly FinerPictures finerPictures = new(painter.Textures);
    int roomForFiner;

    /// <param name="complete">
    /// With all of its pictures. Otherwise new files come as soon as they are decoded, a few in a frame, and hold up none.
    /// </param>
    /// <param name="finest">Even what can already be seen waits for its finer version.</param>
    public void Draw(UiMesh frame, bool complete, bool finest)
    {
        mesh.Clear();
        mesh.Reserve(VertexRoom, VertexRoom);
        foreach (ref var corner in frame.Vertices)
            mesh.Add(new(new(corner.Position, 0), new(corner.Edge, 0), corner.Uv, corner.Color));
        for (int i = 0; i < frame.Vertices.Length; i += 3) mesh.AddTriangle(i, i + 1, i + 2);

        Begin();
        roomForFiner = FinerPixelsInAFrame;
        Rect? clip = null;
        foreach (ref readonly var batch in frame.Batches)
        {
            if (!complete && !IsAtHand(batch.Look)) continue;
            if (batch.Clip != clip) ClipTo(batch.Clip);
            clip = batch.Clip;
            var finer = finerPictures.NeededFor(batch.Look.Texture, frame.Vertices.Slice(batch.First, 3));
            bool isFine = finer is not null && (finest || ComesToHand(finer));
            Draw(mesh, batch.First, batch.Count, isFine ? batch.Look with { Texture = finer } : batch.Look);
        }
        ClipTo(null);
        finerPictures.FreeOthers();
    }

    /// <summary>Draws a speck of every look that an image or a material has, shown or not.</summary>
    public void Rehearse(Rehearsal rehearsal)
    {
        var looks = World.FindAll<Graphic>(includeInactive: true)
            .Select(graphic => graphic is Image image ? image.Look : new(Material: graphic.Material)).Distinct().ToList();
        foreach (var look in looks)
        {
            painter.Foresee(picture.With("_MainTex", look.Texture));
            if (look.Material is { } own) painter.Foresee(own);
        }
        foreach (var text in World.FindAll<Text>(includeInactive: true))
            if (rehearsal.Takes(text.Font)) text.Font.DrawCommonLetters();
        Begin();
        foreach (var look in looks)
            if (rehearsal.Takes(look)) Draw(Mesh.Quad, 0, 3, look);
    }

    bool IsAtHand(in UiLook look)
    {
        bool isAtHand = look.Texture is null || IsAtHand(look.Texture);
        if (look.Material is not { } own) return isAtHand;
        foreach (var texture in own.Textures) isAtHand &= IsAtHand(texture);
        return isAtHand;
    }

    bool IsAtHand(Texture texture)
    {
        if (texture.File is null) return true;
        var picture = painter[texture];
        return !picture.IsNew || picture.IsDecoded && painter.NewPixels < ManyNewPixels;
    }

    bool ComesToHand(Texture finer)
    {
        var picture = painter[finer];
        if (!picture.IsNew) return true;
        if (!picture.IsDecoded || roomForFiner <= 0) return false;
        bool isReady = picture.UploadInAdvance(roomForFiner);
        roomForFiner -= finer.Width * finer.Height;
        return isReady;
    }

    static unsafe void ClipTo(Rect? clip)
    {
        Gl.Switch(Gl.ScissorTest, clip is not null);
        if (clip is not { } area) return;
        var min = Vector2.Round(area.Min);
        var size = Vector2.Max(Vector2.Round(area.Max) - min, Vector2.Zero);
        Gl.Scissor((int)min.X, (int)min.Y, (int)size.X, (int)size.Y);
    }

    void Begin() => painter.Begin(View.OfPixels(World.Current.ScreenSize) with { Variant = Variant.Overlay });

    void Draw(Mesh triangles, int first, int count, in UiLook look)
    {
        overrides.Clear();
        overrides.Set("_MainTex", look.Texture);
        if (look.Recolouring is var (a, b))
        {
            overrides.Set("_ColorA", a);
            overrides.Set("_ColorB", b);
        }
        painter.Draw(triangles, first, count, MaterialOf(look), overrides);
    }

    Material MaterialOf(in UiLook look) => look switch
    {
        { Material: { } own } => own,
        { Letters: true } => letters,
        { Recolouring: not null } => recoloured,
        { Texture: null } => plain,
        _ => picture,
    };
}
