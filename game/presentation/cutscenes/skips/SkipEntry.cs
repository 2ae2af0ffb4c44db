namespace ZazovaZido;

/// <summary>Where the players are at a skip point, in the order in which their tracks were bound.</summary>
public sealed class SkipEntry
{
    public string SkipName = "";
    public List<SkipPlayerData> SkipData = [];
}
