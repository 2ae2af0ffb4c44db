/*
 * Plays a bracket round by round, filling the winners of one round into the next. SetStartingTeams
 * fills round 0 and Begin opens it; OnRoundComplete simulates the unplayed matches, fills the next
 * round unless this was the final, and moves on. One round counter serves the whole bracket, since
 * a tie is a single fixture here.
 */
namespace Championship;

/// <summary>A bracket of single matches, each of which must have a winner.</summary>
[Serializable]
public sealed class SimpleKnockoutStage : Stage
{
    public const int kRoundOf16 = 8, kQuarterFinals = 4, kSemiFinals = 2, kThirdPlacePlayoff = 1, kFinal = 1;

    readonly int _numberOfRounds, _firstRoundMatches;
    int _currentRound = NoRound;
    readonly Fixture[][] _results;

    public SimpleKnockoutStage(ChampionshipData factory, int matchesAtStart = kQuarterFinals)
    {
        _numberOfRounds = RoundsToTheFinal(matchesAtStart);
        // Has to be set before the matches are made, as GetFixturesForRound reads it: 8 at the
        // start give 4 rounds of 8, 4, 2 and 1.
        _firstRoundMatches = matchesAtStart;
        _results = [.. Enumerable.Range(0, _numberOfRounds).Select(Matches)];

        Fixture[] Matches(int round) => [.. Enumerable.Range(0, GetFixturesForRound(round)).Select(_ => factory.CreateFixture())];
    }

    public override int GetNumberOfRounds() => _numberOfRounds;
    public override int GetCurrentRound() => _currentRound;
    public override int GetFixturesForRound(int round) => Math.Max(_firstRoundMatches >> round, 1);
    public override Fixture GetFixture(int round, int index) => _results[round][index];
    public override int[] GetFinishingTeams() => GetRoundWinners(_numberOfRounds - 1);
    public override void SetStartingTeams(int[] teamIds) => Fill(0, teamIds);

    public override bool IsTeamStillIn(int teamId) =>
        HasEnded() ? GetFinishingTeams().Contains(teamId) : IsTeamInRound(teamId, _currentRound);

    public int[] GetRoundWinners(int round) =>
        [.. _results[round].Select(match => match.IsDraw() ? ChampConstants.NoTeam : match.WinnerId)];

    public void Begin() => _currentRound = 0;

    public override void OnRoundComplete()
    {
        if (HasEnded()) return;
        SimulateRound();
        // Done before the counter moves, so a round has its teams by the time it becomes the
        // current one.
        if (_currentRound + 1 < _numberOfRounds) Fill(_currentRound + 1, GetRoundWinners(_currentRound));
        _currentRound++;
    }

    public override void Reset()
    {
        _currentRound = NoRound;
        foreach (var match in _results.SelectMany(round => round)) match.Reset();
    }

    void Fill(int round, int[] teamIds)
    {
        // Winners of neighbouring matches meet, the first of the two at home.
        foreach (var (match, ids) in _results[round].Zip(teamIds.Chunk(2)))
        {
            match.SetTeams(ids[0], ids[1]);
            match.SetWinnerRequired(true);
        }
    }
}
