namespace ZazovaZido;

/// <summary>Keeps a blob shadow under the hips of a character whom a clip carries away from his own place.</summary>
public sealed class CharacterShadowHipPosition : Component
{
    public required SceneObject SkeletonRootBone;

    Vector3 offset;

    SceneObject Hips => SkeletonRootBone.Children[0];

    protected override void Started() => offset = Owner.Position - Hips.Position;
    protected override void LateStep() => Owner.Position = Hips.Position + offset;
}
