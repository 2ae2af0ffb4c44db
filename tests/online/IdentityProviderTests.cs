using Blueline.Tools;
using Nimbar.Identity;
using static Nimbar.Cloud.CloudServices;
using static ZazovaZido.AppleSignInManager;
using Provider = Blueline.Platform.Cloud.IdentityProvider;
using TestAccounts = Nimbar.Identity.TestAccounts;

namespace Blueline.Tests;

public sealed class IdentityProviderTests
{
    const string Ann = "Ann Lee", Ben = "Ben";

    static FacebookManager Facebook => FacebookManager.Instance!;
    static AppleSignInManager Apple => AppleSignInManager.Instance;
    static Platform.Cloud.CloudSteering Cloud => Composition.Platform.Cloud.Steering;
    static bool IsAsking => World.Find<TestAccountDialog>()!.Panel.ActiveSelf;

    static void Choose(string name)
    {
        Front.Settle();
        Assert.True(IsAsking);
        TestAccounts.Choose(name);
        Front.Settle();
    }

    static void LogIntoFacebook(string name)
    {
        Facebook.LoginDefaultPermissions();
        Choose(name);
    }

    [Fact]
    public void AnAccountIsNamedByTypingAndEnterAloneAlsoWhereOthersAreKnown()
    {
        Front.Start();
        foreach (string name in (string[])[Ann, Ben])
        {
            Facebook.LoginDefaultPermissions();
            Front.Settle();
            Input.Feed.Type(name);
            World.Current.Step();
            Hands.Tap(Key.Enter);
            Front.Settle();
            Assert.Equal((false, name), (IsAsking, Facebook.UserInfo.FullName));
            Facebook.Logout();
        }
    }

    [Fact]
    public void APictureGoesToTheAccountOfItsOwner()
    {
        Front.Start();
        var owners = new HashSet<string>();
        ProfilePictureCache.ProfilePictureUpdatedEvent.Add(owners, (user, _) => owners.Add(user));
        LogIntoFacebook(Ann);
        Assert.Equal((Ann, "Ann", "Lee"), (Facebook.UserInfo.FullName, Facebook.UserInfo.FirstName, Facebook.UserInfo.LastName));
        string ann = CurrentUserID!;
        Assert.Equal([ann], owners);
        Assert.Equal(new(128, 128), ProfilePictureCache.Instance!.GetMyProfilePicture()!.Size);
        Assert.False(Facebook.LoginDefaultPermissions());

        Facebook.Logout();
        LogIntoFacebook(Ben);
        Facebook.RefreshProfilePicture();
        Front.Settle();
        Assert.Equal([ann], owners);
        Front.Find<CloudIdentityLoginSwitchAccount>().OnPressedSwitchAccount();
        Front.Settle();
        Assert.Equal([ann, CurrentUserID!], owners);
        Assert.NotEqual(ann, CurrentUserID);
    }

    [Theory]
    [InlineData("<html>502</html>")]
    [InlineData("[]")]
    [InlineData("""{ "data": {}, "data": {} }""")]
    [InlineData("""{ "\ud800": {} }""")]
    [InlineData("""{ "data": 7 }""")]
    [InlineData("""{ "data": { "url": "\ud800" } }""")]
    [InlineData("""{ "data": { "url": "data:image/png;base64,?" } }""")]
    [InlineData("""{ "data": { "url": "data:image/png;base64,aGVsbG8=" } }""")]
    [InlineData("""{ "data": { "url": "no address" } }""")]
    public void ADamagedAnswerIsNoPictureAndNoHarm(string answer)
    {
        Front.Start();
        var usual = FacebookClient.Current.Server;
        FacebookClient.Current.Server = path => path.StartsWith("/me/picture") ? answer : usual(path);
        LogIntoFacebook(Ann);
        Assert.Equal((true, false), (Facebook.IsLoggedIn, Facebook.UserPictureValid));
    }

    [Theory]
    [InlineData("""{ "id": "ID" }""", true)]
    [InlineData("""{ "id": "somebody else", "name": "Ann Lee" }""", false)]
    [InlineData("<html>502</html>", false)]
    public void APlayerIsWhoHisOwnProfileSaysAndMayHaveNoName(string answer, bool isHis)
    {
        Front.Start();
        var provider = FacebookClient.Current;
        var usual = provider.Server;
        provider.Server = path => path.StartsWith("/me?") ? answer.Replace("ID", provider.Token!.UserID) : usual(path);
        LogIntoFacebook(Ann);
        Assert.Equal((isHis, null, false, null),
            (Facebook.UserInfoValid, Facebook.UserInfo.FullName, IdentityLoginInProgress, Front.PopupName));
    }

