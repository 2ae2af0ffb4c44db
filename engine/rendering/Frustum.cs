/*
 * Tests boxes against six clip planes, made by adding and subtracting columns of the matrix; a box
 * outside near a corner may still pass.
 */
namespace Blueline.Engine;

/// <summary>The part of the world that a view and projection show.</summary>
public readonly struct Frustum(Matrix4x4 viewProjection)
{
    readonly Matrix4x4 columns = Matrix4x4.Transpose(viewProjection);

    public bool Touches(in Bounds box) =>
        Reaches(box, columns.W + columns.X) && Reaches(box, columns.W - columns.X) &&
        Reaches(box, columns.W + columns.Y) && Reaches(box, columns.W - columns.Y) &&
        Reaches(box, columns.W + columns.Z) && Reaches(box, columns.W - columns.Z);

    /// <summary>
    /// Measures the box's corner furthest along the plane's normal. Only the sign counts, so planes
    /// needn't be normalised.
    /// </summary>
    static bool Reaches(in Bounds box, Vector4 plane) =>
        Vector3.Dot(plane.AsVector3(), box.Center) + plane.W + Vector3.Dot(Vector3.Abs(plane.AsVector3()), box.Extents) >= 0;
}
