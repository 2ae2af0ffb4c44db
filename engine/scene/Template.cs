namespace Blueline.Engine;

/// <summary>A function that builds an object; every call gives a fresh copy with its own inner references.</summary>
public sealed class Template(Func<SceneObject> build)
{
    /// <summary>A copy that lies dormant, so that fields can be set before it is spawned.</summary>
    public SceneObject Build() => build();

    /// <summary>A copy in the world, below a parent or in the active scene, with its local pose as built.</summary>
    public SceneObject Copy(SceneObject? parent = null) => World.Spawn(build(), parent);

    public SceneObject Copy(Vector3 position, Quaternion rotation)
    {
        var copy = build();
        copy.SetLocalPose(position, rotation);
        return World.Spawn(copy);
    }
}
