namespace Blueline.Content;

/// <summary>The maker's addresses on the web.</summary>
static class Links
{
    public const string StorePage = "https://blueline.example/download";

    /// <summary>The host of the short link to his other games. While there is none, the settings don't offer them.</summary>
    public const string MoreGamesHost = "";

    /// <summary>While there is none, the question for consent has no button for it.</summary>
    public const string PrivacyPolicy = "";

    /// <summary>Tells whether a player is in the European Union. Without one nothing is sent and all are asked.</summary>
    public const string LocationService = "", LocationAccessKey = "";
}
