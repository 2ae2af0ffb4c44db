namespace ZazovaZido;

/// <summary>The players whom the user has collected; there are none yet, and so no portraits.</summary>
public static class PlayerCollectionController
{
    public static Sprite? GetSpriteFromPlayerID(int playerId) => null;
}
