namespace ZazovaZido;

/// <summary>What spectators do at each intensity, from when on, and how they get from one thing to the next.</summary>
public sealed class CrowdAnimationConfig
{
    public readonly record struct TransitionValue(string Animation, float Time, MinMaxRangeFloat SpeedRange);

    readonly record struct TransitionKey(string From, string To);

    public required CrowdAnimation[] IdleAnimations, ClappingAnimations, ExcitedAnimations;
    public required MinMaxRangeFloat ClappingThresholdRange, ExcitedThresholdRange;

    readonly Dictionary<TransitionKey, TransitionValue> transitionLookup = [];

    /// <summary>Of two between the same holds the later counts.</summary>
    public CrowdAnimationTransition[] Transitions
    {
        get;
        init
        {
            field = value;
            foreach (var way in value)
                transitionLookup[new(way.FromAnimation, way.ToAnimation)] =
                    new(way.TransitionAnimation, way.TransitionTime, way.TransitionSpeedRange);
        }
    } = [];

    public bool TryGetTransition(string from, string to, out TransitionValue transition) =>
        transitionLookup.TryGetValue(new(from, to), out transition);
}
