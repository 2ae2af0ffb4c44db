namespace Blueline.Engine;

public sealed partial class ParticleSystem
{
    readonly Mesh mesh = new("Particles");

    /// <summary>Particles lie level instead of facing the camera.</summary>
    public bool Flat;

    /// <summary>
    /// Above 0, a particle points the way it flies (its picture's top ahead) and is longer by so many seconds of flight.
    /// </summary>
    public float Stretch;

    /// <summary>Particles tumble like scraps of paper, so many times for each turn of their spin.</summary>
    public float Flutter;

    /// <summary>Particles are drawn resting on the ground rather than sinking into it.</summary>
    public bool AboveGround;

    /// <summary>Nearer to the lens than this, in metres, a particle is left out.</summary>
    public float ClearOfLens;

    /// <summary>The texture is a sheet of pictures, of which each particle draws one.</summary>
    public (int Columns, int Rows) Sheet = (1, 1);

    /// <summary>A graphic draws it, and no camera.</summary>
    internal bool IsOnCanvas;

    Vector3 lens;

    public override Matrix4x4 Placement => Matrix4x4.Identity;

    public override Bounds WorldBounds
    {
        get
        {
            Vector3 min = Count > 0 ? PlaceOf(particles[0]) : Owner.Position, max = min;
            for (int i = 0; i < Count; i++)
            {
                Vector3 place = PlaceOf(particles[i]), reach = new(SizeOf(particles[i]) * Owner.Scale.X);
                if (AboveGround) place.Y = MathF.Max(place.Y, 0);
                min = Vector3.Min(min, place - reach);
                max = Vector3.Max(max, place + reach);
            }
            return Bounds.Between(min, max);
        }
    }

    public override Mesh? MeshFor(Camera camera)
    {
        if (IsOnCanvas) return null;
        lens = camera.Owner.Position;
        return Flat ? MeshFacing(Vector3.UnitX, Vector3.UnitZ) : MeshFacing(camera.Owner.Right, camera.Owner.Up);
    }

    /// <summary>The particles as quads in the plane of two directions.</summary>
    public Mesh? MeshFacing(Vector3 right, Vector3 up)
    {
        if (Count == 0) return null;
        mesh.Clear();
        float scale = Owner.Scale.X;
        Vector2 cell = new(1f / Sheet.Columns, 1f / Sheet.Rows);
        foreach (ref var particle in particles.AsSpan(0, Count))
        {
            var velocity = Local ? Vector3.TransformNormal(particle.Velocity, Owner.Matrix) : particle.Velocity;
            var flight = new Vector2(Vector3.Dot(velocity, right), Vector3.Dot(velocity, up)) * Stretch;
            float half = SizeOf(particle) * scale / 2, angle = particle.Angle + particle.Spin * particle.Age;
            var top = flight.Length() > 0.001f ? flight.Normalized() : new(Maths.Sin(angle), Maths.Cos(angle));
            var place = PlaceOf(particle);
            if (ClearOfLens > 0 && Vector3.DistanceSquared(place, lens) < ClearOfLens * ClearOfLens) continue;
            if (AboveGround) place.Y = MathF.Max(place.Y, half * up.Y);
            mesh.AddQuad(
                place, (right * top.Y - up * top.X) * (half * Maths.Cos(angle * Flutter)),
                (right * top.X + up * top.Y) * (half + flight.Length() / 2),
                particle.Color * ColorOverLife.Evaluate(particle.Age / particle.Lifetime),
                new(particle.Frame % Sheet.Columns * cell.X, particle.Frame / Sheet.Columns * cell.Y, cell.X, cell.Y));
        }
        return mesh;
    }

    Vector3 PlaceOf(in Particle particle) => Local ? Owner.TransformPoint(particle.Position) : particle.Position;
    float SizeOf(in Particle particle) => particle.Size * (SizeOverLife?.Evaluate(particle.Age / particle.Lifetime) ?? 1);
}
