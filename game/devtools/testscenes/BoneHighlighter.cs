namespace ZazovaZido;

/// <summary>Draws a skeleton through all that hides it: a ball of wire at each joint, and a line to each joint below.</summary>
public sealed class BoneHighlighter : Component
{
    const int CircleCorners = 10;

    /// <summary>A metre away; lines look equally thick at any distance.</summary>
    const float LineWidth = 0.0022f;

    public Color Color = new(1, 0.92f, 0.016f);
    public float Radius = 0.03f;

    /// <summary>Without it only a <see cref="Selected"/> skeleton is drawn.</summary>
    public bool AlwaysOn;
    public bool Selected;

    readonly Mesh wires = new("Bones");
    MeshRenderer renderer = null!;
    Vector3 eye;

    /// <summary>When the pose is final.</summary>
    protected override LateOrder LateOrder => LateOrder.OneFrameFlags;

    protected override void Created()
    {
        var look = new Material("Unlit") { Blend = Blend.Alpha, TwoSided = true, DepthTest = false };
        renderer = World.Spawn(new("Bones")).Add(new MeshRenderer(wires, look));
    }

    protected override void LateStep()
    {
        wires.Clear();
        if ((AlwaysOn || Selected) && Camera.Main is { } camera)
        {
            eye = camera.Owner.Position;
            DrawFrom(Owner);
        }
    }

    protected override void WhenDisabled() => wires.Clear();
    protected override void Destroyed() => renderer.Owner.Destroy();

    void DrawFrom(SceneObject joint)
    {
        var place = joint.Position;
        DrawCircle(place, Vector3.UnitX, Vector3.UnitY);
        DrawCircle(place, Vector3.UnitY, Vector3.UnitZ);
        DrawCircle(place, Vector3.UnitZ, Vector3.UnitX);
        foreach (var child in joint.Children)
        {
            DrawLine(place, child.Position);
            DrawFrom(child);
        }
    }

    void DrawCircle(Vector3 centre, Vector3 right, Vector3 up)
    {
        var last = centre + right * Radius;
        for (int corner = 1; corner <= CircleCorners; corner++)
        {
            float degrees = 360f * corner / CircleCorners;
            var next = centre + (right * Maths.Cos(degrees) + up * Maths.Sin(degrees)) * Radius;
            DrawLine(last, next);
            last = next;
        }
    }

    /// <summary>A thin band that faces the camera.</summary>
    void DrawLine(Vector3 from, Vector3 to)
    {
        var toEye = eye - from;
        var side = Vector3.Cross(to - from, toEye).Normalized() * (toEye.Length() * LineWidth / 2);
        int first = wires.Add(new(from + side, default, Color));
        wires.Add(new(from - side, default, Color));
        wires.Add(new(to - side, default, Color));
        wires.Add(new(to + side, default, Color));
        wires.AddTriangle(first, first + 1, first + 2);
        wires.AddTriangle(first, first + 2, first + 3);
    }
}
