using Nimbar.Platform;

namespace Blueline.Content;

/// <summary>
/// What is printed on the player's keys. The window tells them apart by their places, which it calls as on an English keyboard.
/// </summary>
public static class Keyboard
{
    /// <summary>Where those who speak French write on a keyboard with Q, W and A in their English places.</summary>
    static readonly string[] WithoutAzerty = ["CA", "CH", "LU"];

    /// <summary>Whose keyboards have Y and Z in each other's places, by language and by country.</summary>
    static readonly string[] WithQwertz =
        ["German", "Czech", "Slovak", "Hungarian", "Slovenian", "Croatian", "Bosnian", "Serbian", "Albanian", "CH", "LU", "LI"];

    /// <summary>The keyboard belongs to the computer, whatever language its player has chosen for the game.</summary>
    static bool IsAzerty => Localization.OSLanguage == "French" && !WithoutAzerty.Contains(Localization.CountryCode);

    static bool IsQwertz => WithQwertz.Contains(Localization.OSLanguage) || WithQwertz.Contains(Localization.CountryCode);

    public static string NameOf(Key key) =>
        Localisation.Find($"Keys/{key}") ?? $"{(IsAzerty ? OnAzerty(key) : IsQwertz ? OnQwertz(key) : key)}";

    static Key OnAzerty(Key key) => key switch
    {
        Key.A => Key.Q,
        Key.Q => Key.A,
        Key.W => Key.Z,
        Key.Z => Key.W,
        _ => key,
    };

    static Key OnQwertz(Key key) => key switch { Key.Y => Key.Z, Key.Z => Key.Y, _ => key };
}
