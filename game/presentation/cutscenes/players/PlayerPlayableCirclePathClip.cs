namespace ZazovaZido;

/// <summary>A player skates round a circle.</summary>
public sealed class PlayerPlayableCirclePathClip : PlayerPlayableClip<PlayerPlayableCirclePathBehaviour>;
