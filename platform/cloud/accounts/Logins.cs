namespace Blueline.Platform.Cloud;

/// <summary>
/// Leads from an identity to its user. A new identity joins the current user; one that belongs to another user, or that finds
/// the current user taken, calls for a switch, which the player confirms.
/// </summary>
public sealed class Logins
{
    internal sealed class Identities
    {
        /// <summary>For each provider, the ID of the user that an identity leads to.</summary>
        public Dictionary<IdentityProvider, Dictionary<string, string>> Owners { get; set; } = [];

        /// <summary>For each provider, the identity whose login it has completed on this computer.</summary>
        public Dictionary<IdentityProvider, string> SignedIn { get; set; } = [];
    }

    internal sealed record Login(IdentityProvider Provider, string Identity, string UserName);

    const int SwitchingUsers = 3;

    readonly LocalCloud cloud;
    readonly Users users;
    readonly string[] debugIdentities;
    readonly Document<Identities> identities;
    readonly List<Login> waiting = [];
    Login? current;

    internal Logins(LocalCloud cloud, string[] debugIdentities)
    {
        this.cloud = cloud;
        this.debugIdentities = debugIdentities;
        users = cloud.Machine.Users;
        identities = cloud.Machine.PerMachine("identities", CloudJson.Default.Identities);
    }

    [Export("cloudServices_getIdentityLoginProcessingAllowed"), Export("cloudServices_setIdentityLoginProcessingAllowed")]
    public bool IsAllowed { get; set; }

    [Export("cloudServices_getIsIdentityLoginInProgress")]
    public bool IsInProgress => current is not null;

    [Export("cloudServices_getIdentityLoginProviderBeingProcessed")]
    public IdentityProvider Provider => current?.Provider ?? IdentityProvider.None;

    [Export("cloudServices_getIdentityLoginIdentityIDBeingProcessed")]
    public string? Identity => current?.Identity;

    [Export("cloudServices_getIdentityLoginErrorCode")]
    public LoginError Error { get; private set; }

    [Export("cloudServices_getIsIdentityLoginErrored")]
    public bool HasFailed => Error != LoginError.None;

    [Export("cloudServices_getAccountSwitchRequired")]
    public bool NeedsSwitch { get; private set; }

    [Export("cloudServices_getAccountSwitchUser")]
    public User? SwitchUser => NeedsSwitch ? OwnerOf(Provider, Identity!) : null;

    [Export("cloudServices_getAccountSwitchCreatingNewUser")]
    public bool SwitchMakesUser => NeedsSwitch && SwitchUser is null;

    /// <summary>A user who was left behind by a switch, and whom no login would find again.</summary>
    [Export("cloudServices_getOrphanedUserAccountUser")]
    public User? Orphan => users.All.LastOrDefault(user => user != users.Current
        && !HasIdentity(user));

    [Export("cloudServices_getDoesOrphanedUserAccountExist")]
    public bool HasOrphan => Orphan is not null;

    internal LoginError PlannedError { get; set; }

    /// <summary>Every identity that leads to a user.</summary>
    internal List<(IdentityProvider Provider, string Identity, User Owner)> Owned =>
    [
        .. from provider in identities.Value.Owners
           from owner in provider.Value
           let user = users.Find(owner.Value)
           where user is not null
           select (provider.Key, owner.Key, user),
    ];

    /// <summary>
    /// A provider on this computer has seen the player log in. The game can't call this, so knowing an ID opens no account.
    /// </summary>
    public void Vouch(IdentityProvider provider, string identity) => identities.Edit().SignedIn[provider] = identity;

    [Export("cloudServices_signalIdentityProviderLogin")]
    public void SignalLogin(IdentityProvider provider, string identity, string userName)
    {
        if (cloud.HasDebugAccess && debugIdentities.Contains(identity)) Vouch(provider, identity);
        waiting.RemoveAll(login => login.Provider == provider);
        waiting.Add(new(provider, identity, userName));
    }

    /// <summary>The user stays; only the provider's word is gone.</summary>
    [Export("cloudServices_signalIdentityProviderLogout")]
    public void SignalLogout(IdentityProvider provider)
    {
        waiting.RemoveAll(login => login.Provider == provider);
        identities.Edit().SignedIn.Remove(provider);
        if (NeedsSwitch && Provider == provider) ConfirmSwitch(doSwitch: false);
    }

    [Export("cloudServices_confirmAccountSwitch")]
    public void ConfirmSwitch(bool doSwitch)
    {
        if (!NeedsSwitch || current is not { } login) return;
        var owner = SwitchUser;
        NeedsSwitch = false;
        if (!doSwitch) Finish(login);
        else if (!FailsAt(LoginError.Switching)) SwitchTo(owner ?? Attach(login, AddSuccessor()), login);
    }

