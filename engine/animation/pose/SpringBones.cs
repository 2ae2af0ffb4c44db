namespace Blueline.Engine;

/// <summary>Lets a chain of bones that no clip moves, such as a plait, trail and swing behind the body.</summary>
public sealed class SpringBones : Component, ICopiable
{
    const int MostStepsAFrame = 3;

    /// <summary>The chain's first bone; it goes on through each first child.</summary>
    public required SceneObject Root;

    /// <summary>From 0, rigid in the rest pose, to 1, swinging freely.</summary>
    public float Weight = 1;
    public float UpdateRate = 60;

    /// <summary>Shares, for each step, of the speed that is lost and of the way back to the rest pose that is made.</summary>
    public float Damping = 0.2f, Elasticity = 0.1f;

    /// <summary>Balls that the chain stays out of.</summary>
    public List<SpringBoneCollider> Colliders = [];

    Link[] links = [];
    float owed;

    public Component Copy(Func<SceneObject, SceneObject> counterpart) => new SpringBones
    {
        Root = counterpart(Root), Weight = Weight, UpdateRate = UpdateRate, Damping = Damping, Elasticity = Elasticity,
    };

    /// <summary>Takes the bones' present pose as the rest pose, and stops the swinging.</summary>
    public void ReadRestPose()
    {
        links = [];
        for (var bone = Root; bone.Children is [var tip, ..]; bone = tip)
            links = [.. links, new Link(bone, tip, bone.LocalRotation) { At = tip.Position, Before = tip.Position }];
    }

    /// <summary>Puts the bones back into the rest pose, and stops the swinging.</summary>
    public void Settle()
    {
        foreach (ref var link in links.AsSpan())
        {
            link.Bone.LocalRotation = link.Rest;
            link.At = link.Before = link.Tip.Position;
        }
    }

    protected internal override void Created() => ReadRestPose();
    protected internal override void WhenEnabled() => Settle();

    internal void Simulate(float seconds)
    {
        if (Weight <= 0)
        {
            Settle();
            return;
        }
        owed += seconds * UpdateRate;
        int steps = (int)(owed + 0.01f);
        owed -= steps;
        foreach (ref var link in links.AsSpan()) Swing(ref link, Math.Min(steps, MostStepsAFrame));
    }

    void Swing(ref Link link, int steps)
    {
        link.Bone.LocalRotation = link.Rest;
        Vector3 joint = link.Bone.Position, rest = link.Tip.Position;
        for (; steps > 0; steps--)
        {
            var next = KeptOutside(Maths.Lerp(link.At + (link.At - link.Before) * (1 - Damping), rest, Elasticity));
            link.Before = link.At;
            link.At = joint + (next - joint).Normalized() * Vector3.Distance(joint, rest);
        }
        var swing = Rotations.FromTo(rest - joint, link.At - joint);
        link.Bone.Rotation = Rotations.Slerp(Quaternion.Identity, swing, Weight) * link.Bone.Rotation;
    }

    Vector3 KeptOutside(Vector3 point)
    {
        foreach (var ball in Colliders)
        {
            var centre = ball.Owner.TransformPoint(ball.Center);
            float radius = ball.Radius * ball.Owner.Scale.X;
            if (Vector3.Distance(point, centre) < radius) point = centre + (point - centre).Normalized() * radius;
        }
        return point;
    }

    record struct Link(SceneObject Bone, SceneObject Tip, Quaternion Rest)
    {
        public Vector3 At, Before;
    }
}

/// <summary>A ball on a bone that swinging chains stay out of. The physics knows nothing of it.</summary>
public sealed class SpringBoneCollider : Component, ICopiable
{
    public Vector3 Center;
    public float Radius = 0.5f;

    public Component Copy(Func<SceneObject, SceneObject> counterpart) =>
        new SpringBoneCollider { Center = Center, Radius = Radius };
}
