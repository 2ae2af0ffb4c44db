namespace ZazovaZido;

/// <summary>Moves a spectator who is drawn together with all others of his kind.</summary>
public sealed class CrowdInstancedAnimator(CrowdBlockManager manager, InstancedAnimation animation) : CrowdAnimator(manager)
{
    protected override void PlayAnimation(string name, float speed, bool randomStartFrame)
    {
        animation.Pause();
        animation.Play(name, randomStartFrame ? Rng.Cosmetic.Value : 0);
        animation.PlaySpeed = speed;
    }
}
