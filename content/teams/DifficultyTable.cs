namespace Blueline.Content;

/// <summary>Reads content/tables/Difficulties.json. A knob that an entry leaves out keeps its default.</summary>
public static class DifficultyTable
{
    const string Name = "Difficulties";

    internal sealed record Sides(AdaptiveTeamDifficulty[] User, AdaptiveTeamDifficulty[] Computer);

    public static TeamDifficultySettings[] Read() => Checked(Table.Read(Name, TableJson.Default.Difficulties));
    public static TeamDifficultySettings[] Parse(string json) =>
        Checked(Table.Parse(Name, json, TableJson.Default.Difficulties));

    static TeamDifficultySettings[] Checked(Sides sides)
    {
        if (sides.User is [] || sides.Computer is [])
            throw Table.Fault(Name, sides.User is [] ? "user" : "computer", "the list is empty.");
        TeamDifficultySettings[] all = [.. sides.User, .. sides.Computer];
        foreach (var (index, settings) in all.Index())
        {
            if (string.IsNullOrWhiteSpace(settings?.Name)) throw Table.Fault(Name, $"entry {index + 1}", "\"name\" is missing.");
            if (settings.statScale <= 0) throw Table.Fault(Name, settings.Name, "\"statScale\" must be above 0.");
        }
        return all;
    }
}
