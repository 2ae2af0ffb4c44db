namespace ZazovaZido;

/// <summary>A player takes his place in the formation.</summary>
public sealed class PlayerPlayableFormationClip : PlayerPlayableClip<PlayerPlayableFormationBehaviour>;
