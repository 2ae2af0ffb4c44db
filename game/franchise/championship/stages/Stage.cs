namespace Championship;

/// <summary>A phase of a championship: fixtures in rounds, through which some of its teams come.</summary>
[Serializable]
public abstract class Stage
{
    /// <summary>The round of a stage that has not begun; where a round is asked for, it stands for the present one.</summary>
    public const int NoRound = -1;

    public abstract int GetNumberOfRounds();
    public abstract int GetCurrentRound();
    public abstract int GetFixturesForRound(int round);
    public abstract Fixture GetFixture(int round, int index);
    public abstract void SetStartingTeams(int[] teamIds);

    /// <summary>The best first.</summary>
    public abstract int[] GetFinishingTeams();

    /// <summary>Simulates what is left of the present round, and moves on.</summary>
    public abstract void OnRoundComplete();
    public abstract void Reset();

    /// <summary>Builds again what is not stored.</summary>
    public virtual void OnLoaded() { }

    public virtual bool HasStarted() => GetCurrentRound() >= 0;

    /// <summary>No round is being played, which is so before the start too.</summary>
    public virtual bool HasEnded() => !HasStarted() || GetCurrentRound() >= GetNumberOfRounds();

    public virtual bool IsTeamStillIn(int teamId) => !HasEnded() || GetFinishingTeams().Contains(teamId);

    public virtual bool IsTeamInRound(int teamId, int round)
    {
        int asked = round == NoRound ? GetCurrentRound() : round;
        return asked >= 0 && asked < GetNumberOfRounds()
            && FixturesOf(asked).Any(fixture => fixture.IsTeamPlaying(teamId) && !fixture.IsPreEmpted());
    }

    public IEnumerable<Fixture> FixturesOf(int round) =>
        Enumerable.Range(0, GetFixturesForRound(round)).Select(index => GetFixture(round, index));

    /// <summary>How many rounds it takes until so many matches have become one, that one included.</summary>
    protected static int RoundsToTheFinal(int matches) => 1 + int.Log2(matches);

    protected void SimulateRound()
    {
        foreach (var fixture in FixturesOf(GetCurrentRound()).Where(fixture => fixture.IsUnplayed())) fixture.Simulate();
    }
}
