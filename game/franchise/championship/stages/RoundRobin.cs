namespace Championship;

/// <summary>Pairs every team with every other by the circle method: one stands still, and the rest turn round it.</summary>
public static class RoundRobin
{
    /// <summary>With an odd number of teams one rests in each round.</summary>
    public static int Rounds(int teams, int timesToPlay) => teams < 2 ? 0 : timesToPlay * (teams % 2 == 0 ? teams - 1 : teams);

    /// <summary>Round by round. Two who meet again change grounds; the offset turns the order of the rounds.</summary>
    public static SimpleFixture[][] GenerateFixtures(int teams, int timesToPlay, int offset)
    {
        int turns = Rounds(teams, 1);
        var rounds = new SimpleFixture[turns * timesToPlay][];
        for (int cycle = 0; cycle < timesToPlay; cycle++)
        {
            for (int turn = 0; turn < turns; turn++)
                rounds[(cycle * turns + offset + turns - 1 - turn) % rounds.Length] = [.. Pairings(teams, turns, cycle, turn)];
        }
        return rounds;
    }

    static IEnumerable<SimpleFixture> Pairings(int teams, int turns, int cycle, int turn)
    {
        // The first pairing is with the one who stands still, who is nobody when the number is odd.
        for (int pairing = teams % 2; pairing <= turns / 2; pairing++)
        {
            int one = (turn + pairing) % turns;
            int other = pairing == 0 ? turns : (turns + turn - pairing) % turns;
            yield return (pairing + cycle) % 2 == 0 ? new(one, other) : new(other, one);
        }
    }
}

/// <summary>A pairing, by places in the list of a stage's teams.</summary>
public readonly record struct SimpleFixture(int HomeTeamIndex, int AwayTeamIndex);
