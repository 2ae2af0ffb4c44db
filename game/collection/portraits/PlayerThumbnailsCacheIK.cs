namespace ZazovaZido;

/// <summary>Has a sitter glance towards the portrait camera, each time a little differently.</summary>
public sealed class PlayerThumbnailsCacheIK : Component
{
    public required PlayerThumbnailsCache Cache;

    protected override void Created()
    {
        var animator = Owner.Get<Animator>()!;
        Listen(animator.OnIKPass, () => Glance(animator.Ik));
    }

    void Glance(InverseKinematics ik)
    {
        var aside = PlayerThumbnailsCache.Jitter(Cache.MaxPlayerHeadIKXAdjust, Cache.MaxPlayerHeadIKYAdjust);
        ik.LookAt = Cache.ThumbnailCamera.Owner.Position + aside;
        ik.LookAtWeight = Rng.Cosmetic.Range(0, Cache.MaxPlayerHeadIKWeight);
    }
}
