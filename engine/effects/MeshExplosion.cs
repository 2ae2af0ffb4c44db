/*
 * Bursts a mesh into triangles that fly, bounce, slide and fade. The constructor fills a second
 * mesh with one vertex for each index of the whole, because triangles that shared corners could
 * not part. Explode launches a Piece for each triangle and shows the object; each Step then moves
 * the pieces and rewrites that mesh until the lifetime is over. Piece i owns corners 3i to 3i + 2,
 * which number the same places in Whole.Indices.
 */
namespace Blueline.Engine;

/// <summary>The flying triangles of a mesh, which fall to the ground at height 0. Disabled, they hang in the air.</summary>
public sealed class MeshExplosion : Component
{
    const int Corners = 3;

    /// <summary>The share of its speed that a piece keeps when it hits the ground; a slower hit lays it flat.</summary>
    const float Bounce = 0.3f, SlowestBounce = 1.5f;
    const float SlidingDrag = 2.5f, RestingHeight = 0.01f;

    struct Piece
    {
        public Vector3 Home, Position, Velocity, Normal, Axis;
        public Quaternion Rotation;
        public float Spin;
    }

    readonly MeshExploder settings;
    readonly Mesh mesh;
    readonly Piece[] pieces;
    float age;

    internal MeshExplosion(MeshExploder settings, Mesh whole, Mesh mesh)
    {
        this.settings = settings;
        this.mesh = mesh;
        Whole = whole;
        foreach (int index in whole.Indices) mesh.Add(whole.Vertices[index]);
        pieces = new Piece[whole.Indices.Length / Corners];
        for (int i = 0; i < pieces.Length; i++) mesh.AddTriangle(i * Corners, i * Corners + 1, i * Corners + 2);
    }

    public Mesh Whole { get; }

    /// <summary>Shows the object until its pieces have faded. It can be done again.</summary>
    public void Explode()
    {
        age = 0;
        for (int i = 0; i < pieces.Length; i++) pieces[i] = Launch(i * Corners);
        // Writes the starting pose before the object shows, or the last frame of an earlier burst
        // would be seen.
        Advance(0);
        Owner.SetActive(true);
    }

    protected internal override void Step()
    {
        Advance(Time.Delta);
        if (age >= settings.Lifetime) Owner.SetActive(false);
    }

    void Advance(float seconds)
    {
        age += seconds;
        // With a lifetime of 3 and a fade of 1, alpha stays 1 up to age 2 and is 0.5 at 2.5.
        float alpha = Maths.Clamp01((settings.Lifetime - age) / settings.FadeSeconds);
        for (int i = 0; i < pieces.Length; i++)
        {
            Fly(ref pieces[i], seconds);
            for (int corner = i * Corners; corner < (i + 1) * Corners; corner++) Place(corner, pieces[i], alpha);
        }
        mesh.Changed();
    }

    static float Draw((float Min, float Max) range) => Rng.Cosmetic.Range(range.Min, range.Max);

    static void Fly(ref Piece piece, float seconds)
    {
        piece.Velocity += Physics.Gravity * seconds;
        piece.Position += piece.Velocity * seconds;
        piece.Rotation = Rotations.AngleAxis(piece.Spin * seconds, piece.Axis) * piece.Rotation;
        if (piece.Position.Y > RestingHeight) return;

        piece.Position.Y = RestingHeight;
        // A hit at 6 rebounds at 1.8, the next, at about that speed, at 0.54, and the third lays
        // the piece flat.
        if (-piece.Velocity.Y > SlowestBounce)
        {
            piece.Velocity.Y *= -Bounce;
            return;
        }
        // A step of 0.02 seconds keeps 0.95 of the slide; the floor of 0 stops one over 0.4 from
        // reversing it.
        piece.Velocity = piece.Velocity with { Y = 0 } * MathF.Max(0, 1 - SlidingDrag * seconds);
        piece.Spin = 0;
        piece.Rotation = Rotations.FromTo(piece.Normal.Rotated(piece.Rotation), Vector3.UnitY) * piece.Rotation;
    }

    Vertex Unmoved(int corner) => Whole.Vertices[Whole.Indices[corner]];

    Piece Launch(int first)
    {
        var home = (Unmoved(first).Position + Unmoved(first + 1).Position + Unmoved(first + 2).Position) / Corners;
        var normal = Unmoved(first).Normal;
        var outwards = (home - Whole.Bounds.Center).Normalized();
        return new()
        {
            Home = home,
            Position = home,
            Normal = normal,
            Velocity = outwards * Draw(settings.OutwardSpeed) - normal * Draw(settings.BackwardSpeed),
            Rotation = Quaternion.Identity,
            Axis = Rng.Cosmetic.OnUnitSphere,
            Spin = Draw(settings.Spin),
        };
    }

    void Place(int corner, in Piece piece, float alpha)
    {
        ref var vertex = ref mesh.Vertices[corner];
        // Rotation is the total since launch, so it must turn the whole's vertex and not the one
        // written last time.
        vertex = Unmoved(corner);
        vertex.Position = piece.Position + (vertex.Position - piece.Home).Rotated(piece.Rotation);
        vertex.Normal = piece.Normal.Rotated(piece.Rotation);
        vertex.Color = vertex.Color with { A = alpha };
    }
}
