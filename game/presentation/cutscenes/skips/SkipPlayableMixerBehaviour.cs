namespace ZazovaZido;

/// <summary>Skip points have nothing to mix.</summary>
public sealed class SkipPlayableMixerBehaviour : TrackMixer;
