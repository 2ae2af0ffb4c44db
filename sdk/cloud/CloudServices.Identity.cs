using static Nimbar.Native.Cloud.CloudServices;

namespace Nimbar.Cloud;

// Logging in through an identity provider, and the switch of accounts that this may call for.
public static partial class CloudServices
{
    public enum IdentityProvider { None, Facebook, Apple }

    public enum UserIDChangeReason { None, InitialSetup, MigratingGuest, SwitchingUsers }

    public enum IdentityLoginErrorCode
    {
        NoError, CheckingConsequencesErrored, AssigningIdentityErrored, SwitchingUserAccountErrored,
    }

    /// <summary>A signalled login waits until this is set: the game decides when it may be interrupted.</summary>
    public static bool IdentityLoginProcessingAllowed
    {
        get => cloudServices_getIdentityLoginProcessingAllowed();
        set => cloudServices_setIdentityLoginProcessingAllowed(value);
    }

    public static bool IdentityLoginInProgress => cloudServices_getIsIdentityLoginInProgress();
    public static string? IdentityLoginIdentityIDBeingProcessed => cloudServices_getIdentityLoginIdentityIDBeingProcessed();
    public static bool IdentityLoginErrorOccurred => cloudServices_getIsIdentityLoginErrored();

    public static IdentityProvider IdentityLoginProviderBeingProcessed =>
        (IdentityProvider)cloudServices_getIdentityLoginProviderBeingProcessed();

    public static IdentityLoginErrorCode IdentityLoginErrorCodeOccurred =>
        (IdentityLoginErrorCode)cloudServices_getIdentityLoginErrorCode();

    public static bool AccountSwitchRequired => cloudServices_getAccountSwitchRequired();
    public static bool AccountSwitchWillCreateNewUser => cloudServices_getAccountSwitchCreatingNewUser();
    public static CloudUser AccountSwitchCloudUser => new(cloudServices_getAccountSwitchUser());
    public static bool OrphanedUserAccountExists => cloudServices_getDoesOrphanedUserAccountExist();
    public static CloudUser OrphanedUserAccountCloudUser => new(cloudServices_getOrphanedUserAccountUser());

    /// <summary>To be called after the provider's own login; an identity that no provider has confirmed is refused.</summary>
    public static void SignalIdentityProviderLogin(
        IdentityProvider identityProvider, string? uniqueIdentifier, string? userName) =>
        cloudServices_signalIdentityProviderLogin((int)identityProvider, uniqueIdentifier, userName);

    public static void SignalIdentityProviderLogout(IdentityProvider identityProvider) =>
        cloudServices_signalIdentityProviderLogout((int)identityProvider);

    public static void ConfirmOrCancelSwitchAccount(bool doSwitch) => cloudServices_confirmAccountSwitch(doSwitch);
    public static void DismissIdentityLoginError() => cloudServices_dismissIdentityLoginError();
}
