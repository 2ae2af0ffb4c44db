namespace Blueline.Engine;

/// <summary>A sprite, or a plain colour without one.</summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite;
    public Recolouring? Recolouring;
    public bool KeepAspect;
    public FillMethod FillMethod;
    public float FillAmount = 1;

    public UiLook Look => new(Sprite?.Texture, Material, Recolouring);

    protected override void Build(UiMesh mesh)
    {
        float amount = Maths.Clamp01(FillAmount);
        if (!(amount > 0) || Rect.Bounds.Width <= 0 || Rect.Bounds.Height <= 0) return;
        mesh.Use(Look);
        var pixels = Sprite?.Size ?? Vector2.One;
        var area = KeepAspect ? Fitted(pixels) : Rect.Bounds;
        var (from, to) = FillMethod switch
        {
            FillMethod.FromRight => (new Vector2(1 - amount, 0), Vector2.One),
            FillMethod.FromBottom => (Vector2.Zero, new Vector2(1, amount)),
            _ => (Vector2.Zero, new Vector2(amount, 1)),
        };
        if (FillMethod == FillMethod.Radial && amount < 1) AddFan(mesh, area, amount);
        else if (Sprite is { Border: > 0 }) AddSlices(mesh, area.Min + area.Size * from, area.Min + area.Size * to, pixels);
        else AddQuad(mesh, area.Min + area.Size * from, area.Min + area.Size * to, from, to);
    }

    Rect Fitted(Vector2 pixels)
    {
        var bounds = Rect.Bounds;
        var size = pixels * MathF.Min(bounds.Width / pixels.X, bounds.Height / pixels.Y);
        return new(bounds.Center.X - size.X / 2, bounds.Center.Y - size.Y / 2, size.X, size.Y);
    }

    // A box too small for its corners gets smaller ones, which makes a low one a pill. Of a middle that is much too long for
    // the box only some is shown: shrunk as a whole, it would lose its outline.
    void AddSlices(UiMesh mesh, Vector2 min, Vector2 max, Vector2 pixels)
    {
        float shortSide = MathF.Min(max.X - min.X, max.Y - min.Y);
        var corner = new Vector2(MathF.Min(Sprite!.Border / Sprite.PixelsPerUnit, shortSide / 2));
        const float MostShrinking = 2;
        var border = new Vector2(Sprite.Border) / pixels;
        var shown = (max - min - 2 * corner) * Sprite.PixelsPerUnit * MostShrinking / pixels;
        var hidden = Vector2.Max(Vector2.One - 2 * border - shown, Vector2.Zero) / 2;
        ReadOnlySpan<Vector2> places = [min, min + corner, max - corner, max];
        ReadOnlySpan<Vector2> starts = [Vector2.Zero, border + hidden, Vector2.One - border];
        ReadOnlySpan<Vector2> ends = [border, Vector2.One - border - hidden, Vector2.One];
        for (int y = 0; y < 3; y++)
            for (int x = 0; x < 3; x++)
                AddQuad(mesh, new(places[x].X, places[y].Y), new(places[x + 1].X, places[y + 1].Y),
                    new(starts[x].X, starts[y].Y), new(ends[x].X, ends[y].Y));
    }

    void AddQuad(UiMesh mesh, Vector2 min, Vector2 max, Vector2 from, Vector2 to)
    {
        if (max.X <= min.X || max.Y <= min.Y) return;
        mesh.Quad(Corner(min, from), Corner(new(max.X, min.Y), new(to.X, from.Y)),
            Corner(max, to), Corner(new(min.X, max.Y), new(from.X, to.Y)));
    }

    void AddFan(UiMesh mesh, Rect area, float amount)
    {
        for (float degrees = 0; degrees < amount * 360; degrees += 45)
            mesh.Triangle(Corner(area.Center, Anchor.Center), OnEdge(degrees), OnEdge(MathF.Min(degrees + 45, amount * 360)));

        UiVertex OnEdge(float degrees)
        {
            var way = new Vector2(Maths.Sin(degrees), Maths.Cos(degrees));
            var part = Anchor.Center + way / (2 * MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)));
            return Corner(area.Min + area.Size * part, part);
        }
    }

    UiVertex Corner(Vector2 place, Vector2 part) =>
        new(place, Sprite?.Uv(part) ?? part, ColorAt((place.Y - Rect.Bounds.Y) / Rect.Bounds.Height));
}

/// <summary>From where an image fills: its left, right or bottom edge, or clockwise from twelve o'clock.</summary>
public enum FillMethod { FromLeft, FromRight, FromBottom, Radial }

/// <summary>Two colours for a picture: its green becomes A, its red B, the rest white, and its blue is the shading.</summary>
public readonly record struct Recolouring(Color A, Color B);
