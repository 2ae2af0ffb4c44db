namespace Blueline.Engine;

/// <summary>A ball on a bone that swinging chains stay out of. The physics knows nothing of it.</summary>
public sealed class SpringBoneCollider : Component, ICopiable
{
    public Vector3 Center;
    public float Radius = 0.5f;

    public Component Copy(Func<SceneObject, SceneObject> counterpart) =>
        new SpringBoneCollider { Center = Center, Radius = Radius };
}
