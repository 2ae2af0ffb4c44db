namespace Blueline.Engine;

// Fitting the text into its box, and its triangles: the shadow of all letters, then their outline, then their faces.
public sealed partial class Text
{
    const float ShrinkStep = 0.95f, SmallestShare = 0.3f, Boldness = 0.018f;

    /// <summary>The size at which the text is drawn, and the room (in text sizes) at which its lines are broken.</summary>
    readonly record struct Fit(float Size, float Room, int Lines);

    /// <summary>How much wider than the letters it is, how far below them, and its colour if not theirs.</summary>
    readonly record struct Layer(float Grown, float Drop, Color? Color);

    protected override void Build(UiMesh mesh)
    {
        if (Typeset.Pieces.IsEmpty) return;
        var fit = FitInto(Rect.Bounds.Size);
        var outline = OutlineColor with { A = OutlineColor.A * Color.A };
        if (Shadow > 0) BuildLayer(mesh, fit, new(Outline, Shadow, outline));
        if (Outline > 0) BuildLayer(mesh, fit, new(Outline, Drop: 0, outline));
        BuildLayer(mesh, fit, new(Grown: 0, Drop: 0, Color: null));
    }

    Fit FitInto(Vector2 box)
    {
        float size = Size;
        var block = typesetting.Measure(RoomIn(box.X, size));
        while (block.Lines > 1 && InkHeight(block.Lines) * size > box.Y && size > Size * SmallestShare)
        {
            size *= ShrinkStep;
            block = typesetting.Measure(RoomIn(box.X, size));
        }
        bool tooWide = box.X > 0 && block.Width * size > box.X;
        return new(tooWide ? box.X / block.Width : size, RoomIn(box.X, size), block.Lines);
    }

    /// <summary>From the top of the first line's capitals to the last baseline.</summary>
    float InkHeight(int lines) => Font.CapitalHeight + lines - 1;

    void BuildLayer(UiMesh mesh, Fit fit, Layer layer)
    {
        var bounds = Rect.Bounds;
        var pieces = typesetting.Pieces;
        float lastBaseline = bounds.Y + (bounds.Height - InkHeight(fit.Lines) * fit.Size) * Align.Y;
        var pen = new Vector2(0, lastBaseline + (fit.Lines - 1 - layer.Drop) * fit.Size);
        for (int start = 0; start < pieces.Length; pen.Y -= fit.Size)
        {
            var line = typesetting.LineFrom(start, fit.Room);
            pen.X = bounds.X + (bounds.Width - line.Width * fit.Size) * Align.X - pieces[start].Lead * fit.Size;
            foreach (ref readonly var piece in pieces[line.Start..line.End])
            {
                pen.X += piece.Lead * fit.Size;
                if (piece.Sprite is null) BuildLetter(mesh, piece, pen, fit.Size, layer);
                else if (layer.Color is null) BuildSprite(mesh, piece, pen, fit.Size);
                pen.X += piece.Width * fit.Size;
            }
            start = line.End + 1;
        }
    }

    void BuildLetter(UiMesh mesh, in Typesetting.Piece piece, Vector2 pen, float size, Layer layer)
    {
        var (place, uv, page) = piece.Glyph.Cell;
        if (page is null) return;
        float range = GlyphAtlas.Range * piece.Glyph.Scale;
        var edge = new Vector2(0.5f - (layer.Grown + (piece.Bold ? Boldness : 0)) / range, size * range);
        var plain = layer.Color ?? (piece.Color is { } tagged ? tagged with { A = Color.A } : null);
        var low = plain ?? ColorAt(place.Y / Font.CapitalHeight);
        var high = plain ?? ColorAt(place.Max.Y / Font.CapitalHeight);
        pen.X += piece.Indent * size;
        var min = pen + place.Min * size;
        var max = pen + place.Max * size;
        mesh.Use(new(page, Material, Letters: true));
        mesh.Quad(
            new(min, new(uv.X, uv.Max.Y), low, edge), new(new(max.X, min.Y), uv.Max, low, edge),
            new(max, new(uv.Max.X, uv.Y), high, edge), new(new(min.X, max.Y), uv.Min, high, edge));
    }

    // A picture keeps its own colours, and its middle is level with that of the capitals.
    void BuildSprite(UiMesh mesh, in Typesetting.Piece piece, Vector2 pen, float size)
    {
        var sprite = piece.Sprite!;
        var min = pen + new Vector2(0, (Font.CapitalHeight - Typesetting.SpriteHeight) / 2 * size);
        var extent = new Vector2(piece.Width, Typesetting.SpriteHeight) * size;
        mesh.Use(new(sprite.Texture));
        mesh.Quad(Corner(Anchor.BottomLeft), Corner(Anchor.BottomRight), Corner(Anchor.TopRight), Corner(Anchor.TopLeft));

        UiVertex Corner(Vector2 point) => new(min + extent * point, sprite.Uv(point), Color.White with { A = Color.A });
    }
}
