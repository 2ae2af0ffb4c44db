namespace Blueline.Platform;

/// <summary>Checks the names of records and files that come from the game, or through it from other users.</summary>
static class SafeNames
{
    const int Longest = 200;

    /// <summary>Whether a name stays below its folder on every system: it is not rooted and never climbs out.</summary>
    public static bool IsSafe(string name) =>
        name.Length is > 0 and <= Longest
        && name[0] is not ('/' or '\\')
        && !name.Any(letter => letter == ':' || char.IsControl(letter))
        && !name.Split('/', '\\').Contains("..");
}
