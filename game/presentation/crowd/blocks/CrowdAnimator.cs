namespace ZazovaZido;

/// <summary>The temper of one spectator: he claps and cheers from thresholds of his own, so the stands rise one by one.</summary>
public abstract class CrowdAnimator
{
    public enum CrowdIntensity { Idle, Clapping, Excited }

    public readonly CrowdBlockManager Manager;
    public readonly float ClappingThreshold, ExcitedThreshold;

    CrowdIntensity _currentIntensity;
    CrowdAnimation? _currentAnimation, _transitionEndAnimation;
    float _remainingTime;

    protected CrowdAnimator(CrowdBlockManager manager)
    {
        Manager = manager;
        var excited = manager.Animation.ExcitedThresholdRange;
        ClappingThreshold = manager.Animation.ClappingThresholdRange.PickCosmetic();
        ExcitedThreshold = Rng.Cosmetic.Range(MathF.Max(ClappingThreshold, excited.MinimumValue), excited.MaximumValue);
    }

    public void Start() => PlayCrowdAnimation(PickHold(), randomStartFrame: true);

    public void Update(float seconds, float intensity)
    {
        _remainingTime -= seconds;
        if (_remainingTime >= 0) return;
        if (_transitionEndAnimation is { } hold)
        {
            _transitionEndAnimation = null;
            PlayCrowdAnimation(hold, randomStartFrame: false);
            return;
        }
        var wanted = IntensityAt(intensity);
        if (wanted != _currentIntensity) ChangeTo(wanted);
    }

    protected abstract void PlayAnimation(string name, float speed, bool randomStartFrame);

    CrowdIntensity IntensityAt(float intensity) => _currentIntensity switch
    {
        not CrowdIntensity.Excited when intensity >= ExcitedThreshold => CrowdIntensity.Excited,
        CrowdIntensity.Idle when intensity >= ClappingThreshold => CrowdIntensity.Clapping,
        not CrowdIntensity.Idle when intensity <= ClappingThreshold => CrowdIntensity.Idle,
        CrowdIntensity.Excited when intensity <= ExcitedThreshold => CrowdIntensity.Clapping,
        _ => _currentIntensity,
    };

    void ChangeTo(CrowdIntensity intensity)
    {
        _currentIntensity = intensity;
        var hold = PickHold();
        if (_currentAnimation is null) return;
        if (!Manager.Animation.TryGetTransition(_currentAnimation.HoldAnimationName, hold.HoldAnimationName, out var transition))
        {
            PlayCrowdAnimation(hold, randomStartFrame: false);
            return;
        }
        _transitionEndAnimation = hold;
        float speed = transition.SpeedRange.PickCosmetic();
        PlayAnimation(transition.Animation, speed, randomStartFrame: false);
        _remainingTime = transition.Time / speed;
    }

    CrowdAnimation PickHold() => Rng.Cosmetic.Pick(_currentIntensity switch
    {
        CrowdIntensity.Idle => Manager.Animation.IdleAnimations,
        CrowdIntensity.Clapping => Manager.Animation.ClappingAnimations,
        _ => Manager.Animation.ExcitedAnimations,
    }) ?? throw new ContentException($"{Manager} has no animation for {_currentIntensity} spectators.");

    void PlayCrowdAnimation(CrowdAnimation hold, bool randomStartFrame)
    {
        _currentAnimation = hold;
        PlayAnimation(hold.HoldAnimationName, hold.HoldSpeedRange.PickCosmetic(), randomStartFrame);
        _remainingTime = hold.MinimumHoldTime.PickCosmetic();
    }
}
