using Championship;

namespace ZazovaZido;

/// <summary>A championship that knows hockey teams, and takes a hockey match for the user's result.</summary>
public abstract class HockeyChampionshipBase(HockeyChampionshipData settings) : ChampionshipBase(settings)
{
    public enum RoundType
    {
        Match, ChampionshipWon, ChampionshipLost, KnockedOutGroup, KnockedOutQuarterFinal, KnockedOutSemiFinal,
        KnockedOutFinal, WonFinal, SeasonEnded, CareerContractOffers, CareerInternationalCallup, ChampionshipEnded,
    }

    public enum StandingsType { League, Group, Knockout, History, None }

    public override HockeyChampionshipData GetSettings() => (HockeyChampionshipData)ChampionshipSettings;

    public virtual RoundType GetCurrentRoundType() =>
        !HasChampionshipEnded() ? RoundType.Match : DidWin() ? RoundType.ChampionshipWon : RoundType.ChampionshipLost;

    public virtual StandingsType GetStandingsType() => StandingsType.League;
    public virtual HockeyTeamData? GetOriginalTeamData(int teamId) => GetSettings().GetEligibleTeamById(teamId);
    public virtual HockeyTeamData? GetTeamData(int teamId) => GetOriginalTeamData(teamId);
    public virtual string GetTeamName(int teamId) => GetTeamData(teamId)?.GetName() ?? ChampionshipManager.GetTeamName(teamId);
    public virtual int GetRank(int teamId) => FixtureResultTeam.DefaultRank;

    /// <summary>False when there is no match, or its fixture may not end that way.</summary>
    public virtual bool OnUserMatchEnded(Match? match, bool overtime)
    {
        if (match?.HumanTeam is not { } user) return false;
        var result = new HockeyMatchUserResult(user.score, user.OpposingTeam.score, overtime);
        return GetUserFixture()?.SetYourMatchResult(result) ?? true;
    }
}
