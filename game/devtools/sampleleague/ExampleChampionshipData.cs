namespace Championship.Example;

/// <summary>The definition of a sample championship, with the teams that the user may choose from.</summary>
public abstract class ExampleChampionshipData : ChampionshipData
{
    public ExampleTeamList EligibleTeams = new();

    public override int GetNumberOfEligibleTeams() => EligibleTeams.Teams.Count;
    public override ITeamData? GetEligibleTeamById(int teamId) => EligibleTeams.FindTeamById(teamId);

    public override int GetEligibleTeamId(int index) =>
        EligibleTeams.Teams.ElementAtOrDefault(index)?.TeamId ?? base.GetEligibleTeamId(index);
}
