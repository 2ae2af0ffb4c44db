namespace Blueline.Content;

/// <summary>The maker's addresses on the web.</summary>
static class Links
{
    public const string StorePage = "https://blueline.example/download";

    /// <summary>The host of the short link to his other games. While there is none, the settings don't offer them.</summary>
    public const string MoreGamesHost = "";
}
