namespace ZazovaZido;

/// <summary>Holds a bone's first child as if the bone stood nearer to its parent, or further from it.</summary>
public sealed class BoneOffset : Component, ICopiable
{
    public float OffsetScale = 1;
    public Vector3 ChildLocalScale = Vector3.One;

    SceneObject? child;

    public Component Copy(Func<SceneObject, SceneObject> counterpart) =>
        new BoneOffset { OffsetScale = OffsetScale, ChildLocalScale = ChildLocalScale };

    protected override void Step()
    {
        if (child is null)
        {
            if (Owner.Children is not [var first, ..]) return;
            child = first;
            child.LocalScale = ChildLocalScale;
        }
        var offset = Owner.LocalPosition * OffsetScale;
        child.Position = Owner.Parent?.TransformPoint(offset) ?? offset;
        child.Rotation = Owner.Rotation;
    }
}
