/*
 * Keeps the last login in the preferences, where Established finds it at the next start.
 * LoginIgnored is set through Change because CurrentState depends on it and listeners must hear of
 * it; the ID and the name are stored without an event.
 */
namespace ZazovaZido;

// What this computer remembers of the last login.
public sealed partial class AppleSignInManager
{
    public const string kAppleSignInUserIDKey = "AppleSignInUserID", kAppleSignInUserNameKey = "AppleSignInUserName";
    public const string kAppleSignInIgnoredKey = "AppleSignInIgnored";

    /// <summary>The cloud has logged the player out, though his provider still knows him.</summary>
    public bool LoginIgnored
    {
        get => Preferences.GetInt(kAppleSignInIgnoredKey) == 1;
        set
        {
            if (value != LoginIgnored) Change(() => Remember(kAppleSignInIgnoredKey, value ? "1" : "0"));
        }
    }

    public string? CurrentUserID { get => Recall(kAppleSignInUserIDKey); set => Remember(kAppleSignInUserIDKey, value); }
    public string? CurrentUserName { get => Recall(kAppleSignInUserNameKey); set => Remember(kAppleSignInUserNameKey, value); }

    static string? Recall(string key) => Preferences.Has(key) ? Preferences.GetString(key) : null;

    static void Remember(string key, string? value)
    {
        // Null and empty both delete the key, so a name stored as "" is recalled as null.
        if (string.IsNullOrEmpty(value)) value = null;
        if (value == Recall(key)) return;
        if (value is null) Preferences.Delete(key);
        else Preferences.SetString(key, value);
        Preferences.Flush();
    }
}
