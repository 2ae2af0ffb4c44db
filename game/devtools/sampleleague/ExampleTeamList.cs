namespace Championship.Example;

/// <summary>Some teams of the sample league.</summary>
public sealed class ExampleTeamList
{
    public List<ExampleTeamData> Teams = [];

    public ExampleTeamData? FindTeamById(int teamId) => Teams.Find(team => team?.TeamId == teamId);
    public void Clean() => Teams.RemoveAll(team => team is null);
}

/// <summary>A team of the sample league, which is no more than a name.</summary>
public sealed record ExampleTeamData(int TeamId, string FullName, string ShortName) : ITeamData
{
    public int GetTeamId() => TeamId;
    public string GetName() => FullName;
    public override string ToString() => FullName;
}
