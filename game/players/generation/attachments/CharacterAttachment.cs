/*
 * A bone calls PrepareAttachment once the object hangs below it, and PrepareDetachment before it
 * switches the object off; Parent is set only in between.
 */
namespace ZazovaZido;

/// <summary>Something to hang on a character's bone; what swings on it stays out of the body's colliders that it names.</summary>
public class CharacterAttachment : Component, ICopiable
{
    public string[] ColliderBoneNames = [];

    List<SpringBoneCollider>? colliders;

    public CharacterAttachmentBone? Parent { get; private set; }

    public virtual Component Copy(Func<SceneObject, SceneObject> counterpart) =>
        new CharacterAttachment { ColliderBoneNames = ColliderBoneNames };

    public virtual void PrepareAttachment(CharacterAttachmentBone bone)
    {
        Parent = bone;
        // A name that the root doesn't know, or a bone without a root, adds nothing.
        colliders = [.. ColliderBoneNames.SelectMany(name => bone.Root?.GetColliderBones(name) ?? [])];
        foreach (var chain in Owner.AllBelow<SpringBones>()) chain.Colliders = colliders;
    }

    public virtual void PrepareDetachment()
    {
        Parent = null;
        // Dropping the reference alone would leave the former body's colliders in any chain that
        // kept this list.
        colliders?.Clear();
        colliders = null;
    }

    internal static string NameOf(CharacterAttachment? attachment) => attachment?.Owner.Name ?? "*NULL*";

    internal static CharacterAttachment? Load(string assetName) =>
        Assets.Load<SceneObject>(assetName)?.Get<CharacterAttachment>();
}
