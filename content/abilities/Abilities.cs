namespace Blueline.Content;

/// <summary>Every ability, and its settings by name. Their numbers stand in content/tables/abilities.</summary>
public static class Abilities
{
    const string Asset = "Abilities";

    public static IReadOnlyList<AbilityDefinition> Definitions { get; } =
    [
        .. ShotAbilities.All, .. BoostAbilities.All, .. PlainAbilities.All,
        .. BlastAbilities.All, .. ChargeAbilities.All, .. TrickAbilities.All,
        .. PropAbilities.All,
    ];

    public static IReadOnlyDictionary<string, ArcadeSpecialAbility> All =>
        Assets.Require<Dictionary<string, ArcadeSpecialAbility>>(Asset);

    public static void Register() => Assets.Add(Asset, ReadAll);

    public static ArcadeSpecialAbility Named(string name) =>
        All.GetValueOrDefault(name) ?? throw new ContentException($"There is no ability \"{name}\".");

    /// <summary>The settings of one family from the text of its table.</summary>
    public static List<ArcadeSpecialAbility> Parse(string family, string json) =>
        ToSettings(family, Table.Parse(TableOf(family), json, TableJson.Default.Abilities));

    static string TableOf(string family) => $"abilities/{family}";

    static Dictionary<string, ArcadeSpecialAbility> ReadAll() => Definitions
        .Select(definition => definition.Family).Distinct()
        .SelectMany(family => ToSettings(family, Table.Read(TableOf(family), TableJson.Default.Abilities)))
        .ToDictionary(ability => ability.AbilityId);

    static List<ArcadeSpecialAbility> ToSettings(string family, Dictionary<string, AbilityEntry.Row> rows)
    {
        string table = TableOf(family);
        var members = Definitions.Where(definition => definition.Family == family).ToList();
        if (rows.Keys.Except(members.Select(member => member.Name)).FirstOrDefault() is { } stranger)
            throw Table.Fault(table, stranger, "this family has no such ability.");
        return members.ConvertAll(member => AbilityEntry.Read(table, member,
            rows.GetValueOrDefault(member.Name) ?? throw Table.Fault(table, member.Name, "the entry is missing.")));
    }
}
