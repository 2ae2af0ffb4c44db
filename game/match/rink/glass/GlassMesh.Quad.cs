namespace ZazovaZido;

public sealed partial class GlassMesh
{
    /// <summary>One upright pane. Its normal points to the ice.</summary>
    public sealed class Quad
    {
        public const int IndexCount = 6, CornerCount = 4;
        const int LowerLeft = 0, LowerRight = 1, UpperLeft = 2, UpperRight = 3;

        public readonly FilterInfo FilterInfo;
        public readonly Vector3[] Positions;
        public readonly Vector3 Normal, Tangent, Center;
        public readonly Plane Plane;
        public readonly float Top, Bottom;

        /// <summary>Half its width.</summary>
        public readonly float Radius;

        /// <summary>Where its indices stand in its mesh's lists.</summary>
        public int StartIndex;

        /// <summary>0 is whole, and 1 or more is broken.</summary>
        public float Damage;
        public GlassCollider? Collider;

        readonly Vector3[] orderedCorners = new Vector3[CornerCount];

        public Quad(FilterInfo filterInfo, Vector3[] positions, Vector3 normal)
        {
            FilterInfo = filterInfo;
            Positions = positions;
            Normal = normal;
            Tangent = Vector3.Cross(normal, Vector3.UnitY);
            Center = positions.Aggregate(Vector3.Add) / CornerCount;
            Plane = new(normal, -Vector3.Dot(normal, Center));
            Top = positions.Max(corner => corner.Y);
            Bottom = positions.Min(corner => corner.Y);
            foreach (var corner in positions)
            {
                int left = corner.Y > Center.Y ? UpperLeft : LowerLeft;
                orderedCorners[Vector3.Dot(corner - Center, Tangent) > 0 ? left + 1 : left] = corner;
            }
            Radius = (orderedCorners[UpperRight] - orderedCorners[UpperLeft]).WorldToRinkVector().Length() / 2;
        }

        public bool IsBroken => Damage >= 1;

        /// <summary>From the unit square onto the pane.</summary>
        public Vector3 GetScaledPosition(Vector2 point) => Maths.Lerp(
            Maths.Lerp(orderedCorners[LowerLeft], orderedCorners[LowerRight], point.X),
            Maths.Lerp(orderedCorners[UpperLeft], orderedCorners[UpperRight], point.X),
            point.Y);

        public bool Raycast(Ray ray, out float distance)
        {
            distance = -Plane.DotCoordinate(Plane, ray.Origin) / Vector3.Dot(Normal, ray.Direction);
            var point = ray.At(distance);
            return distance >= 0 && point.Y >= Bottom && point.Y <= Top
                && MathF.Abs(Vector3.Dot(point - Center, Tangent)) <= Radius;
        }
    }
}
