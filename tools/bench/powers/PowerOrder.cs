namespace Blueline.Bench;

/// <summary>Which rows of powers are asked for, such as `40 0,4 first Howitzer RainbowShot`.</summary>
/// <param name="Count">How often each row is tried.</param>
/// <param name="OnFirstLadder">Whether the opponents are the first ladder's computers, or those of the last ones.</param>
sealed record PowerOrder(int Count, int[] Levels, bool OnFirstLadder, string[] Powers)
{
    const string First = "first";

    public static PowerOrder Read(string[] arguments, int usualCount, Func<ArcadeSpecialAbility, bool> concerns)
    {
        HeadlessMatch.NewWorld(seed: 0);
        int count = usualCount;
        if (arguments is [var number, ..] && int.TryParse(number, out int given))
        {
            count = given;
            arguments = arguments[1..];
        }
        int[] levels = [0, 2, 4];
        if (arguments is [var list, ..] && char.IsDigit(list[0]))
        {
            levels = [.. list.Split(',').Select(int.Parse)];
            arguments = arguments[1..];
        }
        string[] owned = [.. CollectionContent.Cast.Players.Select(character => character.SpecialAbility)
            .OfType<ArcadeSpecialAbility>().Where(concerns).Select(power => power.AbilityId)];
        string[] named = [.. arguments.Where(argument => argument != First)];
        return new(count, levels, arguments.Contains(First), named.Length > 0 ? named : owned);
    }

    /// <summary>Runs each power at each level in a process of its own.</summary>
    public IEnumerable<(string Row, T Result)> Run<T>(string worker)
    {
        var rows = Powers.SelectMany(_ => Levels, (power, level) => (Power: power, Level: $"{level}")).ToList();
        var results = Worker.Gather<T>(rows.ConvertAll(row =>
            (string[])[worker, row.Power, row.Level, $"{OnFirstLadder}", $"{Count}"]));
        return rows.Select(row => $"{row.Power} {row.Level}").Zip(results);
    }
}
