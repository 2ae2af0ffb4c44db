namespace Championship;

/// <summary>A team's total over the legs of a tie, which counts a leg's scores before that leg may end.</summary>
public sealed class AggregateTeam : LeagueTeam
{
    public override void ApplyFixtureResult(Fixture fixture) => Count(fixture);
}
