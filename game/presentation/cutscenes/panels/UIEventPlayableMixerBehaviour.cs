namespace ZazovaZido;

/// <summary>Panels have nothing to mix.</summary>
public sealed class UIEventPlayableMixerBehaviour : TrackMixer;
