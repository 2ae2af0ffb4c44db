namespace Blueline.Platform;

/// <summary>Where something stands in the store: under its owner, a user or the machine, and its name.</summary>
readonly record struct EntryKey(string Owner, string Name)
{
    public const string Machine = "";
}
