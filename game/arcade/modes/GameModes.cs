namespace ZazovaZido;

/// <summary>Lists the game modes; a definition's place in the list is its mode's index everywhere.</summary>
public sealed class GameModes : Singleton<GameModes>
{
    public required GameModeDefinition[] GameModeDefinitions;
}
