/*
 * Signs the player in with Apple and passes logins and logouts on to the cloud services.
 * Established checks the remembered user, or tries a quick login if there is none;
 * StartUserInitiatedLogin serves the player's own wish. Successful logins end in
 * CredentialsReceived, which waits until the cloud is synchronised before it signals. What callers
 * see as CurrentState is worked out from the internal state and LoginIgnored, and both are set
 * through Change, which raises OnStateChange.
 */
using Nimbar.Cloud;
using Nimbar.Identity;
using static Nimbar.Cloud.CloudServices;
using static Nimbar.Identity.AppleSignInClient;

namespace ZazovaZido;

/// <summary>The player's account at the second identity provider. The computer remembers who signed in last.</summary>
public sealed partial class AppleSignInManager : Singleton<AppleSignInManager>
{
    public enum State { NotSupported, NotLoggedIn, LoginInProgress, LoggedIn }

    /// <summary>
    /// NotSupported comes first, so it is the state until Established sets another.
    /// </summary>
    public enum InternalState { NotSupported, NotLoggedIn, QuickLogin, UserInitiatedLogin, LoggedIn }

    public readonly Event<State> OnStateChange = new();

    /// <summary>
    /// Null until Established has run on a supported device, which is why StartUserInitiatedLogin
    /// tests it before anything else.
    /// </summary>
    AppleSignInClient? _appleAuthManager;

    /// <summary>It is made when it is first asked for.</summary>
    public static new AppleSignInManager Instance =>
        Singleton<AppleSignInManager>.Instance ?? World.Spawn(new SceneObject("AppleSignIn")).Add(new AppleSignInManager());

    public bool Supported => AppleSignInClient.Current.IsSupported;

    /// <summary>
    /// After a forced logout the internal state can stay LoggedIn while LoginIgnored turns true:
    /// callers then see LoggedIn become NotLoggedIn.
    /// </summary>
    public State CurrentState => CurrentInternalState switch
    {
        InternalState.NotLoggedIn => State.NotLoggedIn,
        InternalState.QuickLogin or InternalState.UserInitiatedLogin => State.LoginInProgress,
        InternalState.LoggedIn => LoginIgnored ? State.NotLoggedIn : State.LoggedIn,
        _ => State.NotSupported,
    };

    public InternalState CurrentInternalState
    {
        get;
        private set => Change(() => field = value);
    }

    public void StartUserInitiatedLogin()
    {
        if (_appleAuthManager is null)
        {
            Log.Error("Could not start Apple Sign In - auth manager has not been initialized.");
            return;
        }
        if (!Supported)
        {
            Log.Error("Could not start Apple Sign In - shouldn't be provided on this device as it's not available on this "
                + "version of the OS!!");
            return;
        }
        CurrentInternalState = InternalState.UserInitiatedLogin;
        if (LoginIgnored && CurrentUserID is { } user) LogInAgain(user);
        else AskPlayer();
    }

    public void LoginWithCredentials(string userID, string userName)
    {
        // The flag, the ID and the name are set before CredentialsReceived, which reads all three
        // and gives up while the login is ignored.
        LoginIgnored = false;
        CurrentUserID = userID;
        CurrentUserName = userName;
        CurrentInternalState = InternalState.LoggedIn;
        CredentialsReceived();
    }

    public void LogoutAndClearCredentials()
    {
        LoginIgnored = false;
        CurrentUserID = null;
        CurrentUserName = null;
        CurrentInternalState = InternalState.NotLoggedIn;
    }

    /// <summary>
    /// The condition is tested once a frame, with no time limit, so the action must check for
    /// itself whether it still applies.
    /// </summary>
    public void WaitForConditionThenDoAction(Func<bool> condition, Action action)
    {
        Run(Steps());

        IEnumerator<Wait> Steps()
        {
            while (!condition()) yield return Wait.NextFrame;
            action();
        }
    }

    protected override void Established()
    {
        if (!Supported) return;
        CurrentInternalState = InternalState.NotLoggedIn;
        _appleAuthManager = AppleSignInClient.Current;
        _appleAuthManager.SetCredentialsRevokedCallback(_ => OnCredentialsRevoked());
        Listen(CloudServices.Events.OnIdentityForcedLogout, OnCloudIdentityForcedLogout);
        if (CurrentUserID is { } user)
        {
            AskForCredentialState(user, authorised: () =>
            {
                // If the cloud logged this user out earlier, LoginIgnored is still set:
                // CurrentState stays NotLoggedIn and nothing is signalled.
                CurrentInternalState = InternalState.LoggedIn;
                CredentialsReceived();
            }, otherwise: OnCredentialsRevoked);
            return;
        }
        CurrentInternalState = InternalState.QuickLogin;
        _appleAuthManager.QuickLogin(LogInAs, LoginFailed);
    }

    protected override void Step() => _appleAuthManager?.Update();

    static bool IsSynchronised() => SynchroniseStatus == SyncStatus.Synchronised;

    void AskPlayer() => _appleAuthManager!.LogIn(withFullName: true, LogInAs, LoginFailed);

    /// <summary>The cloud has logged him out before. He comes back without a question if the provider still knows him.</summary>
    void LogInAgain(string user) =>
        AskForCredentialState(user, authorised: () => LoginWithCredentials(user, CurrentUserName ?? ""), otherwise: AskPlayer);

    void AskForCredentialState(string user, Action authorised, Action otherwise) => _appleAuthManager!.GetCredentialState(user,
        state =>
        {
            if (state == CredentialState.Authorized) authorised();
            else if (state is CredentialState.Revoked or CredentialState.NotFound) otherwise();
        }, LoginFailed);

    void LogInAs(Credential credential) => LoginWithCredentials(credential.User, credential.FullName ?? "");
    /// <summary>
    /// Clearing also ends LoginInProgress, so the player can try again.
    /// </summary>
    void LoginFailed(string error) => LogoutAndClearCredentials();

    void CredentialsReceived()
    {
        if (LoginIgnored || CurrentUserID is not { } user) return;
        string name = CurrentUserName ?? "";
        WaitForConditionThenDoAction(IsSynchronised, () =>
        {
            // Much can change during the wait. If A logs in and B follows before the cloud is
            // synchronised, A's signal is dropped and only B's is sent.
            if (CurrentUserID == user && !LoginIgnored) SignalIdentityProviderLogin(IdentityProvider.Apple, user, name);
        });
    }

    /// <summary>
    /// LogoutAndClearCredentials alone changes only what is kept here; this tells the cloud as
    /// well.
    /// </summary>
    void OnCredentialsRevoked()
    {
        LogoutAndClearCredentials();
        WaitForConditionThenDoAction(IsSynchronised, () => SignalIdentityProviderLogout(IdentityProvider.Apple));
    }

    /// <summary>The credentials stay, for the next time that the player wants to log in.</summary>
    void OnCloudIdentityForcedLogout(IdentityProvider provider, string? identityID)
    {
        // Without the null test, a logout with no ID would match when no user is remembered, and
        // set the flag for nobody.
        if (provider == IdentityProvider.Apple && identityID is not null && identityID == CurrentUserID) LoginIgnored = true;
    }

    /// <summary>
    /// Compares the outer state, so going from QuickLogin to UserInitiatedLogin raises nothing:
    /// both are LoginInProgress.
    /// </summary>
    void Change(Action change)
    {
        var before = CurrentState;
        change();
        if (CurrentState != before) OnStateChange.Raise(CurrentState);
    }
}
