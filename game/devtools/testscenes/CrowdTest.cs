namespace ZazovaZido;

/// <summary>Stands many copies of a mesh along lines, all drawn in one go, for a look at what a crowd costs.</summary>
public sealed class CrowdTest : Component
{
    /// <summary>The most that are drawn together.</summary>
    public const int mNumber = 1023;

    const float Size = 0.35f;

    public Mesh? mesh;
    public required Material material;

    /// <summary>Of each line, by the same index.</summary>
    public required SceneObject[] StartPositions, EndPositions;

    protected override void Started()
    {
        if (GraphicsDevice.Current.SupportsInstancing && mesh is not null)
            Owner.Add(new SceneObject("Instances") { LocalScale = new(Size) })
                .Add(new InstancedRenderer(mesh, material, Places()));
    }

    /// <summary>The same distance apart on all lines, each facing the middle of the world.</summary>
    InstancedRenderer.Instance[] Places()
    {
        (Vector3 Start, Vector3 End)[] lines =
            [.. StartPositions.Zip(EndPositions, (start, end) => (start.Position, end.Position))];
        float step = lines.Sum(line => Vector3.Distance(line.Start, line.End)) / mNumber;
        var places = new List<InstancedRenderer.Instance>(mNumber);
        foreach (var (start, end) in lines)
        {
            var way = (end - start).Normalized() * step;
            int count = (int)(Vector3.Distance(start, end) / step);
            for (int i = 0; i < count; i++)
            {
                var place = start + way * i;
                places.Add(new(place / Size, (-place).RinkHeadingAngle(), default));
            }
        }
        return [.. places];
    }
}
