namespace ZazovaZido;

/// <summary>Plays a sound when its state begins.</summary>
public sealed class HockeyPlayerMotionPlaySound : StateBehaviour
{
    public AudioClip? AudioClip;
    public float Volume = 1;

    /// <summary>For a sound that is heard often: one of these is played instead.</summary>
    public AudioClip[] Variants = [];

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer) =>
        animator.Owner.Get<AudioSource>()?.PlayOnce(TakePicker.Pick(Variants) ?? AudioClip, Volume);
}
