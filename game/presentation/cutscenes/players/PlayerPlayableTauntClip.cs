namespace ZazovaZido;

/// <summary>A player taunts.</summary>
public sealed class PlayerPlayableTauntClip : PlayerPlayableClip<PlayerPlayableTauntBehaviour>;
