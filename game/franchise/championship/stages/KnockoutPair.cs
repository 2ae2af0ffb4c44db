/*
 * Plays one tie from its first leg until a team has won it. SetStartingTeams gives the legs their
 * teams and their rule about draws, Begin opens round 0, and OnRoundComplete simulates what is
 * unplayed, moves on and looks for a winner. A series may be over early, while an aggregate is
 * only judged after the last leg. Winner and loser aren't stored but derived from the fixtures, so
 * OnLoaded must run after loading.
 */
using static Championship.ChampConstants;

namespace Championship;

/// <summary>A tie of two teams who take turns at home, decided on aggregate or by winning most games of a series.</summary>
[Serializable]
public sealed class KnockoutPair(ChampionshipData factory, int legs, bool bestOf) : Stage
{
    readonly bool _isBestOf = bestOf;
    readonly int _numberOfRounds = legs;
    int _currentRound = NoRound;
    readonly Fixture[] _fixtures = [.. Enumerable.Range(0, legs).Select(_ => factory.CreateFixture())];

    [NonSerialized] int _winningTeamId = NoTeam, _losingTeamId = NoTeam;

    int First => _fixtures[0].HomeTeamId;
    int Second => _fixtures[0].AwayTeamId;
    bool EveryGameNeedsAWinner => _isBestOf || _numberOfRounds == 1;

    public override int GetNumberOfRounds() => _numberOfRounds;
    public override int GetCurrentRound() => _currentRound;
    public override int GetFixturesForRound(int round) => 1;
    public override Fixture GetFixture(int round, int index) => _fixtures[round];
    /// <summary>
    /// Unlike in the base, a tie that hasn't begun hasn't ended either, so OnRoundComplete has to
    /// test for both.
    /// </summary>
    public override bool HasEnded() => _currentRound >= _numberOfRounds;
    public override int[] GetFinishingTeams() => [GetWinner(force: true)];
    public override bool IsTeamStillIn(int teamId) =>
        !HasStarted() || (HasEnded() ? teamId == _winningTeamId : _fixtures[0].IsTeamPlaying(teamId));

    /// <param name="force">While the tie is open, take the team that begins at home for its winner.</param>
    public int GetWinner(bool force) => force && _winningTeamId == NoTeam ? First : _winningTeamId;
    public int GetLoser(bool force) => force && _losingTeamId == NoTeam ? Second : _losingTeamId;
    /// <summary>
    /// While the tie is open, this includes the matches still to come.
    /// </summary>
    public int GetNumberOfPreEmptedMatches() => _fixtures.Count(fixture => !fixture.IsPlayed());
    public void Begin() => _currentRound = 0;

    public override void SetStartingTeams(int[] teamIds)
    {
        // Leg 0 is at home for teamIds[0], leg 1 for teamIds[1], leg 2 for teamIds[0] again.
        foreach (var (leg, fixture) in _fixtures.Index()) fixture.SetTeams(teamIds[leg % 2], teamIds[1 - leg % 2]);
        ForbidDraws();
    }

    public override void OnRoundComplete()
    {
        if (!HasStarted() || HasEnded()) return;
        SimulateRound();
        // Counted up before the evaluation, because an aggregate is only judged once HasEnded is
        // true.
        _currentRound++;
        if (!EvaluateWinner()) return;
        // In a best of 3 won 2-0 the third match is pre-empted, and the round jumps from 2 to 3,
        // which ends the tie.
        foreach (var fixture in _fixtures[_currentRound..]) fixture.SetPreEmpted();
        _currentRound = _numberOfRounds;
    }

    public override void OnLoaded()
    {
        ForbidDraws();
        EvaluateWinner();
    }

    public override void Reset()
    {
        _winningTeamId = _losingTeamId = NoTeam;
        _currentRound = NoRound;
        foreach (var fixture in _fixtures) fixture.Reset();
    }

    void ForbidDraws()
    {
        foreach (var fixture in _fixtures)
        {
            // With an aggregate over several legs a single leg may be drawn, and just the last one
            // is held open while the totals are level.
            if (EveryGameNeedsAWinner) fixture.SetWinnerRequired(true);
            else fixture.CanFixtureEndCallback = CanFixtureEnd;
        }
    }

    bool CanFixtureEnd(Fixture leg)
    {
        if (leg != _fixtures[^1] || EvaluateAggregateWinner() != NoTeam) return true;
        Log.Info("Fixture callback prevented match from ending.");
        return false;
    }

    bool EvaluateWinner()
    {
        _winningTeamId = _isBestOf ? EvaluateSeriesWinner() : HasEnded() ? EvaluateAggregateWinner() : NoTeam;
        _losingTeamId = _winningTeamId == NoTeam ? NoTeam : _winningTeamId == First ? Second : First;
        return _winningTeamId != NoTeam;
    }

    int EvaluateSeriesWinner()
    {
        // Takes 2 wins of 3 games, or 4 of 7.
        int needed = (_numberOfRounds + 1) / 2;
        return WinsOf(First) >= needed ? First : WinsOf(Second) >= needed ? Second : NoTeam;

        int WinsOf(int team) => _fixtures.Count(game => game.IsPlayed() && !game.IsDraw() && game.WinnerId == team);
    }

    /// <summary>Wins weigh before goals.</summary>
    int EvaluateAggregateWinner()
    {
        var first = TotalOf(First);
        var second = TotalOf(Second);
        // A 3-1 win and a 0-1 defeat leave both teams with 3 points, so the first goes through by
        // its difference of +1 against -1.
        return first.IsAboveTeam(second) ? First : second.IsAboveTeam(first) ? Second : NoTeam;
    }

    AggregateTeam TotalOf(int team)
    {
        var total = new AggregateTeam { TeamId = team };
        foreach (var leg in _fixtures) total.ApplyFixtureResult(leg);
        return total;
    }
}

/// <summary>A team's total over the legs of a tie, which counts a leg's scores before that leg may end.</summary>
public sealed class AggregateTeam : LeagueTeam
{
    public override void ApplyFixtureResult(Fixture fixture) => Count(fixture);
}
