namespace ZazovaZido;

// What is drawn and who is hit come from the same shape.
public abstract partial class DamageZone
{
    Vector2[][] edges = [];

    /// <param name="Edges">Closed loops, along which the outline runs.</param>
    /// <param name="InnerIndices">The triangles of the fill.</param>
    protected readonly record struct Geometry(Vector2[][] Edges, Vector2[] InnerVertices, int[] InnerIndices);

    /// <summary>Inside is where a ray from the point crosses the outlines an odd number of times.</summary>
    public virtual bool IsPointInZone(Vector2 localPosition)
    {
        float x = localPosition.X, y = localPosition.Y;
        bool inside = false;
        foreach (var loop in edges)
        {
            for (int i = 0; i < loop.Length; i++)
            {
                var (from, to) = (loop[i], loop[(i + 1) % loop.Length]);
                if (y < from.Y != y < to.Y && x - to.X < (y - to.Y) * (from.X - to.X) / (from.Y - to.Y)) inside = !inside;
            }
        }
        return inside;
    }

    /// <summary>Clockwise from straight ahead.</summary>
    protected static Vector2[] Circle(float radius, int steps) =>
        [.. Enumerable.Range(0, steps).Select(step => (step * 360f / steps).RinkHeadingVector() * radius)];

    /// <summary>A box about the origin whose right side lies further ahead than its left by the offset.</summary>
    protected Geometry Quadrilateral(Vector2 size, float offset)
    {
        Vector2[] Corners(Vector2 half) =>
        [
            new(half.X, half.Y + offset / 2), new(half.X, -half.Y + offset / 2),
            new(-half.X, -half.Y - offset / 2), new(-half.X, half.Y - offset / 2),
        ];

        return new([Corners(size / 2)], Corners((size - new Vector2(EdgeThickness / 2)) / 2), [0, 1, 2, 0, 2, 3]);
    }

    protected abstract Geometry GenerateZoneVertices();

    /// <summary>Where a particle is born: any point of the shape is as likely as another.</summary>
    protected abstract Vector2 DrawPoint(Dice dice);

    static Vertex VertexAt(Vector2 point, Vector2 uv) => new(point.RinkToWorldVector(0), uv, Color.White);

    void Rebuild()
    {
        var shape = GenerateZoneVertices();
        edges = shape.Edges;
        MeshHolder ??= Owner.Below<MeshRenderer>(includeInactive: true);
        if (MeshHolder is not null)
        {
            MeshHolder.Mesh ??= new(Owner.Name);
            RebuildMesh(MeshHolder.Mesh, shape);
        }

        foreach (var (system, density) in ParticleSystems.Zip(ParticleDensities))
        {
            ConfigureParticleSystemShape(system);
            ConfigureParticleSystemEmission(system, (int)MathF.Ceiling(Area * density));
        }
    }

    /// <summary>Its first part is the fill, its second the outline.</summary>
    void RebuildMesh(Mesh mesh, Geometry shape)
    {
        mesh.Clear();
        foreach (var point in shape.InnerVertices) mesh.Add(VertexAt(point, point));
        mesh.SetIndices(shape.InnerIndices);
        mesh.BeginPart();
        foreach (var loop in shape.Edges) AddStrip(mesh, loop);
    }

    void AddStrip(Mesh mesh, Vector2[] loop)
    {
        int first = mesh.Vertices.Length, count = loop.Length;
        for (int i = 0; i < count; i++)
        {
            var (previous, point, next) = (loop[(i + count - 1) % count], loop[i], loop[(i + 1) % count]);
            var along = ((point - previous).Normalized() + (next - point).Normalized()).Normalized();
            var aside = new Vector2(along.Y, -along.X) * EdgeThickness / 2;
            mesh.Add(VertexAt(point + aside, point));
            mesh.Add(VertexAt(point - aside, point));

            int here = first + 2 * i, there = first + 2 * ((i + 1) % count);
            mesh.AddTriangle(here, here + 1, there + 1);
            mesh.AddTriangle(here, there + 1, there);
        }
    }

    void ConfigureParticleSystemShape(ParticleSystem system) =>
        system.Emitter = new(dice => (DrawPoint(dice).RinkToWorldVector(0), Vector3.UnitY));

    static void ConfigureParticleSystemEmission(ParticleSystem system, int count)
    {
        foreach (ref var burst in system.Bursts.AsSpan()) burst.Count = count;
        system.MaxParticles = count * system.Bursts.Length;
    }
}
