namespace Blueline.Engine;

/// <summary>Brings feet and tools back up when blending joint by joint has swung them through the ground.</summary>
sealed class GroundKeeper(SceneObject character, IkBones bones)
{
    const float Tolerance = 0.01f;

    readonly (SceneObject? Bone, GroundEdge Edge)[] soles = [.. bones.Soles.Select(sole => (character.Named(sole.Bone), sole))];
    readonly SceneObject? tool = bones.Tool is null ? null : character.Named(bones.Tool.Bone);

    public void Solve()
    {
        float ground = character.Position.Y;
        foreach (var (foot, sole) in soles) Lift(foot, sole, ground);
        if (tool is null) return;
        Tilt(tool, bones.Tool!.Heel, ground);
        Tilt(tool, bones.Tool.Toe, ground);
    }

    static void Lift(SceneObject? foot, GroundEdge sole, float ground)
    {
        if (foot is not { Parent: { Parent: { } thigh } calf }) return;
        float depth = ground - MathF.Min(foot.TransformPoint(sole.Heel).Y, foot.TransformPoint(sole.Toe).Y);
        if (depth < Tolerance) return;
        var rotation = foot.Rotation;
        InverseKinematics.Reach(thigh, calf, foot, foot.Position + Vector3.UnitY * depth);
        foot.Rotation = rotation;
    }

    static void Tilt(SceneObject tool, Vector3 point, float ground)
    {
        Vector3 grip = tool.Position, sunk = tool.TransformPoint(point) - grip;
        float drop = ground - grip.Y;
        if (sunk.Y > drop - Tolerance) return;
        var level = (sunk with { Y = 0 }).Normalized() * MathF.Sqrt(MathF.Max(0, sunk.LengthSquared() - drop * drop));
        tool.Rotation = Rotations.FromTo(sunk, level with { Y = drop }) * tool.Rotation;
    }
}
