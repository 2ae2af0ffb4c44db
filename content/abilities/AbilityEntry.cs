namespace Blueline.Content;

/// <summary>One ability's entry in its table. A number that is missing, wrong or never asked for is an error.</summary>
public sealed class AbilityEntry
{
    /// <summary>The numbers of one level.</summary>
    public readonly struct Level(AbilityEntry entry, int index)
    {
        public float this[string field] => entry.Column(field)[index];

        public int Whole(string field)
        {
            entry.Require(float.IsInteger(this[field]) && this[field] > 0, field, "must be a whole number above 0");
            return (int)this[field];
        }

        /// <summary>A duration that has to be over before the ability is ready again.</summary>
        public float BelowCooldown(string field)
        {
            entry.Require(this[field] < this[Cooldown], field, $"must be below the cooldown at level {index + 1}");
            return this[field];
        }
    }

    internal enum Situation { WithPuck, WithoutPuck, LoosePuck, OwnHalf }

    internal sealed record Row(
        ArcadeSpecialAbility.AbilityGroup Group, Situation[] Available, Dictionary<string, float[]> Levels);

    public const int LevelCount = 5;
    const string Cooldown = "cooldown";

    readonly string table;
    readonly AbilityDefinition definition;
    readonly Row row;
    readonly HashSet<string> asked = [];

    AbilityEntry(string table, AbilityDefinition definition, Row row)
    {
        this.table = table;
        this.definition = definition;
        this.row = row;
    }

    public List<T> Levels<T>(Func<Level, T> read) => [.. Enumerable.Range(0, LevelCount).Select(index => read(new(this, index)))];

    internal static ArcadeSpecialAbility Read(string table, AbilityDefinition definition, Row row) =>
        new AbilityEntry(table, definition, row).ToSettings();

    ArcadeSpecialAbility ToSettings()
    {
        string name = definition.Name;
        var ability = definition.Settings(this);
        ability.AbilityId = name;
        ability.IconName = definition.Icon ?? $"Ability{name}";
        ability.I2NameTerm = $"Ability/{name}/Name";
        ability.I2DescTerm = $"Ability/{name}/Description";
        ability.Group = row.Group;
        ability.AvailableInPossession = row.Available.Contains(Situation.WithPuck);
        ability.AvailableOutOfPossession = row.Available.Contains(Situation.WithoutPuck);
        ability.AvailablePuckUnpossessed = row.Available.Contains(Situation.LoosePuck);
        ability.AvailableInOwnHalf = row.Available.Contains(Situation.OwnHalf);
        ability.GeneralLevels = Levels(level => new ArcadeSpecialAbilityLevel { CooldownDuration = level[Cooldown] });
        if (definition.Effect is { } effect) ability.EffectPrefab = new(() => New(name, effect()));

        Require(row.Available.Any(situation => situation != Situation.OwnHalf), "available", "must say who may have the puck");
        foreach (string field in row.Levels.Keys) Require(asked.Contains(field), field, "is unknown to this ability");
        return ability;
    }

    float[] Column(string field)
    {
        asked.Add(field);
        var numbers = row.Levels.GetValueOrDefault(field) ?? throw Fault(field, "is missing");
        Require(numbers.Length == LevelCount, field, $"needs a number for each of the {LevelCount} levels");
        Require(numbers.All(number => number >= 0 && float.IsFinite(number)), field, "must not be below 0");
        return numbers;
    }

    void Require(bool holds, string field, string problem)
    {
        if (!holds) throw Fault(field, problem);
    }

    ContentException Fault(string field, string problem) => Table.Fault(table, definition.Name, $"\"{field}\" {problem}.");
}
