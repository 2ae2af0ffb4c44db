namespace Blueline.Content;

/// <summary>Hosts, links, keys and identifiers of what lies outside this computer. Their file says what each is for.</summary>
sealed record OnlineSettings(
    bool UseLiveServer, bool OnlyEnableDebuggerIfCloudGrantsDebugAccess, string StorePage, string ReviewPage,
    string MoreGamesHost, string PrivacyPolicy, string SupportMail, string LocationService, string LocationAccessKey)
{
    static readonly Lazy<OnlineSettings> file = new(() => Table.Read("Online", TableJson.Default.Online));

    public static OnlineSettings Current => file.Value;
}
