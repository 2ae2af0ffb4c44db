namespace Blueline.Pictures;

/// <summary>Puts a character that stands at the origin into poses that try its skin hardest, without any clip.</summary>
public static class Stances
{
    const int Left = -1, Right = 1;

    public static void Ready(SceneObject character)
    {
        bool goalie = Bone(character, "R Hand").Named("Stick") is not null;
        Stand(character, pelvis: new(0, goalie ? 0.84f : 0.83f, -0.13f), lean: goalie ? 24 : 30,
            feetApart: goalie ? 0.38f : 0.28f);
        if (goalie)
        {
            var paddle = Rotations.Euler(48, -70, 0);
            Hold(character, Right, new(0.42f, 0.6f, 0.42f), new(0.3f, -1, 0.2f), Vector3.UnitZ.Rotated(paddle));
            Hold(character, Left, new(-0.56f, 1.08f, 0.42f), new(-0.6f, 1, 0.2f), new(1, 0.6f, 0));
            Bone(character, "Prop2").Rotation = paddle;
            return;
        }
        var stick = Rotations.Euler(44, 50, 0);
        Vector3 top = new(-0.27f, 0.885f, 0.26f), shaft = Vector3.UnitZ.Rotated(stick);
        Hold(character, Left, top, new(0.3f, -0.4f, 1), shaft);
        Hold(character, Right, top + shaft * 0.32f, new(-0.7f, -1, 0.3f), shaft);
        Bone(character, "Prop2").Rotation = stick;
    }

    public static void ArmsUp(SceneObject character)
    {
        Stand(character, pelvis: new(0, 0.98f, 0), lean: -5, feetApart: 0.25f);
        foreach (int side in new[] { Left, Right })
        {
            Bone(character, side, "Clavicle").LocalRotation = Rotations.Euler(0, 0, side * 18);
            Hold(character, side, new(side * 0.6f, 2.1f, 0.15f), new(side * 0.1f, 1, 0.3f), new(-side, 0.3f, -0.4f));
        }
    }

    static void Stand(SceneObject character, Vector3 pelvis, float lean, float feetApart)
    {
        Bone(character, "Pelvis").SetLocalPose(pelvis, Rotations.Euler(lean * 0.6f, 0, 0));
        foreach (string name in new[] { "Spine", "Spine1", "Spine2" })
            Bone(character, name).LocalRotation = Rotations.Euler(lean * 0.15f, 0, 0);
        Bone(character, "Neck").Rotation = Rotations.Euler(lean / 2, 0, 0);
        Bone(character, "Head").Rotation = Quaternion.Identity;
        foreach (int side in new[] { Left, Right })
        {
            var foot = Bone(character, side, "Foot");
            Reach(foot, new(side * feetApart, 0.14f, -0.05f), joint: new(side * 0.15f, 0, 1), jointAtRest: Vector3.UnitZ);
            foot.Rotation = Rotations.Yaw(side * 12);
        }
    }

    /// <summary>Brings a fist to a point. At rest its fingers point down and outwards and its thumb ahead.</summary>
    static void Hold(SceneObject character, int side, Vector3 fist, Vector3 fingers, Vector3 thumb)
    {
        var hand = Bone(character, side, "Hand");
        var turn = Rotations.Look(thumb, fingers) * Rotations.Look(Vector3.UnitZ, new(side, -1, 0)).Inverse();
        var grip = new Vector3(side * 0.064f, -0.099f, 0).Rotated(turn);
        Reach(hand, fist - grip, joint: new(side, -0.3f, -0.6f), jointAtRest: -Vector3.UnitZ);
        hand.Rotation = turn;
    }

    /// <summary>Bends the two bones above a hand or foot so that it arrives, with elbow or knee towards a direction.</summary>
    static void Reach(SceneObject end, Vector3 goal, Vector3 joint, Vector3 jointAtRest)
    {
        SceneObject lower = end.Parent!, upper = lower.Parent!;
        float first = lower.LocalPosition.Length(), second = end.LocalPosition.Length();
        float span = MathF.Min(Vector3.Distance(goal, upper.Position), (first + second) * 0.995f);
        Vector3 line = Vector3.Normalize(goal - upper.Position), hinge = Vector3.Normalize(Vector3.Cross(line, joint));
        float along = (first * first - second * second + span * span) / (2 * span);
        var bend = line * along + Vector3.Cross(hinge, line) * MathF.Sqrt(first * first - along * along);
        upper.Rotation = Aim(lower.LocalPosition, bend);
        lower.Rotation = Aim(end.LocalPosition, line * span - bend);

        Quaternion Aim(Vector3 atRest, Vector3 now) =>
            Rotations.Look(now, hinge) * Rotations.Look(atRest, Vector3.Cross(atRest, jointAtRest)).Inverse();
    }

    static SceneObject Bone(SceneObject character, string name) => character.Named("Bip001 " + name)!;
    static SceneObject Bone(SceneObject character, int side, string name) => Bone(character, (side == Left ? "L " : "R ") + name);
}
