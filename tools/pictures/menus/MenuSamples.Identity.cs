using Blueline.Platform;
using Nimbar.Cloud;
using TestAccounts = Nimbar.Identity.TestAccounts;

namespace Blueline.Pictures;

// Signing in, and changing players.
public static partial class MenuSamples
{
    const string Ann = "Ann", Ben = "Ben Carter";

    public static void IdentitySignIn(ScreenStage stage) => stage.Open<CloudIdentityLoginPopup>();

    public static void IdentityClub(ScreenStage stage) => stage.Open<FacebookLogin>();

    public static void IdentitySignedIn(ScreenStage stage)
    {
        SignIn(stage, Ann);
        stage.Open<CloudIdentityLoginPopup>();
    }

    public static void IdentityManyAccounts(ScreenStage stage)
    {
        stage.Start();
        foreach (string name in (string[])[Ann, Ben, "Chloe", "Ελένη", "Νίκος", "Nguyễn Thị Đặng", "Eve Wintersmith-Lund", "Finn", "Grandma", "Hugo"])
            BeginGame(stage, name);
        FacebookManager.Instance!.LoginDefaultPermissions();
    }

    public static void IdentityTestAccount(ScreenStage stage)
    {
        stage.Start();
        BeginGame(stage, Ann);
        BeginGame(stage, Ben);
        FacebookManager.Instance!.LoginDefaultPermissions();
    }

    public static void IdentityPleaseWait(ScreenStage stage)
    {
        stage.Start();
        LocalPlatform.Current.Machine.Steering.DelayNext(Steered.Call, seconds: 100);
        stage.Find<CloudIdentityLoginController>().ShowCheckingLoginWaitPopup();
    }

    public static void IdentityNewPlayer(ScreenStage stage)
    {
        SignIn(stage, Ann);
        FacebookManager.Instance!.Logout();
        SignIn(stage, Ben);
    }

    public static void IdentityOtherPlayer(ScreenStage stage)
    {
        stage.Start();
        BeginGame(stage, Ann);
        BeginGame(stage, Ben);
        SignIn(stage, Ben);
    }

    public static void IdentitySwitched(ScreenStage stage)
    {
        IdentityNewPlayer(stage);
        stage.Find<CloudIdentityLoginSwitchAccount>().OnPressedSwitchAccount();
    }

    public static void IdentityFailed(ScreenStage stage)
    {
        stage.Start();
        LocalPlatform.Current.Cloud.Steering.FailNextLogin(Platform.Cloud.LoginError.Checking);
        SignIn(stage, Ann);
    }

    public static void IdentityTestLogin(ScreenStage stage)
    {
        LocalPlatform.Current.Cloud.HasDebugAccess = true;
        stage.Start();
        SROptions.Current.ShowTestLogin();
    }

    /// <summary>The first takes the guest's, which is open again in the end.</summary>
    static void BeginGame(ScreenStage stage, string name)
    {
        var first = LocalPlatform.Current.Machine.Users.Current;
        SignIn(stage, name);
        if (CloudServices.AccountSwitchRequired)
        {
            stage.Find<CloudIdentityLoginSwitchAccount>().OnPressedSwitchAccount();
            stage.Studio.Seconds(1);
            LocalPlatform.Current.Cloud.Steering.SwitchTo(first);
            stage.Find<CloudIdentityLoginMessagePopup>().OnPressedContinue();
            stage.Studio.Seconds(2);
        }
        FacebookManager.Instance!.Logout();
    }

    static void SignIn(ScreenStage stage, string name)
    {
        if (MenuNavigation.Instance is null) stage.Start();
        FacebookManager.Instance!.LoginDefaultPermissions();
        stage.Studio.Seconds(0.2f);
        TestAccounts.Choose(name);
        stage.Studio.Seconds(1);
    }
}
