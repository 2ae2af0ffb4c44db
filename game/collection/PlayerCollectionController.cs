namespace ZazovaZido;

/// <summary>The players whom the user has collected; there are none yet, and so no portraits.</summary>
public sealed class PlayerCollectionController
{
    public enum SkinType { None, Gold, Num }

    public const int kMinShardsPlayerLevel = 2;

    public RewardGenerator RewardGenerator = new();

    public static PlayerCollectionController? Instance => World.Shared<PlayerCollectionController>();

    public GameMode? ActiveGameMode { get; set; }
    public int LastActiveGameModeIndex { get; set; }

    public static Sprite? GetSpriteFromPlayerID(int playerId) => null;
    public int GetNumPlayersAboveLevel(int level) => 0;
}
