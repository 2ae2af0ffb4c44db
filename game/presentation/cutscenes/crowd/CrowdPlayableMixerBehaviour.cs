namespace ZazovaZido;

/// <summary>Moods are set, not mixed.</summary>
public sealed class CrowdPlayableMixerBehaviour : TrackMixer;
