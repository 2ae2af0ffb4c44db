namespace Championship.Example;

/// <summary>Who plays in the sample league, and how often.</summary>
public sealed class ExampleLeagueDefinition : ExampleChampionshipData
{
    public ExampleTeamList StartingTeams = new();
    public int TimesToPlay = 2;

    public int NumberOfTeams => StartingTeams.Teams.Count;

    public override ChampionshipBase CreateChampionship() => new ExampleLeague(this);
}
