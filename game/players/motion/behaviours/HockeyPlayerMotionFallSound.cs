namespace ZazovaZido;

/// <summary>Lets a fall be heard when the body reaches the ice.</summary>
public sealed class HockeyPlayerMotionFallSound : StateBehaviour
{
    public float SecondsInTheAir;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer) =>
        animator.Owner.Get<BodyAudio>()?.FallIn(SecondsInTheAir);
}
