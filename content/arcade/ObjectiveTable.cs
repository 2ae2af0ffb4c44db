namespace Blueline.Content;

/// <summary>Reads and checks content/tables/Objectives.json, the pool from which days and terms draw.</summary>
public static class ObjectiveTable
{
    public const string Name = "Objectives";

    public static ObjectiveDefinition[] Read() => Checked(Table.Read(Name, TableJson.Default.Objectives));

    static ObjectiveDefinition[] Checked(ObjectiveDefinition[] pool)
    {
        if (pool is []) throw Table.Fault(Name, "the list", "It must hold an objective.");
        foreach (var (index, definition) in pool.Index())
        {
            var entry = new TableEntry(Name, $"entry {index + 1}");
            entry.Require(definition?.StarsTarget.Count == ObjectiveDefinition.MostStars,
                "starsTarget", "must hold three targets");
            foreach (int target in definition!.StarsTarget) entry.Positive("starsTarget", target);
            entry.Require(Objective.GetHandlerTypeFromTargetType(definition.TargetType) == Objective.EventHandlerType.Match,
                "targetType", "must be something that a match counts");
        }
        return pool;
    }
}
