namespace Championship.Example;

/// <summary>A team of the sample league, which is no more than a name.</summary>
public sealed record ExampleTeamData(int TeamId, string FullName, string ShortName) : ITeamData
{
    public int GetTeamId() => TeamId;
    public string GetName() => FullName;
    public override string ToString() => FullName;
}
