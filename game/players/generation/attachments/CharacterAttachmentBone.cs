namespace ZazovaZido;

/// <summary>A bone that holds one attachment of a certain tag.</summary>
public sealed class CharacterAttachmentBone : Component, ICopiable
{
    public enum AttachAvailability { NotValid = -1, Empty, Occupied }

    public string TagFilter = "";

    bool destroyOnDetach;

    public CharacterAttachmentRoot? Root { get; internal set; }
    public CharacterAttachment? Attachment { get; private set; }

    public Component Copy(Func<SceneObject, SceneObject> counterpart) => new CharacterAttachmentBone { TagFilter = TagFilter };

    public AttachAvailability GetAttachAvailability(CharacterAttachment? attachment) =>
        attachment?.Owner.Tag != TagFilter ? AttachAvailability.NotValid
        : Attachment is null ? AttachAvailability.Empty : AttachAvailability.Occupied;

    /// <summary>Hangs a copy of an asset here.</summary>
    public SceneObject? Attach(string assetName) => Attach(CharacterAttachment.Load(assetName), instantiate: true);

    /// <summary>Hangs the attachment itself here, or a copy of it, in place of what hung here before.</summary>
    public SceneObject? Attach(CharacterAttachment? attachment, bool instantiate)
    {
        if (attachment is null || GetAttachAvailability(attachment) == AttachAvailability.NotValid)
        {
            Log.Error($"Cannot attach {CharacterAttachment.NameOf(attachment)} to {Owner.Name}");
            return null;
        }
        if (instantiate) attachment = attachment.Owner.CopyWithChildren().Get<CharacterAttachment>()!;
        else attachment.Parent?.Release();
        Detach();

        attachment.Owner.SetParent(Owner);
        attachment.PrepareAttachment(this);
        Attachment = attachment;
        destroyOnDetach = instantiate;
        attachment.Owner.SetActive(true);
        return attachment.Owner;
    }

    /// <summary>A copy that this bone made is destroyed; any other attachment is left inactive at the top of the scene.</summary>
    public bool Detach()
    {
        if (Release() is not { } detached) return false;
        if (destroyOnDetach) detached.DestroyNow();
        else detached.SetParent(null);
        return true;
    }

    protected override void Destroyed()
    {
        Detach();
        Root = null;
    }

    /// <summary>Lets go of the attachment without destroying it, so that even a copy can move on to another bone.</summary>
    SceneObject? Release()
    {
        if (Attachment is not { } attachment) return null;
        Attachment = null;
        attachment.PrepareDetachment();
        attachment.Owner.SetActive(false);
        return attachment.Owner;
    }
}
