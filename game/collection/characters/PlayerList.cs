namespace ZazovaZido;

/// <summary>The definitions of the characters that can be collected; the first is the goalie.</summary>
public sealed class PlayerList
{
    public List<HockeyPlayerData> Players = [];
}
