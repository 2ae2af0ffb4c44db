/*
 * Gathers the attachment bones and colliders below its object into two tables when it is created,
 * and finds bones there by tag and variant for whoever attaches or detaches. Each bone is given
 * this root, through which an attachment then looks up the colliders for its swinging chains. The
 * hanging itself is left to the bone. Bones added later stay unknown until ForceRebuildBoneLookup
 * runs again.
 */
using static ZazovaZido.CharacterAttachmentBone;

namespace ZazovaZido;

/// <summary>Knows a character's attachment bones by their tags, and its body's colliders by their names.</summary>
public sealed class CharacterAttachmentRoot : Component
{
    /// <summary>A bone's place in its list is its variant.</summary>
    public readonly Dictionary<string, List<CharacterAttachmentBone>> AttachmentBoneLookup = [];
    public readonly Dictionary<string, List<SpringBoneCollider>> ColliderBoneLookup = [];

    bool lookupGenerated;

    public CharacterAttachmentBone[] AttachmentBones { get; private set; } = [];
    public SpringBoneCollider[] ColliderBones { get; private set; } = [];

    public void EnsureBoneLookup()
    {
        if (!lookupGenerated) ForceRebuildBoneLookup();
    }

    public void ForceRebuildBoneLookup()
    {
        ForgetBones();
        AttachmentBones = [.. Owner.AllBelow<CharacterAttachmentBone>()];
        // Needed before anything is attached: without a root, an attachment finds no colliders.
        foreach (var bone in AttachmentBones) bone.Root = this;
        // GroupBy keeps the order of AllBelow, so that order sets the variants: of three bones
        // tagged A, B and A, the third is variant 1 of A.
        foreach (var bones in AttachmentBones.GroupBy(bone => bone.TagFilter)) AttachmentBoneLookup[bones.Key] = [.. bones];

        ColliderBones = [.. Owner.AllBelow<SpringBoneCollider>()];
        foreach (var balls in ColliderBones.GroupBy(ball => ball.Owner.Name)) ColliderBoneLookup[balls.Key] = [.. balls];
        lookupGenerated = true;
    }

    /// <summary>
    /// On failure the list is empty, not null, so DetachAll can still loop over it.
    /// </summary>
    public bool TryGetAttachmentBones(string tag, out List<CharacterAttachmentBone> bones)
    {
        EnsureBoneLookup();
        bones = AttachmentBoneLookup.GetValueOrDefault(tag) ?? [];
        return bones is not [];
    }

    public bool TryGetAttachmentBone(string tag, int boneVariantIndex, out CharacterAttachmentBone? bone)
    {
        bone = BoneOf(tag, boneVariantIndex);
        return bone is not null;
    }

    /// <summary>
    /// Null for an unknown name. A bone gets its root only from a rebuild, which also fills this
    /// table, so nothing is gathered here.
    /// </summary>
    public List<SpringBoneCollider>? GetColliderBones(string name) => ColliderBoneLookup.GetValueOrDefault(name);

    /// <summary>
    /// NotValid covers a missing attachment and a missing bone alike.
    /// </summary>
    public AttachAvailability GetAttachAvailability(CharacterAttachment? attachment, int boneVariantIndex) =>
        BoneFor(attachment, boneVariantIndex)?.GetAttachAvailability(attachment) ?? AttachAvailability.NotValid;

    public T? GetAttachment<T>(string tag, int boneVariantIndex) where T : CharacterAttachment =>
        BoneOf(tag, boneVariantIndex)?.Attachment as T;

    /// <summary>Hangs a copy of an asset on a bone of its tag.</summary>
    public SceneObject? Attach(string assetName, int boneVariantIndex) =>
        Attach(CharacterAttachment.Load(assetName), boneVariantIndex, instantiate: true);

    public SceneObject? Attach(CharacterAttachment? attachment, int boneVariantIndex, bool instantiate)
    {
        if (BoneFor(attachment, boneVariantIndex) is { } bone) return bone.Attach(attachment, instantiate);
        Log.Error($"Cannot find valid attachment bone for {CharacterAttachment.NameOf(attachment)}");
        return null;
    }

    /// <summary>
    /// False without a logged error means that the bone was found but held nothing.
    /// </summary>
    public bool Detach(string tag, int boneVariantIndex)
    {
        if (BoneOf(tag, boneVariantIndex) is { } bone) return bone.Detach();
        Log.Error($"Cannot find attachment bone tagged {tag}:{boneVariantIndex} - no valid bone found");
        return false;
    }

    public void DetachAll(string tag)
    {
        if (!TryGetAttachmentBones(tag, out var bones))
            Log.Error($"Cannot find attachment bone tagged {tag} - no valid bones found");
        foreach (var bone in bones) bone.Detach();
    }

    public void DetachAll()
    {
        foreach (var bone in AttachmentBones) bone.Detach();
    }

    protected override void Created() => ForceRebuildBoneLookup();

    protected override void Destroyed()
    {
        // This comes first, as it walks the bones that ForgetBones drops.
        DetachAll();
        ForgetBones();
    }

    /// <summary>
    /// ElementAtOrDefault turns a negative variant, or one past the end, into null: with two bones,
    /// variant 2 gives none.
    /// </summary>
    CharacterAttachmentBone? BoneOf(string tag, int variant) =>
        TryGetAttachmentBones(tag, out var bones) ? bones.ElementAtOrDefault(variant) : null;

    CharacterAttachmentBone? BoneFor(CharacterAttachment? attachment, int variant) =>
        attachment is null ? null : BoneOf(attachment.Owner.Tag, variant);

    void ForgetBones()
    {
        AttachmentBones = [];
        ColliderBones = [];
        AttachmentBoneLookup.Clear();
        ColliderBoneLookup.Clear();
    }
}
