/*
 * Gives the ribbon two points, so it draws a single quad whose picture, width and colour run from
 * Start (0 along) to End (1).
 */
namespace Blueline.Engine;

/// <summary>A straight line between two points of the world.</summary>
public sealed class LineRenderer : Ribbon
{
    public Vector3 Start, End;
    public Color StartColor = Color.White, EndColor = Color.White;
    public float StartWidth = 0.1f, EndWidth = 0.1f;

    protected override int PointCount => 2;

    protected override (Vector3, float, float, Color) PointAt(int index) =>
        index == 0 ? (Start, 0, StartWidth, StartColor) : (End, 1, EndWidth, EndColor);
}
