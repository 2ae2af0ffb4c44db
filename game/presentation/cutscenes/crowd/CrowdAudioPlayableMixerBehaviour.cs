namespace ZazovaZido;

/// <summary>Each cry sets its own volume, which leaves nothing to mix.</summary>
public sealed class CrowdAudioPlayableMixerBehaviour : TrackMixer;
