namespace ZazovaZido;

/// <summary>The players that packs can draw.</summary>
public sealed class PlayerSearchList
{
    public PlayerSearchData[] Players = [];
}
