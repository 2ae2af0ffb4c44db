namespace Championship.Example;

/// <summary>What a sport adds to a championship, shown for one that has no matches.</summary>
public abstract class ExampleChampionshipBase(ExampleChampionshipData settings) : ChampionshipBase(settings)
{
    public enum RoundType
    {
        Match, ChampionshipWon, ChampionshipLost, KnockedOutGroup, KnockedOutQuarterFinal, KnockedOutSemiFinal,
        KnockedOutFinal, WonFinal, SeasonEnded, CareerContractOffers, CareerInternationalCallup, ChampionshipEnded,
    }

    public enum StandingsType { League, Group, Knockout, History, StateSeries, None }

    public virtual RoundType GetCurrentRoundType() =>
        !HasChampionshipEnded() ? RoundType.Match : DidWin() ? RoundType.ChampionshipWon : RoundType.ChampionshipLost;

    public virtual StandingsType GetStandingsType() => StandingsType.League;
    public virtual ITeamData? GetOriginalTeamData(int teamId) => GetEligibleTeamById(teamId);
    public virtual ITeamData? GetTeamData(int teamId) => GetOriginalTeamData(teamId);
    public virtual int GetRank(int teamId) => FixtureResultTeam.DefaultRank;

    /// <summary>Without a match to read, nobody has scored.</summary>
    public virtual bool OnUserMatchEnded() => GetUserFixture()?.SetYourMatchResult(new()) ?? true;
}

/// <summary>The definition of a sample championship, with the teams that the user may choose from.</summary>
public abstract class ExampleChampionshipData : ChampionshipData
{
    public ExampleTeamList EligibleTeams = new();

    public override int GetNumberOfEligibleTeams() => EligibleTeams.Teams.Count;
    public override ITeamData? GetEligibleTeamById(int teamId) => EligibleTeams.FindTeamById(teamId);

    public override int GetEligibleTeamId(int index) =>
        EligibleTeams.Teams.ElementAtOrDefault(index)?.TeamId ?? base.GetEligibleTeamId(index);
}
