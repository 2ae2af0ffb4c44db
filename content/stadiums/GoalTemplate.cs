using static ZazovaZido.RinkConstants;

namespace Blueline.Content;

/// <summary>A goal as it is felt. Its origin is the middle of the goal line, and its local z points to centre ice.</summary>
static class GoalTemplate
{
    public const float Depth = 1;

    // The net is thicker than the puck's radius, so that a puck outside it never reaches the volume within.
    const float Netting = 0.06f;

    // Volumes are entered by the puck's centre, and a goal takes the whole puck.
    const float TriggerSetBack = kPuckRadius;

    // Loose netting swallows a puck on the spot. Up to here it is taut, and lets the puck slide on until it counts.
    const float Taut = TriggerSetBack + kPuckRadius;

    static readonly float Width = kGoalSize.X, Height = kGoalSize.Y;

    /// <summary>The goal defended by the side that attacks along <paramref name="forward"/>.</summary>
    public static SceneObject Build(float forward)
    {
        float postX = Width / 2 + kGoalPostRadius, barY = Height + kGoalPostRadius;
        var inside = new BoxCollider { IsTrigger = true, Size = new(Width, Height, Depth - TriggerSetBack) };
        return New("Goal", new Goal { goalScoredParticlesTemplate = Effects.ByQuality("Goal") },
            Pipe("Left post", Vector3.UnitY, barY + 2 * kGoalPostRadius).At(-postX, barY / 2, 0),
            Pipe("Right post", Vector3.UnitY, barY + 2 * kGoalPostRadius).At(postX, barY / 2, 0),
            Pipe("Crossbar", Vector3.UnitX, 2 * (postX + kGoalPostRadius)).At(0, barY, 0),
            FromTheFrame("Left net", Netting, Height + Netting).At(-postX, barY / 2, 0),
            FromTheFrame("Right net", Netting, Height + Netting).At(postX, barY / 2, 0),
            FromTheFrame("Roof", Width + 2 * Netting, Netting).At(0, barY, 0),
            Net("Back net", new(Width + 2 * Netting, Height + Netting, Netting)).At(0, barY / 2, -Depth - Netting / 2),
            BackCorner("Left corner", -1),
            BackCorner("Right corner", 1),
            New("Trigger", new GoalTrigger(), inside).At(0, Height / 2, -(Depth + TriggerSetBack) / 2),
            Mouth("Guarded mouth", new GoalPuckCollider()),
            Mouth("Mouth closed to defenders", new OwnNetGuard()),
            New("Obstacle", Layer.CollisionPlayerGoal, new BoxCollider { Size = new(1.9f, 1.3f, 1.1f) }).At(0, 0.65f, -0.55f))
            .At(0, 0, -forward * kGoalLineOffset).Turned(0, forward > 0 ? 0 : 180, 0);
    }

    /// <summary>Lets it come on in a replay as it did in play.</summary>
    public static void RecordRedLight(Goal goal)
    {
        if (goal.redLight is not { } lamp) return;
        SceneObject?[] parts = [lamp.offLight, lamp.onLight, lamp.lightGlow];
        foreach (var part in parts.OfType<SceneObject>()) goal.Owner.Add(new GameObjectActiveStateRecorder { Recorded = part });
    }

    static SceneObject Mouth(string name, Component guard) =>
        New(name, Surface.GuardedMouth.Of(new BoxCollider { Size = new(Width, Height, 0.05f) }), guard)
            .At(0, Height / 2, -0.025f);

    static SceneObject Pipe(string name, Vector3 axis, float length) =>
        New(name, Surface.Post.Of(new CapsuleCollider { Radius = kGoalPostRadius, Height = length, Axis = axis }))
            .Tagged("GoalFrame");

    /// <summary>The net is rounded there, and a puck in the angle would lie outside what one sees.</summary>
    static SceneObject BackCorner(string name, float side) =>
        Net(name, new(0.45f, Height + Netting, Netting)).At(0.74f * side, Height / 2, 0.15f - Depth).Turned(0, -42 * side, 0);

    static SceneObject FromTheFrame(string name, float width, float height) => New(name,
        Net("Taut", new(width, height, Taut), Surface.TautNet).At(0, 0, -Taut / 2),
        Net("Loose", new(width, height, Depth - Taut)).At(0, 0, -(Depth + Taut) / 2));

    static SceneObject Net(string name, Vector3 size) => Net(name, size, Surface.Net);

    static SceneObject Net(string name, Vector3 size, Surface surface) =>
        New(name, surface.Of(new BoxCollider { Size = size })).Tagged("GoalNet");
}
