namespace ZazovaZido;

/// <summary>Sends a player to his place in the formation, facing centre ice.</summary>
public sealed class PlayerPlayableFormationBehaviour : PlayerPlayableBehaviour
{
    protected override void Command(Player player) => player.stateManager.StartGoToSetup(Vector2.Zero);
}

/// <summary>A player takes his place in the formation.</summary>
public sealed class PlayerPlayableFormationClip : PlayerPlayableClip<PlayerPlayableFormationBehaviour>;
