namespace ZazovaZido;

/// <summary>A player skates along a path.</summary>
public sealed class PlayerPlayablePathClip : PlayerPlayableClip<PlayerPlayablePathBehaviour>;
