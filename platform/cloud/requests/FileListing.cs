/*
 * Answers one server call by searching the stored files of the machine's users. Serve reads the
 * query from the call's JSON, narrows the files by path pattern, age and size, sorts them by
 * storing time and returns paths and owners as JSON. Malformed parameters and patterns that the
 * regex engine rejects end in a refused reply.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Blueline.Platform.Cloud;

/// <summary>The server method that lists the files of all users, newest first.</summary>
static class FileListing
{
    /// <summary>
    /// The defaults hold for whatever the call leaves out: no filter, ten files, the temporary
    /// location.
    /// </summary>
    internal sealed record Query(Filter? FileFilter = null, int MaxFiles = 10, bool UseTemporaryLocation = true);

    internal sealed record Filter(
        bool HasPathFilter, string? PathFilter, bool HasRelativeDateFilter, int DateFilterRelativeDays,
        bool HasFileSizeFilter, int FileSizeFilterMinimum, int FileSizeFilterMaximum);

    /// <summary>The two lists run side by side.</summary>
    internal sealed record Listing(bool Success, string[] FileList, string[] UserList);

    /// <summary>A pattern from outside can't make the search long.</summary>
    const RegexOptions InLinearTime = RegexOptions.NonBacktracking;

    public static Reply Serve(JsonObject parameters, UserFiles files, Machine machine)
    {
        try
        {
            var query = parameters.Deserialize(CloudJson.Default.Query)!;
            var filter = query.FileFilter;
            // The empty pattern matches every path, so a missing path filter lets all files
            // through.
            string wanted = filter is { HasPathFilter: true, PathFilter: { } pattern } ? pattern : "";
            var paths = new Regex(wanted, InLinearTime);
            var found = machine.Users.All.SelectMany(user => files.Of(user, query.UseTemporaryLocation))
                .Where(file => paths.IsMatch(file.Path))
                .Where(file => filter is null || Passes(file, filter, machine.Clock.Now))
                .OrderByDescending(file => file.Stored).Take(query.MaxFiles).ToList();
            var listing = new Listing(true, [.. found.Select(file => file.Path)], [.. found.Select(file => file.Owner.Id)]);
            return Reply.Json(JsonSerializer.Serialize(listing, CloudJson.Default.Listing));
        }
        catch (Exception fault) when (fault is JsonException or ArgumentException or NotSupportedException)
        {
            return Reply.Refused(fault.Message);
        }
    }

    /// <summary>
    /// Age counts in whole days, rounded down: with a limit of 1 day, a file stored 23 hours ago
    /// passes and one stored 25 hours ago doesn't. Both size limits are inclusive.
    /// </summary>
    static bool Passes(UserFiles.Entry file, Filter filter, long now) =>
        (!filter.HasRelativeDateFilter || (now - file.Stored) / Clock.SecondsPerDay < filter.DateFilterRelativeDays)
        && (!filter.HasFileSizeFilter || file.Size >= filter.FileSizeFilterMinimum && file.Size <= filter.FileSizeFilterMaximum);
}
