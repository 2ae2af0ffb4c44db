namespace ZazovaZido;

/// <summary>A player stands about.</summary>
public sealed class PlayerPlayableIdleClip : PlayerPlayableClip<PlayerPlayableIdleBehaviour>;
