namespace Blueline.Platform.Cloud;

/// <summary>The levers by which tests and tools bring about every synchronisation status and every turn of a login.</summary>
public sealed class CloudSteering(LocalCloud cloud)
{
    /// <summary>
    /// The status holds until the service is started again, the offered save is accepted, or
    /// <see cref="SyncStatus.Synchronised"/> is provoked.
    /// </summary>
    public void Provoke(SyncStatus status)
    {
        if (status == SyncStatus.CloudSaveDataAvailable) OfferSave(deviceName: null, records: []);
        else cloud.Sync.Hold(status);
    }

    /// <summary>A newer save of the current user turns up; accepting it replaces the records that it holds.</summary>
    public void OfferSave(string? deviceName, Dictionary<string, byte[]> records) => cloud.Saves.Offer(deviceName, records);

    public void FailNextLogin(LoginError error) => cloud.Logins.PlannedError = error;

    public void ForceLogout(IdentityProvider provider) => cloud.Logins.ForceLogout(provider);

    public void RevokeTestAccount(IdentityProvider provider) => cloud.TestAccounts.Revoke(provider);

    /// <summary>Changes the user without a login, and tells the game as a login would.</summary>
    public void SwitchTo(User user) => cloud.Logins.SwitchTo(user, login: null);
}
