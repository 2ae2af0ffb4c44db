using Championship;
using static ZazovaZido.TeamData;

namespace ZazovaZido;

/// <summary>A hockey match of a championship. It never ends level, and is simulated from the ratings of its teams.</summary>
[Serializable]
public sealed class HockeyFixture(HockeyChampionshipData factory) : Fixture(factory)
{
    const int MostLuckyGoals = 2, StepsOfStrength = 10, Rout = 11;
    const float Damping = 0.8f;

    public bool Overtime, Shootout;

    public override bool SetYourMatchResult(MatchUserResult res)
    {
        if (res is HockeyMatchUserResult hockey) Overtime = hockey.Overtime;
        return base.SetYourMatchResult(res);
    }

    public override void Simulate()
    {
        var homeTeam = TeamOf(HomeTeamId);
        var awayTeam = TeamOf(AwayTeamId);
        Log.Info($"Simulate {homeTeam?.TeamName} vs {awayTeam?.TeamName}");
        var home = homeTeam?.TeamAttributes ?? new();
        var away = awayTeam?.TeamAttributes ?? new();

        int homeLuck = Rng.Range(0, MostLuckyGoals + 1), awayLuck = Rng.Range(0, MostLuckyGoals + 1);
        HomeTeam.Score = (int)((homeLuck + EarnedGoals(home, away)) * Damping);
        AwayTeam.Score = (int)((awayLuck + EarnedGoals(away, home)) * Damping);
        if (IsDraw()) PlayOvertime(home, away);
        SetPlayed(true);
    }

    static HockeyTeamData? TeamOf(int teamId) =>
        (ChampionshipManager.Instance?.ActiveChampionship as HockeyChampionshipBase)?.GetTeamData(teamId);

    static int Roll(float strength) => Rng.Range(0, (int)(strength * StepsOfStrength));
    static float Strength(TeamAverages team) => team.NormalisedDefence + team.NormalisedAttack + team.NormalisedGoalie;

    static int EarnedGoals(TeamAverages attackers, TeamAverages defenders)
    {
        int goals = Roll(attackers.NormalisedAttack) + Roll(attackers.NormalisedAttack)
            - Roll(defenders.NormalisedDefence) - Roll(defenders.NormalisedGoalie);
        return goals >= Rout ? (int)(goals * Damping) : Math.Max(goals, 0);
    }

    void PlayOvertime(TeamAverages home, TeamAverages away)
    {
        Log.Info($"Scores equal ({HomeTeam.Score}-{AwayTeam.Score}), but draws not allowed");
        Overtime = true;
        bool homeWins = Roll(Strength(home)) > Roll(Strength(away));
        Log.Info(homeWins ? "Force home win" : "Force away win");
        (homeWins ? HomeTeam : AwayTeam).Score++;
    }
}

/// <summary>One side of a hockey fixture.</summary>
[Serializable]
public sealed class HockeyResultTeam : FixtureResultTeam;

/// <summary>The user's result, and whether it took more than the three periods.</summary>
public sealed class HockeyMatchUserResult(int user, int other, bool overtime) : MatchUserResult(user, other)
{
    public readonly bool Overtime = overtime;
}
