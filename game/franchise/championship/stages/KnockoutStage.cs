/*
 * Leads winners from phase to phase until the final is decided. SetStartingTeams fills the first
 * phase and Begin opens it; OnRoundComplete then hands the round to the ties of the present phase
 * and, once all of them have ended, fills and begins the next. The stage's round runs on through
 * the phases, whereas each tie counts its own legs from 0. A third place playoff is a phase of its
 * own between the semi-finals and the final.
 */
namespace Championship;

/// <summary>A bracket of ties. Each phase, such as the semi-finals, takes as many rounds as a tie has legs.</summary>
[Serializable]
public sealed class KnockoutStage : Stage
{
    public const int kRoundOf16Matches = 8, kQuarterFinalMatches = 4, kSemiFinalMatches = 2;
    public const int kThirdPlacePlayoffMatches = 1, kFinalMatches = 1;

    readonly bool _hasThirdPlacePlayoff, _bestOf;
    readonly int _timesToPlay, _numberOfRounds, _firstRoundMatches, _numberOfPhases;
    int _currentRound = NoRound;
    readonly KnockoutPair[][] _pairs;

    public KnockoutStage(ChampionshipData factory, int matchesAtStart = kQuarterFinalMatches, int legs = 1,
        bool thirdPlacePlayoff = false, bool bestOf = false)
    {
        // The playoff needs two semi-final losers, so a bracket that starts with one match goes
        // without it.
        _hasThirdPlacePlayoff = thirdPlacePlayoff && matchesAtStart >= kSemiFinalMatches;
        _bestOf = bestOf;
        _timesToPlay = legs;
        _firstRoundMatches = matchesAtStart;
        // The order matters: the phases depend on the playoff flag, the rounds on phases and legs.
        // 4 matches with a playoff and 2 legs give 3 + 1 = 4 phases and 8 rounds.
        _numberOfPhases = CalculateNumberOfPhases(matchesAtStart);
        _numberOfRounds = CalculateNumberOfRounds();
        _pairs = [.. Enumerable.Range(0, _numberOfPhases).Select(Ties)];

        KnockoutPair[] Ties(int phase) =>
            [.. Enumerable.Range(0, GetNumberOfPairsForPhase(phase)).Select(_ => new KnockoutPair(factory, legs, _bestOf))];
    }

    public int CalculateNumberOfPhases(int numberOfPairs) => RoundsToTheFinal(numberOfPairs) + (_hasThirdPlacePlayoff ? 1 : 0);
    public int CalculateNumberOfRounds() => _timesToPlay * _numberOfPhases;
    /// <summary>
    /// With 4 matches and a playoff this gives 4, 2, 1 and, for the final, 4 &gt;&gt; 3 = 0 raised
    /// to 1.
    /// </summary>
    public int GetNumberOfPairsForPhase(int phase) => Math.Max(_firstRoundMatches >> phase, 1);
    public int GetPhaseForRound(int round) => round / _timesToPlay;
    public int GetFirstRoundForPhase(int phase) => phase * _timesToPlay;
    public bool IsThirdPlacePlayoff(int phase) => _hasThirdPlacePlayoff && phase == _numberOfPhases - 2;
    public bool HasPhaseEnded(int phase) => _pairs[phase].All(pair => pair.HasEnded());
    public int[] GetPhaseWinners(int phase) => [.. _pairs[phase].Select(pair => pair.GetWinner(force: true))];

    public override int GetNumberOfRounds() => _numberOfRounds;
    public override int GetCurrentRound() => _currentRound;
    public override int GetFixturesForRound(int round) => round < 0 ? 0 : GetNumberOfPairsForPhase(GetPhaseForRound(round));
    public override int[] GetFinishingTeams() => GetPhaseWinners(_numberOfPhases - 1);
    public override void SetStartingTeams(int[] teamIds) => Fill(0, teamIds);

    public override Fixture GetFixture(int round, int index) =>
        _pairs[GetPhaseForRound(round)][index].GetFixture(round % _timesToPlay, 0);

    /// <summary>The finalists are, while others play for third place.</summary>
    public override bool IsTeamStillIn(int teamId)
    {
        if (HasEnded()) return GetFinishingTeams().Contains(teamId);
        bool playsForThird = IsThirdPlacePlayoff(GetPhaseForRound(_currentRound));
        return FixturesOf(_currentRound).Any(fixture => fixture.IsTeamPlaying(teamId))
            || playsForThird && _pairs[^1][0].GetFixture(0, 0).IsTeamPlaying(teamId);
    }

    public void Begin() => BeginPhase(0);

    public override void OnRoundComplete()
    {
        Log.Info("Stage round " + _currentRound);
        if (HasEnded()) return;
        int phase = GetPhaseForRound(_currentRound);
        foreach (var pair in _pairs[phase]) pair.OnRoundComplete();

        // Ties decided early cut a phase short: if each semi-final in a best of 3 ends 2-0, the
        // rest of its rounds are skipped.
        if (!HasPhaseEnded(phase)) _currentRound++;
        else if (phase == _numberOfPhases - 1) _currentRound = _numberOfRounds;
        else Advance(phase);
    }

    public override void OnLoaded()
    {
        foreach (var pair in _pairs.SelectMany(phase => phase)) pair.OnLoaded();
    }

    public override void Reset()
    {
        _currentRound = NoRound;
        foreach (var pair in _pairs.SelectMany(phase => phase)) pair.Reset();
    }

    void Advance(int phase)
    {
        // After the semi-finals both remaining phases get their teams, so when the playoff ends
        // the final is already filled and only has to begin.
        if (IsThirdPlacePlayoff(phase + 1))
        {
            Fill(phase + 1, [.. _pairs[phase].Select(pair => pair.GetLoser(force: true))]);
            Fill(phase + 2, GetPhaseWinners(phase));
        }
        else if (!IsThirdPlacePlayoff(phase)) Fill(phase + 1, GetPhaseWinners(phase));
        BeginPhase(phase + 1);
    }

    void Fill(int phase, int[] teamIds)
    {
        // Neighbours in the list meet. The bracket must start with a power of two for every winner
        // to find a place: of 3 winners for one tie, the third would be left out.
        foreach (var (pair, ids) in _pairs[phase].Zip(teamIds.Chunk(2))) pair.SetStartingTeams(ids);
    }

    void BeginPhase(int phase)
    {
        _currentRound = GetFirstRoundForPhase(phase);
        foreach (var pair in _pairs[phase]) pair.Begin();
    }
}
