namespace ZazovaZido;

/// <summary>Commands are given, not mixed.</summary>
public sealed class PlayerPlayableMixerBehaviour : TrackMixer;
