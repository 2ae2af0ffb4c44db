namespace ZazovaZido;

/// <summary>
/// Cuts a hole into the simple image that darkens the screen, around the one control that is to be used next. The pointer
/// gets through only there, and the keys stay there.
/// </summary>
public sealed class UITutorialHighlighter : MeshEffect, IRaycastFilter, IPlacementListener
{
    public enum HighlightShape { RoundedRect, Circluar }

    const float SideWithoutTarget = 50;

    public HighlightShape Shape;
    public float Margin = 5;
    public int RectCornerSegments = 8;
    public float RectCornerRadius = 3;
    public int CircleSegments = 64;
    public UiRect? HighlightedRect;

    readonly List<ShapeEdge> edges = [];
    Vector2 shapeCentre, shapeDimensions;
    FocusScope? confined;

    public static bool IsAnyOn => World.Running<UITutorialHighlighter>().Count > 0;

    /// <summary>In the space of the overlay.</summary>
    (Vector2 Centre, Vector2 Size) Hole
    {
        get
        {
            if (!HighlightedRect.Exists()) return (Vector2.Zero, new(SideWithoutTarget));
            var target = Owner.Rect.BoundsOf(HighlightedRect);
            return (target.Center, target.Size + new Vector2(2 * Margin));
        }
    }

    public override void ModifyMesh(UiMesh mesh)
    {
        if (!ActiveAndEnabled || mesh.Vertices.Length < Corners.ImageVertices) return;
        (shapeCentre, shapeDimensions) = Hole;
        var image = Corners.OfImage(mesh.Vertices);
        var corners = new Corners(image.BottomLeft - shapeDimensions / 2, image.TopRight + shapeDimensions / 2);
        if (!corners.Contains(shapeCentre)) return;

        edges.Clear();
        if (Shape == HighlightShape.RoundedRect) AddRoundedRect();
        else if (Shape == HighlightShape.Circluar) ShapeEdge.AddEllipse(edges, shapeCentre, shapeDimensions, CircleSegments);
        FillAroundHole(mesh, corners, mesh.Vertices[0].Color);
    }

    public bool IsRaycastLocationValid(Vector2 screenPoint) => HighlightedRect.Exists() && !HighlightedRect.Contains(screenPoint);

    /// <summary>The hole follows a control that slides in, scrolls or is laid out anew.</summary>
    void IPlacementListener.Placed()
    {
        if (Hole != (shapeCentre, shapeDimensions)) MarkDirty();
    }

    protected override void Step()
    {
        if (!HighlightedRect.Exists()) return;
        var target = HighlightedRect.Owner;
        confined = target.Above<FocusScope>();
        confined?.ConfinedTo = target;
        if (confined?.Selected?.Owner.IsAtOrBelow(target) != true) target.Below<Widget>()?.Select();
    }

    protected override void WhenDisabled() => confined?.ConfinedTo = null;

    void FillAroundHole(UiMesh mesh, Corners corners, Color color)
    {
        mesh.Clear();
        for (int i = 0; i < edges.Count; i++)
        {
            var (bridgeStart, fanCorner) = corners.Facing(i, edges.Count);
            if (bridgeStart is { } from) mesh.Triangle(At(from), At(edges[i].point0), At(fanCorner));
            mesh.Triangle(At(fanCorner), At(edges[i].point0), At(edges[i].point1));
        }

        UiVertex At(Vector2 place) => new(place, Vector2.Zero, color);
    }

    void AddRoundedRect()
    {
        var half = shapeDimensions / 2;
        float radius = RectCornerSegments > 0 ? MathF.Min(RectCornerRadius, MathF.Min(half.X, half.Y)) : 0;
        var inner = half - new Vector2(radius);
        var outwards = Vector2.UnitX;
        for (int side = 0; side < 4; side++)
        {
            var along = new Vector2(-outwards.Y, outwards.X);
            var middle = shapeCentre + outwards * half;
            edges.Add(new(middle - along * inner, middle + along * inner));
            var cornerCentre = shapeCentre + (outwards + along) * inner;
            ShapeEdge.AddArc(edges, cornerCentre, new(radius), side * 90, degrees: 90, RectCornerSegments);
            outwards = along;
        }
    }
}
