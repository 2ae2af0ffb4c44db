namespace ZazovaZido;

/// <summary>The identity of the player's own club; so far only the regions that teams are sorted into.</summary>
public sealed class FranchiseTeamInfo
{
    public enum Region { NorthAmerica, Russia, Europe, RestOfWorld }
}