    [Fact]
    public void WhoeverWasSignedInStillIsAfterARestart()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        LogIntoFacebook(Ann);
        Apple.StartUserInitiatedLogin();
        Choose(Ben);
        string? player = CurrentUserID;

        Nimbar.PluginInterface.EnsureDestroy();
        Front.Start(dataFolder: folder.Path);
        Front.Settle();
        Assert.Equal((Ann, State.LoggedIn), (Facebook.UserInfo.FullName, Apple.CurrentState));
        Assert.Equal((player, false), (CurrentUserID, IdentityLoginInProgress));
        Nimbar.PluginInterface.EnsureDestroy();
    }

    [Fact]
    public void AfterAForcedLogoutTheSameAccountComesBackWithoutAQuestionUnlessItWasWithdrawn()
    {
        Front.Start();
        Assert.Equal(State.NotLoggedIn, Apple.CurrentState);
        Apple.StartUserInitiatedLogin();
        Assert.Equal(State.LoginInProgress, Apple.CurrentState);
        Choose(Ann);
        string? account = Apple.CurrentUserID;
        Assert.Equal((State.LoggedIn, Ann), (Apple.CurrentState, Apple.CurrentUserName));

        Cloud.ForceLogout(Provider.Apple);
        Front.Settle();
        Assert.Equal((State.NotLoggedIn, account), (Apple.CurrentState, Apple.CurrentUserID));
        Apple.StartUserInitiatedLogin();
        Front.Settle();
        Assert.Equal((false, State.LoggedIn, false), (IsAsking, Apple.CurrentState, Apple.LoginIgnored));
        Assert.Equal((SyncStatus.Synchronised, null), (SynchroniseStatus, Front.PopupName));

        Cloud.ForceLogout(Provider.Apple);
        Front.Settle();
        Composition.Platform.Cloud.TestAccounts.SignOut(Provider.Apple);
        Apple.StartUserInitiatedLogin();
        Front.Settle();
        Assert.True(IsAsking);
        Hands.Tap(Key.Escape);
        Front.Settle();
        Assert.Equal((State.NotLoggedIn, null), (Apple.CurrentState, Apple.CurrentUserID));
    }

    [Fact]
    public void AnAccountThatIsWithdrawnIsForgotten()
    {
        Front.Start();
        Apple.StartUserInitiatedLogin();
        Choose(Ann);
        Cloud.RevokeTestAccount(Provider.Apple);
        Front.Settle();
        Assert.Equal((State.NotLoggedIn, null, null), (Apple.CurrentState, Apple.CurrentUserID, Apple.CurrentUserName));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTestLoginNeedsDebugAccess(bool granted)
    {
        Play.NewWorld();
        Composition.Platform.Cloud.HasDebugAccess = granted;
        FrontEndScripts.Start(condition => Play.Until(condition, within: 10, "the menus to settle"));
        SROptions.Current.ShowTestLogin();
        Front.Settle();
        Assert.Equal(granted ? "IdentityTestLogin" : null, Front.PopupName);
        if (!granted)
        {
            SignalIdentityProviderLogin(IdentityProvider.Facebook, CloudIdentityLoginController.FacebookTestAccount1ID, "Mallory");
            Front.Settle();
            Assert.Equal("IdentityLoginFailed", Front.PopupName);
            return;
        }

        var controller = Front.Find<CloudIdentityLoginController>();
        Hands.Click("FACEBOOK 1");
        Front.Settle();
        Assert.Equal((null, true), (Front.PopupName, controller.FacebookTestAccount1LoggedIn));

        SROptions.Current.ShowTestLogin();
        Hands.Click("FACEBOOK 1");
        Hands.Click("FACEBOOK 2");
        Front.Settle();
        Assert.Equal("IdentitySwitchAccount", Front.PopupName);
        Assert.Equal((false, true), (controller.FacebookTestAccount1LoggedIn, controller.FacebookTestAccount2LoggedIn));
        Front.Find<CloudIdentityLoginSwitchAccount>().OnPressedCancel();
        Front.Settle();
        Assert.Equal((null, false), (Front.PopupName, controller.FacebookTestAccount2LoggedIn));
    }
}
