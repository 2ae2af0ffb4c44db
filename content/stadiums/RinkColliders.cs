using static ZazovaZido.RinkConstants;

namespace Blueline.Content;

/// <summary>The rink as the puck and the players feel it; it is the same in every stadium.</summary>
static class RinkColliders
{
    public const float BoardsTop = 1, GlassTop = 3;

    // The boards are thick enough that no skater is ever pushed out on its far side.
    const float WallThickness = 1, Below = 1, Sky = 60;

    /// <summary>
    /// From the centre line: the gate ends and the team benches begin at the first, and they end at the second.
    /// </summary>
    const float GateEnd = 1.5f, BenchEnd = 9;
    const int WallsPerCorner = 12, VolumesPerCorner = 3;

    public static SceneObject Build() => New("Colliders",
        New("Ice", Layer.CollisionIce, Surface.Ice.Of(new BoxCollider { Size = new(200, 2, 200), Center = new(0, -1, 0) })),
        New("Boards", [.. Outline(WallsPerCorner, Wall)]),
        New("Without panes",
            Guard(2 * GateEnd).At(kHalfRinkWidth, 0, 0).Turned(0, 90, 0),
            Guard(BenchEnd - GateEnd).At(-kHalfRinkWidth, 0, (BenchEnd + GateEnd) / 2).Turned(0, -90, 0),
            Guard(BenchEnd - GateEnd).At(-kHalfRinkWidth, 0, -(BenchEnd + GateEnd) / 2).Turned(0, -90, 0)),
        New("Out of bounds", [.. Outline(VolumesPerCorner, Outside)]));

    static SceneObject Wall(float length) => Wall(length, -Below, BoardsTop);

    /// <summary>Keeps the puck in where no breakable pane does: at the gate and before the benches.</summary>
    static SceneObject Guard(float length) => Wall(length, BoardsTop, GlassTop);

    static SceneObject Wall(float length, float bottom, float top) =>
        New("Board", Layer.CollisionRink, Surface.Boards.Of(new BoxCollider
    {
        Size = new(length, top - bottom, WallThickness),
        Center = new(0, (top + bottom) / 2, WallThickness / 2),
    })).Tagged("Rink");

    /// <summary>Begins a little behind the glass and reaches higher than any puck flies.</summary>
    static SceneObject Outside(float length) => New("Outside", new RinkOutOfBounds(), new BoxCollider
    {
        IsTrigger = true,
        Size = new(length + 2, Sky, 3),
        Center = new(0, Sky / 2 - Below, 0.1f + 1.5f),
    });

    /// <summary>Straight pieces round the ice, each touching its edge from outside with its local z pointing away.</summary>
    static IEnumerable<SceneObject> Outline(int perCorner, Func<float, SceneObject> piece)
    {
        float step = 90f / (perCorner + 1);
        float chord = 2 * kRinkCornerRadius * MathF.Tan(step / 2 * Maths.DegreesToRadians);
        for (int i = 0; i < 4 * (perCorner + 1); i++)
        {
            float heading = i * step;
            var outward = new Vector3(Maths.Sin(heading), 0, Maths.Cos(heading));
            var center = new Vector3(Side(outward.X) * CornerCenter.X, 0, Side(outward.Z) * CornerCenter.Y);
            float straight = center.X == 0 ? 2 * CornerCenter.X : center.Z == 0 ? 2 * CornerCenter.Y : 0;
            yield return piece(straight + chord).At(center + outward * kRinkCornerRadius).Turned(0, heading, 0);
        }

        static float Side(float value) => MathF.Abs(value) < 0.001f ? 0 : MathF.Sign(value);
    }
}
