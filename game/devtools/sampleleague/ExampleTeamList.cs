namespace Championship.Example;

/// <summary>Some teams of the sample league.</summary>
public sealed class ExampleTeamList
{
    public List<ExampleTeamData> Teams = [];

    public ExampleTeamData? FindTeamById(int teamId) => Teams.Find(team => team?.TeamId == teamId);
    public void Clean() => Teams.RemoveAll(team => team is null);
}
