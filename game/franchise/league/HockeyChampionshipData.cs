using Championship;

namespace ZazovaZido;

/// <summary>The definition of a championship of hockey teams.</summary>
public abstract class HockeyChampionshipData : ChampionshipData
{
    public HockeyTeamList EligibleTeams = new();

    public override Fixture CreateFixture() => new HockeyFixture(this);
    public override FixtureResultTeam CreateFixtureResultTeam() => new HockeyResultTeam();
    public override int GetNumberOfEligibleTeams() => EligibleTeams.Teams.Count;
    public override HockeyTeamData? GetEligibleTeamById(int teamId) => EligibleTeams.FindTeamById(teamId);

    public override int GetEligibleTeamId(int index) =>
        EligibleTeams.Teams.ElementAtOrDefault(index)?.TeamId ?? base.GetEligibleTeamId(index);
}
