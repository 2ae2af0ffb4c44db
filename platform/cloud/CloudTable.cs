using System.Text.Json;
using System.Text.Json.Serialization;

namespace Blueline.Platform.Cloud;

/// <summary>What a server's operator would set up, as the designers wrote it. Entries are named by their keys.</summary>
public sealed partial class CloudTable
{
    /// <param name="SubNames">Makes it a collection, with one board for each; a member is referred to as "name.subName".</param>
    public sealed record BoardEntry(int TopScores, int AboveAndBelow, string[]? SubNames = null)
    {
        /// <summary>The sub-name of each of its boards; that of a single board is none.</summary>
        internal string?[] Members => SubNames ?? new string?[] { null };
    }

    public sealed record TypeEntry(int ID, string Leaderboard, string[] Results, GroupEntry[] Groups, EventEntry[] Events);

    public sealed record GroupEntry(int ID, string Name, string Leaderboard, string[] Results);

    /// <param name="StartDay">Counted from the day of installation, so that the table never goes out of date.</param>
    public sealed record EventEntry(
        int ID, int Group, int StartDay, int Days, string[] Leaderboards, string[] Results,
        Dictionary<string, JsonElement> Config);

    [JsonSerializable(typeof(CloudTable))]
    [JsonSourceGenerationOptions(
        GenerationMode = JsonSourceGenerationMode.Metadata,
        AllowDuplicateProperties = false,
        ReadCommentHandling = JsonCommentHandling.Skip,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
    sealed partial class TableJson : JsonSerializerContext;

    public const string TableName = "Cloud";

    public required bool DebugAccess { get; init; }

    /// <summary>With debug access these may log in without a provider's word.</summary>
    public required string[] DebugIdentities { get; init; }
    public required Dictionary<string, BoardEntry> Leaderboards { get; init; }
    public required Dictionary<string, TypeEntry> LiveEventTypes { get; init; }

    /// <summary>The catalogue's bundle that comes with a message, by the message's type.</summary>
    public required Dictionary<string, string> MessageBundles { get; init; }

    public static CloudTable Read(PlatformSetup setup) => Tables.Read(setup, TableName, Parse);

    public static CloudTable Parse(string json) => Tables.Parse(TableName, json, TableJson.Default.CloudTable).Checked();

    internal static string BoardKey(string name, string? subName) => subName is null ? name : $"{name}.{subName}";

    internal static void Expect(bool holds, string field, string problem)
    {
        if (!holds) throw Tables.Fault(TableName, field, problem);
    }

    static void ExpectDistinct(IEnumerable<int> ids, string field) =>
        Expect(ids.Count() == ids.Distinct().Count(), field, "has an ID twice");

    static bool IsAttribute(JsonElement value) => value.ValueKind == JsonValueKind.Array
        ? value.EnumerateArray().All(item => item.ValueKind == JsonValueKind.Number && item.TryGetInt32(out _))
        : value.ValueKind is JsonValueKind.Number or JsonValueKind.String;

    CloudTable Checked()
    {
        HashSet<string> boards = [];
        foreach (var (name, board) in Leaderboards)
        {
            string entry = $"{nameof(Leaderboards)}.{name}";
            Expect(board is { TopScores: > 0 }, $"{entry}.{nameof(board.TopScores)}", "must be at least 1");
            Expect(board!.AboveAndBelow >= 0, $"{entry}.{nameof(board.AboveAndBelow)}", "must not be negative");
            foreach (string? subName in board.Members)
                Expect(boards.Add(BoardKey(name, subName)), $"{entry}.{nameof(board.SubNames)}", "names a board twice");
        }
        foreach (var (name, type) in LiveEventTypes) Check(type, $"{nameof(LiveEventTypes)}.{name}", boards);
        ExpectDistinct(LiveEventTypes.Values.Select(type => type.ID), nameof(LiveEventTypes));
        return this;
    }

    static void Check(TypeEntry type, string entry, HashSet<string> boards)
    {
        void ExpectBoard(string name, string field) => Expect(boards.Contains(name), field, $"\"{name}\" is no leaderboard");

        ExpectBoard(type.Leaderboard, $"{entry}.{nameof(type.Leaderboard)}");
        ExpectDistinct(type.Groups.Select(group => group.ID), $"{entry}.{nameof(type.Groups)}");
        ExpectDistinct(type.Events.Select(each => each.ID), $"{entry}.{nameof(type.Events)}");
        foreach (var group in type.Groups)
            ExpectBoard(group.Leaderboard, $"{entry}, group {group.ID}, {nameof(group.Leaderboard)}");
        foreach (var each in type.Events)
        {
            string place = $"{entry}, event {each.ID}, ";
            Expect(type.Groups.Any(group => group.ID == each.Group), place + nameof(each.Group), "is no group of this type");
            Expect(each.Days > 0, place + nameof(each.Days), "must be at least 1");
            foreach (string board in each.Leaderboards) ExpectBoard(board, place + nameof(each.Leaderboards));
            foreach (var (key, value) in each.Config)
                Expect(IsAttribute(value), $"{place}{nameof(each.Config)}.{key}", "must be a number, a text or whole numbers");
        }
    }
}
