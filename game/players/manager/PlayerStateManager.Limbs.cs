namespace ZazovaZido;

// A shot passes through the limbs, because trigger volumes and saves decide what stops it.
public partial class PlayerStateManager
{
    const float LimbsReturnAfter = 0.1f;

    readonly List<Collider> bodyColliders = [], puckColliders = [];
    float limbsReturnAt = float.PositiveInfinity;

    public void IgnoreBodyColliderPuckCollisions(bool ignore)
    {
        limbsReturnAt = float.PositiveInfinity;
        if (!player.Owner.ActiveInHierarchy) return;
        if (ignore) SetPuckIgnored(true);
        else limbsReturnAt = Time.Now + LimbsReturnAfter;
    }

    protected virtual void OnPuckShotInProgressStateChange(bool inProgress) => IgnoreBodyColliderPuckCollisions(inProgress);

    protected virtual void OnTommyGunPuckCreated(Puck puck, Player shooter)
    {
        if (puck.Owner.Below<BoxCollider>() is not { } box) return;
        foreach (var limb in bodyColliders) Physics.IgnoreCollision(limb, box);
    }

    void FindBodyColliders()
    {
        foreach (string path in PlayerBones.Limbs)
        {
            if (player.Owner.Child(path) is { } bone) bodyColliders.AddRange(bone.Components.OfType<Collider>());
            else Log.Error($"Body collider on Goalie not found: {path}");
        }
    }

    void FindPuckColliders()
    {
        foreach (string name in (ReadOnlySpan<string>)["Box", "Sphere"])
            if (Match.Puck.Owner.Child(name)?.Get<Collider>() is { } collider) puckColliders.Add(collider);
    }

    void LetPuckCollideWhenDue()
    {
        if (Time.Now < limbsReturnAt) return;
        limbsReturnAt = float.PositiveInfinity;
        SetPuckIgnored(false);
    }

    void SetPuckIgnored(bool ignored)
    {
        foreach (var limb in bodyColliders)
            foreach (var puck in puckColliders) Physics.IgnoreCollision(limb, puck, ignored);
    }
}
