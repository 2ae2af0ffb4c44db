namespace Blueline.Bench;

/// <summary>Whose computers the opponents are.</summary>
enum PowerLadder { Last, First }

/// <summary>Which rows of powers are asked for.</summary>
/// <param name="Count">How often each row is tried.</param>
/// <param name="Levels">Without any, the lowest, the middle and the highest.</param>
/// <param name="Powers">Without any, all.</param>
sealed record PowerOrder(int Count, int[]? Levels, PowerLadder Ladder, string[] Powers)
{
    /// <summary>Runs each power at each level in a process of its own.</summary>
    /// <param name="concerns">Whether the section is about such a power.</param>
    public IEnumerable<(string Row, T Result)> Run<T>(string worker, Func<ArcadeSpecialAbility, bool> concerns)
    {
        HeadlessMatch.NewWorld(seed: 0);
        var owned = CollectionContent.Cast.Players.Select(character => character.SpecialAbility)
            .OfType<ArcadeSpecialAbility>().ToList();
        WrongArgumentException.ThrowIfUnknown(Powers, owned.Select(power => power.AbilityId));
        var powers = Powers is [] ? owned.Where(concerns).Select(power => power.AbilityId) : Powers;
        var rows = powers.SelectMany(_ => Levels ?? [0, 2, 4], (power, level) => (Power: power, Level: $"{level}")).ToList();
        var results = Worker.Gather<T>(rows.ConvertAll(row =>
            (string[])[worker, row.Power, row.Level, $"{Ladder}", $"{Count}"]));
        return rows.Select(row => $"{row.Power} {row.Level}").Zip(results);
    }
}