    [Export("cloudServices_dismissIdentityLoginError")]
    public void DismissError()
    {
        if (HasFailed) Finish(current);
    }

    internal void Update()
    {
        if (IsAllowed && !IsInProgress && cloud.Sync.IsSynchronised && waiting.Count > 0) Begin(waiting[0]);
    }

    /// <summary>Between frames, or the rest of this one would save and spend in the next user's name.</summary>
    internal void SwitchTo(User user, Login? login) => cloud.Machine.Later(() => Switch(user, login));

    internal void ForceLogout(IdentityProvider provider)
    {
        string? identity = identities.Value.SignedIn.GetValueOrDefault(provider);
        SignalLogout(provider);
        cloud.Events.Cloud_OnIdentityForcedLogout(provider, identity);
    }

    void Switch(User user, Login? login)
    {
        users.SwitchTo(user);
        cloud.Events.Cloud_OnUserIDChange(SwitchingUsers, user.Id);
        cloud.Saves.Reload(Saves.ReloadReason.SwitchingUsers);
        cloud.Events.Cloud_OnAccountSwitchCompleted(login?.Provider ?? IdentityProvider.None, login?.Identity);
        Finish(login);
        foreach (var (provider, identity) in identities.Value.SignedIn.ToArray()) LogOutStranger(provider, identity);
    }

    void Begin(Login login)
    {
        waiting.Remove(login);
        current = login;
        cloud.Events.Cloud_OnIdentityLoginStarted(login.Provider, login.Identity);
        cloud.Machine.Answer(Steered.Call, reached => Decide(login, reached));
    }

    void Decide(Login login, bool reached)
    {
        if (!ReferenceEquals(login, current) || FailsAt(LoginError.Checking)) return;
        var owner = OwnerOf(login.Provider, login.Identity);
        if (!reached || identities.Value.SignedIn.GetValueOrDefault(login.Provider) != login.Identity) Fail(LoginError.Checking);
        else if (owner == users.Current) Finish(login);
        else if (owner is not null || HasIdentity(users.Current, login.Provider)) AskForSwitch(login);
        else if (!FailsAt(LoginError.Assigning))
        {
            Attach(login, users.Current);
            Finish(login);
        }
    }

    User AddSuccessor()
    {
        var user = users.Add(Users.GuestName);
        user.Predecessor = users.Current.Id;
        return user;
    }

    void AskForSwitch(Login login)
    {
        NeedsSwitch = true;
        cloud.Events.Cloud_OnAccountSwitchRequired(login.Provider, login.Identity);
    }

    internal User Attach(Login login, User user)
    {
        var owners = identities.Edit().Owners;
        owners.TryAdd(login.Provider, []);
        owners[login.Provider][login.Identity] = user.Id;
        if (login.UserName != "") users.SetName(user, login.UserName);
        return user;
    }

    void Finish(Login? login)
    {
        EndLogin();
        cloud.Events.Cloud_OnIdentityLoginFinished(login?.Provider ?? IdentityProvider.None, login?.Identity);
        if (login is not null) LogOutStranger(login.Provider, login.Identity);
    }

    /// <summary>
    /// An identity that isn't the current user's stays signed in nowhere: it would ask for the same switch again, or take this
    /// user for its own.
    /// </summary>
    void LogOutStranger(IdentityProvider provider, string identity)
    {
        bool isSignedIn = identities.Value.SignedIn.GetValueOrDefault(provider) == identity;
        if (isSignedIn && OwnerOf(provider, identity) != users.Current) ForceLogout(provider);
    }

    void EndLogin()
    {
        current = null;
        NeedsSwitch = false;
        Error = LoginError.None;
    }

    bool FailsAt(LoginError step)
    {
        if (PlannedError != step) return false;
        PlannedError = LoginError.None;
        Fail(step);
        return true;
    }

    void Fail(LoginError error)
    {
        Error = error;
        cloud.Events.Cloud_OnIdentityLoginErrored(Provider, Identity, error);
    }

    internal User? OwnerOf(IdentityProvider provider, string identity) =>
        users.Find(identities.Value.Owners.GetValueOrDefault(provider)?.GetValueOrDefault(identity));

    internal bool HasIdentity(User user) => identities.Value.Owners.Keys.Any(provider => HasIdentity(user, provider));

    bool HasIdentity(User user, IdentityProvider provider) =>
        identities.Value.Owners.GetValueOrDefault(provider)?.ContainsValue(user.Id) ?? false;
}
