/*
 * Moves a spectator between idle, clapping and excited as the crowd's intensity passes his two
 * thresholds. Start must come first, since it plays the opening hold; Update then counts down the
 * time left and, once it has run out, either ends a running transition or looks at the intensity
 * anew. CrowdAnimator decides what plays and for how long, and its subclasses hand the clip, speed
 * and start frame to their kind of animation.
 */
namespace ZazovaZido;

/// <summary>The temper of one spectator: he claps and cheers from thresholds of his own, so the stands rise one by one.</summary>
public abstract class CrowdAnimator
{
    public enum CrowdIntensity { Idle, Clapping, Excited }

    public readonly CrowdBlockManager Manager;
    public readonly float ClappingThreshold, ExcitedThreshold;

    CrowdIntensity currentIntensity;
    CrowdAnimation? currentAnimation, transitionEndAnimation;
    float remainingTime;

    protected CrowdAnimator(CrowdBlockManager manager)
    {
        Manager = manager;
        var excited = manager.Animation.ExcitedThresholdRange;
        ClappingThreshold = manager.Animation.ClappingThresholdRange.PickCosmetic();
        // The low end is lifted to the clapping threshold: with 0.6 for clapping and a range of
        // 0.5 to 0.9, the draw runs from 0.6 to 0.9.
        ExcitedThreshold = Rng.Cosmetic.Range(MathF.Max(ClappingThreshold, excited.MinimumValue), excited.MaximumValue);
    }

    public void Start() => PlayCrowdAnimation(PickHold(), randomStartFrame: true);

    public void Update(float seconds, float intensity)
    {
        remainingTime -= seconds;
        // A hold plays on after its time is up; the remaining time then stays below zero, so the
        // intensity is checked in each frame until it calls for a change.
        if (remainingTime >= 0) return;
        if (transitionEndAnimation is { } hold)
        {
            transitionEndAnimation = null;
            PlayCrowdAnimation(hold, randomStartFrame: false);
            return;
        }
        var wanted = IntensityAt(intensity);
        if (wanted != currentIntensity) ChangeTo(wanted);
    }

    protected abstract void PlayAnimation(string name, float speed, bool randomStartFrame);

    /// <summary>
    /// Excitement is tested first, so a leap skips clapping: with thresholds of 0.3 and 0.7, an
    /// idle spectator turns Excited at 0.8, then drops to Clapping at 0.5 and to Idle at 0.2.
    /// </summary>
    CrowdIntensity IntensityAt(float intensity) => currentIntensity switch
    {
        not CrowdIntensity.Excited when intensity >= ExcitedThreshold => CrowdIntensity.Excited,
        CrowdIntensity.Idle when intensity >= ClappingThreshold => CrowdIntensity.Clapping,
        not CrowdIntensity.Idle when intensity <= ClappingThreshold => CrowdIntensity.Idle,
        CrowdIntensity.Excited when intensity <= ExcitedThreshold => CrowdIntensity.Clapping,
        _ => currentIntensity,
    };

    void ChangeTo(CrowdIntensity intensity)
    {
        // PickHold reads this field, so it must change first.
        currentIntensity = intensity;
        var hold = PickHold();
        if (currentAnimation is null) return;
        if (!Manager.Animation.TryGetTransition(currentAnimation.HoldAnimationName, hold.HoldAnimationName, out var transition))
        {
            PlayCrowdAnimation(hold, randomStartFrame: false);
            return;
        }
        // Until Update plays this hold, currentAnimation stays the old one.
        transitionEndAnimation = hold;
        float speed = transition.SpeedRange.PickCosmetic();
        PlayAnimation(transition.Animation, speed, randomStartFrame: false);
        // At speed 2, a transition of 3 seconds is over in 1.5.
        remainingTime = transition.Time / speed;
    }

    CrowdAnimation PickHold() => Rng.Cosmetic.Pick(currentIntensity switch
    {
        CrowdIntensity.Idle => Manager.Animation.IdleAnimations,
        CrowdIntensity.Clapping => Manager.Animation.ClappingAnimations,
        _ => Manager.Animation.ExcitedAnimations,
    }) ?? throw new ContentException($"{Manager} has no animation for {currentIntensity} spectators.");

    void PlayCrowdAnimation(CrowdAnimation hold, bool randomStartFrame)
    {
        currentAnimation = hold;
        PlayAnimation(hold.HoldAnimationName, hold.HoldSpeedRange.PickCosmetic(), randomStartFrame);
        // Unlike a transition's time, this isn't divided by the speed.
        remainingTime = hold.MinimumHoldTime.PickCosmetic();
    }
}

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

/// <summary>Moves a spectator who has a skeleton and a state machine of his own.</summary>
public sealed class CrowdLegacyAnimator(CrowdBlockManager manager, Animator animator) : CrowdAnimator(manager)
{
    protected override void PlayAnimation(string name, float speed, bool randomStartFrame)
    {
        animator.Play(name, normalizedTime: randomStartFrame ? Rng.Cosmetic.Value : 0);
        animator.Speed = speed;
    }
}
