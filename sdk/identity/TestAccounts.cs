using Nimbar.Cloud;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Identity.TestAccounts;

namespace Nimbar.Identity;

/// <summary>
/// The identity providers of the local platform. It has no window, so it has the game ask the player which account to use.
/// </summary>
public sealed class TestAccounts
{
    public const int LongestName = 20;

    readonly Event<CloudServices.IdentityProvider> question = new();

    public TestAccounts() => RegisterEvent<int>(EventID.Local_OnTestAccountQuestion,
        provider => question.Raise((CloudServices.IdentityProvider)provider));

    /// <summary>With the provider for which an account is to be chosen, or with none when the question is over.</summary>
    public static Event<CloudServices.IdentityProvider> OnQuestion => World.Shared<TestAccounts>().question;

    /// <summary>Whose game is open, also when he has signed out; none of a guest.</summary>
    public static string? PlayerName => local_getPlayerName();

    /// <summary>Whose game was open when the present one began; none if that was the first on this computer.</summary>
    public static string? PredecessorName => local_getPredecessorName();

    /// <summary>Another player on this computer goes by it.</summary>
    public static bool IsGamerNameTaken(string name) => local_isGamerNameTaken(name);

    /// <summary>Those who have a game.</summary>
    public static string[] NamesKnownTo(CloudServices.IdentityProvider provider) =>
        [.. Enumerable.Range(0, local_getKnownTestAccountCount((int)provider))
            .Select(index => local_getKnownTestAccountName((int)provider, index)!)];

    /// <summary>The name may be a new one.</summary>
    public static void Choose(string name) => local_chooseTestAccount(name);

    /// <summary>Opens the predecessor's game again. The present one waits for its player.</summary>
    public static void ReturnToPredecessor() => local_returnToPredecessor();

    public static void Cancel() => local_chooseTestAccount(null);
}
