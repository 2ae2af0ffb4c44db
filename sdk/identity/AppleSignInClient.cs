using Nimbar.Cloud;
using Nimbar.Types;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Identity.TestAccounts;

namespace Nimbar.Identity;

/// <summary>
/// What the game asks of the provider of that name. This computer answers with test accounts: nothing is sent to anybody.
/// Answers wait until they are fetched with <see cref="Update"/>.
/// </summary>
public sealed class AppleSignInClient
{
    public enum CredentialState { Revoked, Authorized, NotFound }

    /// <param name="FullName">Only on the first occasion, and only if it was asked for.</param>
    public sealed record Credential(string User, string? FullName);

    const int Provider = (int)CloudServices.IdentityProvider.Apple;
    const string Unreachable = "The provider can't be reached.";

    readonly Queue<Action> answers = [];
    Action<string>? credentialsRevoked;

    public AppleSignInClient() => RegisterEvent<int, nint>(EventID.Local_OnTestAccountRevoked, (provider, identity) =>
    {
        if (provider != Provider) return;
        string user = NativeUTF8String.ConvertFromNativeUTF8(identity, freeOnReturn: false) ?? "";
        answers.Enqueue(() => credentialsRevoked?.Invoke(user));
    });

    public static AppleSignInClient Current => World.Shared<AppleSignInClient>();

    /// <summary>A platform without it offers no button for it.</summary>
    public bool IsSupported { get; set; } = true;

    public void SetCredentialsRevokedCallback(Action<string> callback) => credentialsRevoked = callback;

    /// <summary>Signs in without a question whoever is known to be here.</summary>
    public void QuickLogin(Action<Credential> succeeded, Action<string> failed) => Call(failed, () =>
    {
        if (local_getTestAccountID(Provider) is { } user && local_confirmTestAccount(Provider, user)) succeeded(new(user, null));
        else failed("Nobody is signed in.");
    });

    /// <summary>Lets the player choose an account.</summary>
    public void LogIn(bool withFullName, Action<Credential> succeeded, Action<string> failed) =>
        local_signInWithTestAccount(Provider, isSignedIn => answers.Enqueue(() =>
        {
            if (isSignedIn && local_getTestAccountID(Provider) is { } user)
                succeeded(new(user, withFullName ? local_getTestAccountName(Provider) : null));
            else failed("The player has cancelled.");
        }));

    public void GetCredentialState(string user, Action<CredentialState> succeeded, Action<string> failed) => Call(failed, () =>
        succeeded(local_confirmTestAccount(Provider, user) ? CredentialState.Authorized : CredentialState.NotFound));

    /// <summary>Gives the answers that have come; to be called in every frame.</summary>
    public void Update()
    {
        while (answers.TryDequeue(out var answer)) answer();
    }

    void Call(Action<string> failed, Action reached) => local_callIdentityProvider(isReached => answers.Enqueue(() =>
    {
        if (isReached) reached();
        else failed(Unreachable);
    }));
}
