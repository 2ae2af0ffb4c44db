namespace ZazovaZido;

/// <summary>Colours the simple image on its object with a gradient: in bands that may slant, or in rings.</summary>
public sealed partial class UIGradientPlus : MeshEffect
{
    public enum GradientType { Horizontal, Vertical, Radial }

    public enum Blend { Override, Multiply }

    public readonly record struct Stop(Color Color, float Time);

    public const int kCircleSegments = 64;

    /// <summary>A colour key and an alpha key that are closer than this make one stop.</summary>
    const float SameTime = 0.00001f;

    public GradientType Type;
    public Blend BlendMode;

    /// <summary>How far the two ends of a band's edge lie apart along the gradient, in canvas units.</summary>
    public float Skew;

    /// <summary>The rings are circles, and not ellipses that fill the box.</summary>
    public bool AspectCorrected;

    readonly List<ShapeEdge> rim = new(kCircleSegments);

    public Gradient EffectGradient
    {
        get;
        set
        {
            field = value;
            MarkDirty();
        }
    } = new((0, Color.Black), (1, Color.White));

    /// <summary>The times of all keys in order, from 0 to 1, each with the colour there.</summary>
    public static Stop[] PreCalcGradient(Gradient gradient)
    {
        var stops = new Stop[PreCalcGradientParts(gradient, null)];
        PreCalcGradientParts(gradient, stops);
        return stops;
    }

    /// <summary>Counts the stops, and writes them down if it is given room.</summary>
    public static int PreCalcGradientParts(Gradient gradient, Stop[]? stops)
    {
        var colors = gradient.ColorKeys;
        var alphas = gradient.AlphaKeys;
        int count = 0;
        bool endsEarly = colors[^1].Time < 1 && alphas[^1].Time < 1;
        if (colors[0].Time > 0 && alphas[0].Time > 0) Add(0);
        while (!colors.IsEmpty || !alphas.IsEmpty)
        {
            float colorTime = colors.IsEmpty ? float.PositiveInfinity : colors[0].Time;
            float alphaTime = alphas.IsEmpty ? float.PositiveInfinity : alphas[0].Time;
            bool together = MathF.Abs(colorTime - alphaTime) < SameTime;
            Add(together ? colorTime : MathF.Min(colorTime, alphaTime));
            if (together || colorTime < alphaTime) colors = colors[1..];
            if (together || alphaTime < colorTime) alphas = alphas[1..];
        }
        if (endsEarly) Add(1);
        return count;

        void Add(float time)
        {
            stops?[count] = new(gradient.Evaluate(time), time);
            count++;
        }
    }

    public void SetKeyColor(int index, Color color) => EffectGradient = EffectGradient.WithKeyColor(index, color);

    public override void ModifyMesh(UiMesh mesh)
    {
        if (!ActiveAndEnabled || mesh.Vertices.Length < Corners.ImageVertices) return;
        var image = mesh.Vertices;
        var sheet = new Sheet(mesh, BlendMode, SetRectCorners(image), SetRectCornerUVs(image), image[0].Color);
        mesh.Clear();
        switch (Type)
        {
            case GradientType.Horizontal: CreateHorizontalGradient(sheet); break;
            case GradientType.Vertical: CreateVerticalGradient(sheet); break;
            case GradientType.Radial: CreateCircleMesh(sheet); break;
        }
    }

    static Corners SetRectCorners(ReadOnlySpan<UiVertex> image) => Corners.OfImage(image);

    // They are read off the corners themselves, because a texture counts its rows downwards.
    static Corners SetRectCornerUVs(ReadOnlySpan<UiVertex> image)
    {
        var places = Corners.OfImage(image);
        Corners uvs = default;
        foreach (var vertex in image[..Corners.ImageVertices])
        {
            if (vertex.Position == places.BottomLeft) uvs = uvs with { BottomLeft = vertex.Uv };
            if (vertex.Position == places.TopRight) uvs = uvs with { TopRight = vertex.Uv };
        }
        return uvs;
    }
}
