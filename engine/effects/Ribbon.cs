namespace Blueline.Engine;

/// <summary>
/// A band through points in the world, which faces the camera or lies flat. Its picture runs along it from left to right.
/// </summary>
public abstract class Ribbon : Renderer
{
    readonly Mesh mesh = new("Ribbon");

    /// <summary>Lies level, like a line drawn on the ground.</summary>
    public bool Flat;

    protected Ribbon() => SharedMaterial = Material.Effect();

    public override Matrix4x4 Placement => Matrix4x4.Identity;
    protected abstract int PointCount { get; }

    public override Bounds WorldBounds
    {
        get
        {
            if (PointCount == 0) return default;
            Vector3 min = PointAt(0).Position, max = min;
            for (int i = 0; i < PointCount; i++)
            {
                var (position, _, width, _) = PointAt(i);
                min = Vector3.Min(min, position - new Vector3(width));
                max = Vector3.Max(max, position + new Vector3(width));
            }
            return Bounds.Between(min, max);
        }
    }

    public override Mesh? MeshFor(Camera camera)
    {
        if (PointCount < 2) return null;
        mesh.Clear();
        int behind = 0, ahead = 0;
        for (int i = 0; i < PointCount; i++)
        {
            var (position, along, width, color) = PointAt(i);

            // In slow motion the points lie so close that their least tremble would turn the band, and saw its edges.
            while (behind < i - 1 && !IsNear(behind, position, width)) behind++;
            while (ahead < PointCount - 1 && (ahead <= i || IsNear(ahead, position, width))) ahead++;
            var direction = PointAt(ahead).Position - PointAt(behind).Position;
            var facing = Flat ? Vector3.UnitY : camera.Owner.Position - position;
            var side = Vector3.Cross(direction, facing).Normalized() * (width / 2);
            int left = mesh.Add(new(position + side, new(along, 0), color));
            mesh.Add(new(position - side, new(along, 1), color));
            if (i == 0) continue;
            mesh.AddTriangle(left - 2, left, left + 1);
            mesh.AddTriangle(left - 2, left + 1, left - 1);
        }
        return mesh;
    }

    bool IsNear(int index, Vector3 place, float width) =>
        Vector3.DistanceSquared(PointAt(index).Position, place) < width * width / 4;

    protected void Reserve(int points) => mesh.Reserve(points * 2, points * 6);

    protected abstract (Vector3 Position, float Along, float Width, Color Color) PointAt(int index);
}
