namespace ZazovaZido;

/// <summary>A player shows an animation state.</summary>
public sealed class PlayerPlayableAnimationClip : PlayerPlayableClip<PlayerPlayableAnimationBehaviour>;
