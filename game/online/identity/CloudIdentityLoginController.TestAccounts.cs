using static Nimbar.Cloud.CloudServices;

namespace ZazovaZido;

// The identities of the developers' login, and which of them is logged in: one for each provider at most.
public sealed partial class CloudIdentityLoginController
{
    const string TestPrefix = "ToLlMaRk_", TestAccount1 = "0001", TestAccount2 = "0002";

    bool _faceBookTestAccount1LoggedIn, _faceBookTestAccount2LoggedIn, _appleTestAccount1LoggedIn, _appleTestAccount2LoggedIn;

    public static string AccountIDPrefix => TestPrefix + UsernameWithWhitespaceRemoved();
    public static string FacebookTestAccount1ID => AccountIDPrefix + TestAccount1;
    public static string FacebookTestAccount2ID => AccountIDPrefix + TestAccount2;
    public static string AppleTestAccount1ID => AccountIDPrefix + TestAccount1;
    public static string AppleTestAccount2ID => AccountIDPrefix + TestAccount2;

    public bool FacebookTestAccount1LoggedIn
    {
        get => _faceBookTestAccount1LoggedIn;
        set => Set(ref _faceBookTestAccount1LoggedIn, value, ref _faceBookTestAccount2LoggedIn);
    }

    public bool FacebookTestAccount2LoggedIn
    {
        get => _faceBookTestAccount2LoggedIn;
        set => Set(ref _faceBookTestAccount2LoggedIn, value, ref _faceBookTestAccount1LoggedIn);
    }

    public bool AppleTestAccount1LoggedIn
    {
        get => _appleTestAccount1LoggedIn;
        set => Set(ref _appleTestAccount1LoggedIn, value, ref _appleTestAccount2LoggedIn);
    }

    public bool AppleTestAccount2LoggedIn
    {
        get => _appleTestAccount2LoggedIn;
        set => Set(ref _appleTestAccount2LoggedIn, value, ref _appleTestAccount1LoggedIn);
    }

    public static string UsernameWithWhitespaceRemoved() => "device";

    static void Set(ref bool flag, bool value, ref bool partner)
    {
        flag = value;
        if (value) partner = false;
    }

    void OnIdentityForcedLogout(IdentityProvider provider, string? identityID)
    {
        Note(nameof(OnIdentityForcedLogout), provider, identityID);
        switch (provider)
        {
            case IdentityProvider.Facebook when identityID == FacebookTestAccount1ID: FacebookTestAccount1LoggedIn = false; break;
            case IdentityProvider.Facebook when identityID == FacebookTestAccount2ID: FacebookTestAccount2LoggedIn = false; break;
            case IdentityProvider.Apple when identityID == AppleTestAccount1ID: AppleTestAccount1LoggedIn = false; break;
            case IdentityProvider.Apple when identityID == AppleTestAccount2ID: AppleTestAccount2LoggedIn = false; break;
        }
    }
}
