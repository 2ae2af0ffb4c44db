namespace ZazovaZido;

/// <summary>The movement that leads a spectator from one hold to another, and its seconds at speed 1.</summary>
public sealed record CrowdAnimationTransition(
    string FromAnimation, string ToAnimation, string TransitionAnimation, float TransitionTime,
    MinMaxRangeFloat TransitionSpeedRange);
