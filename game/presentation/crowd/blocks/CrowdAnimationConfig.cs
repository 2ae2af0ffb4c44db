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

/// <summary>Something that a spectator keeps doing, for at least so many seconds and at a speed of his own.</summary>
public sealed record CrowdAnimation(string HoldAnimationName, MinMaxRangeFloat MinimumHoldTime, MinMaxRangeFloat HoldSpeedRange);

/// <summary>The movement that leads a spectator from one hold to another, and its seconds at speed 1.</summary>
public sealed record CrowdAnimationTransition(
    string FromAnimation, string ToAnimation, string TransitionAnimation, float TransitionTime,
    MinMaxRangeFloat TransitionSpeedRange);
