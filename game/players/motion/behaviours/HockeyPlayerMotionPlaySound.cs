namespace ZazovaZido;

/// <summary>Plays a sound when its state begins.</summary>
public sealed class HockeyPlayerMotionPlaySound : StateBehaviour
{
    public AudioClip? AudioClip;
    public float Volume = 1;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer) =>
        animator.Owner.Get<AudioSource>()?.PlayOnce(AudioClip, Volume);
}
