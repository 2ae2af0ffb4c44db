namespace ZazovaZido;

/// <summary>The players whom the user has collected; there are none yet, and so no portraits.</summary>
public static class PlayerCollectionController
{
    sealed class Choice
    {
        public GameMode? Mode = new("SingleMatch");
    }

    /// <summary>The single match is the only one so far.</summary>
    public static GameMode? ActiveGameMode { get => World.Shared<Choice>().Mode; set => World.Shared<Choice>().Mode = value; }

    public static Sprite? GetSpriteFromPlayerID(int playerId) => null;
}
