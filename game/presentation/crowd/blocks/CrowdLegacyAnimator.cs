namespace ZazovaZido;

/// <summary>Moves a spectator who has a skeleton and a state machine of his own.</summary>
public sealed class CrowdLegacyAnimator(CrowdBlockManager manager, Animator animator) : CrowdAnimator(manager)
{
    protected override void PlayAnimation(string name, float speed, bool randomStartFrame)
    {
        animator.Play(name, normalizedTime: randomStartFrame ? Rng.Cosmetic.Value : 0);
        animator.Speed = speed;
    }
}
