namespace Nimbar.Native;

/// <summary>The instants from which the services count seconds.</summary>
public static class PluginHelpers
{
    public static readonly DateTime TOLLMARK_EPOCH = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc), UNIX_EPOCH = DateTime.UnixEpoch;
}
