namespace Blueline.Engine;

/// <summary>Bends a posed character towards goals: the head to a point, each hand to a place. Goals hold for one pass.</summary>
public sealed class InverseKinematics
{
    const float WidestLookDegrees = 70;

    public Vector3 LookAt;
    public float LookAtWeight;
    public HandGoal LeftHand, RightHand;

    SceneObject? head, leftHand, rightHand;
    GroundKeeper? ground;

    /// <summary>Bends a limb of two bones so that its end comes as near to a point as it can; the joint keeps its side.</summary>
    public static void Reach(SceneObject upper, SceneObject lower, SceneObject end, Vector3 point)
    {
        Vector3 shoulder = upper.Position, elbow = lower.Position;
        float upperLength = Vector3.Distance(shoulder, elbow), lowerLength = Vector3.Distance(elbow, end.Position);
        var direction = (point - shoulder).Normalized();
        if (direction == Vector3.Zero) return;

        float folded = MathF.Abs(upperLength - lowerLength) + 1e-3f, stretched = (upperLength + lowerLength) * 0.999f;
        float distance = Maths.Clamp(Vector3.Distance(shoulder, point), folded, stretched);
        float along = (upperLength * upperLength - lowerLength * lowerLength + distance * distance) / (2 * distance);
        var reach = (end.Position - shoulder).Normalized();
        var bend = (elbow - shoulder).OnPlane(reach).Normalized();
        if (bend == Vector3.Zero) bend = (-upper.Forward).OnPlane(reach).Normalized();
        bend = bend.Rotated(Rotations.FromTo(reach, direction));

        var wantedElbow = direction * along + bend * MathF.Sqrt(MathF.Max(0, upperLength * upperLength - along * along));
        upper.Rotation = Rotations.FromTo(elbow - shoulder, wantedElbow) * upper.Rotation;
        elbow = lower.Position;
        lower.Rotation = Rotations.FromTo(end.Position - elbow, shoulder + direction * distance - elbow) * lower.Rotation;
    }

    internal void Bind(SceneObject character, IkBones? bones)
    {
        if (bones is null) return;
        head = character.Named(bones.Head);
        leftHand = character.Named(bones.LeftHand);
        rightHand = character.Named(bones.RightHand);
        ground = new GroundKeeper(character, bones);
    }

    internal void Clear()
    {
        LookAtWeight = 0;
        LeftHand = default;
        RightHand = default;
    }

    internal void Solve()
    {
        if (LookAtWeight > 0 && head is not null) Look(head);
        Reach(leftHand, LeftHand);
        Reach(rightHand, RightHand);
        ground?.Solve();
    }

    static void Reach(SceneObject? hand, in HandGoal goal)
    {
        if (goal.Weight <= 0 || hand is not { Parent: { Parent: { } upperArm } forearm }) return;
        var rotation = hand.Rotation;
        if (goal.Position is { } point) Reach(upperArm, forearm, hand, Maths.Lerp(hand.Position, point, goal.Weight));
        hand.Rotation = Rotations.Slerp(rotation, goal.Rotation ?? rotation, goal.Weight);
    }

    void Look(SceneObject bone)
    {
        var towards = LookAt - bone.Position;
        float angle = Vectors.Angle(bone.Forward, towards);
        if (angle == 0) return;
        float share = Maths.Clamp01(LookAtWeight) * MathF.Min(1, WidestLookDegrees / angle);
        bone.Rotation = Rotations.Slerp(Quaternion.Identity, Rotations.FromTo(bone.Forward, towards), share) * bone.Rotation;
    }
}

/// <summary>Where in the world a hand is wanted and how it is turned; what is not given stays as the clip has it.</summary>
public readonly record struct HandGoal(Vector3? Position, Quaternion? Rotation, float Weight);
