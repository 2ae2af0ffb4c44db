using static Championship.ChampConstants;

namespace Championship;

/// <summary>A competition between teams that are known by their ids, played round by round.</summary>
public abstract class ChampionshipBase(ChampionshipData settings)
{
    const int ForcedRounds = 4;

    public readonly ChampionshipData ChampionshipSettings = settings;

    public virtual ChampionshipData GetSettings() => ChampionshipSettings;
    public virtual string GetDisplayName() => ChampionshipSettings.GetDisplayName();
    public virtual string GetInternalName() => ChampionshipSettings.GetInternalName();
    public virtual string GetLeagueName(int group, string? nameTerm) => GetDisplayName();
    public virtual string GetRoundName(int round) => $"Round {round + 1}";

    // Its course, in order.
    public virtual void SetDefaults() { }
    public abstract void SetChampMode(bool isNewGame);
    public abstract void SetUserTeamId(int team);
    public virtual void SetPlayNowOpponentTeamId(int team) { }

    /// <summary>Chooses the teams, builds the fixtures and starts the first round.</summary>
    public abstract void SetupChampionship();

    /// <summary>Makes the present round's fixtures ready, if it has any.</summary>
    public abstract void MatchPrepare();

    /// <summary>Simulates what is left of the round, and moves on.</summary>
    public abstract void OnRoundComplete();
    public abstract void Reset(bool partial);

    /// <summary>For developers: wins some rounds by one goal to none, without playing them.</summary>
    public virtual void ForceEnd()
    {
        for (int round = 0; round < ForcedRounds; round++)
        {
            MatchPrepare();
            GetUserFixture()?.SetYourMatchResult(new(user: 1, other: 0));
            OnRoundComplete();
        }
    }

    // Its teams; the user's comes first.
    public abstract int GetUserTeamId();
    public abstract int GetNumberOfTeams();
    public abstract int GetTeamId(int index);
    public virtual ChampionshipTeam? GetChampionshipTeamById(int teamId) => null;
    public virtual int GetNumberOfEligibleTeams() => ChampionshipSettings.GetNumberOfEligibleTeams();
    public virtual ITeamData? GetEligibleTeamById(int teamId) => ChampionshipSettings.GetEligibleTeamById(teamId);

    public virtual int GetEligibleTeamId(int index) =>
        index >= 0 && index < GetNumberOfEligibleTeams() ? ChampionshipSettings.GetEligibleTeamId(index) : kTeamIdRandom;

    public void ChampionshipTeamNewLineup(int team, int[] lineup) => GetChampionshipTeamById(team)?.SetNewLineup(lineup);

    public ChampionshipPlayer? GetChampionshipPlayerByLineup(int team, int lineupIndex) =>
        GetChampionshipTeamById(team) is { } squad ? squad.PlayerItemById(squad.Lineup[lineupIndex]) : null;

    // Its rounds, fixtures and tables.
    public abstract Fixture? GetUserFixture();
    public abstract Fixture? GetFixture(int index);
    public abstract Fixture? GetFixture(int round, int row);
    public abstract LeagueBase? GetLeague(int group);
    public abstract int GetNumberOfGroups();
    public abstract int GetNumberOfRounds();
    public abstract int GetNumberOfFixturesForRound(int round);
    public virtual bool IsKnockoutRound(int round) => false;
    public virtual int GetKnockoutRoundIndex(int round) => 0;
    public virtual int GetKnockoutRoundType(int round) => GetKnockoutRoundIndex(round);

    /// <summary>Where it stands, as a <see cref="ChampionshipStatus"/>.</summary>
    public abstract int GetChampStage();
    public virtual int GetRound() => GetChampStage() >= 1 && GetChampStage() <= GetNumberOfRounds() ? GetChampStage() - 1 : 0;
    public virtual bool HasRoundBeenPlayed(int round) => round < GetChampStage() - 1 || GetChampStage() < 0;
    public virtual bool HasChampionshipStarted() => true;
    public virtual bool HasChampionshipEnded() => GetChampStage() == (int)ChampionshipStatus.Finished;
    public virtual bool IsNonMatchStage() => HasChampionshipEnded();
    public abstract bool DidWin();

    /// <summary>Counted from 0; -1 before the end.</summary>
    public virtual int GetFinalPosition() =>
        HasChampionshipEnded() ? GetLeague(0)?.FindTeamById(GetUserTeamId())?.Position ?? -1 : -1;

    // Its progress is stored under the name in its settings, unless another is given. Each says whether it succeeded.
    public abstract bool Load(string? filename = null);
    public abstract bool Save(string? filename = null);
    public abstract bool Delete(string? filename = null);

    /// <summary>Builds again what is not stored.</summary>
    public virtual void OnLoaded() { }

    /// <summary>Of a round's fixtures: -1 is the user's, and from -2 downwards the index counts those of the others.</summary>
    protected Fixture? FixtureAt(int index, IEnumerable<Fixture> round) => index switch
    {
        >= 0 => round.ElementAtOrDefault(index),
        kUserMatchResult => round.FirstOrDefault(fixture => fixture.IsTeamPlaying(GetUserTeamId())),
        _ => round.Where(fixture => !fixture.IsTeamPlaying(GetUserTeamId())).ElementAtOrDefault(-index - 2),
    };
}
