using System.Text;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;
using static Nimbar.Cloud.CloudServices;
using Local = Blueline.Platform.Cloud;

namespace Blueline.Tests;

public sealed class LoginTests : CloudTest
{
    static readonly string[] Switch = ["user changed", "clear", "reload", "records", "reloaded", "switched", "finished"];

    public LoginTests()
    {
        Restart();
        IdentityLoginProcessingAllowed = true;
        Events.OnIdentityLoginStarted.Add(this, (_, id) => Heard.Add($"started {id}"));
        Events.OnIdentityLoginFinished.Add(this, (_, _) => Heard.Add("finished"));
        Events.OnIdentityLoginErrored.Add(this, (_, _, code) => Heard.Add($"{code}"));
        Events.OnIdentityForcedLogout.Add(this, (provider, id) => Heard.Add($"{provider} {id} out"));
        Events.OnAccountSwitchRequired.Add(this, (_, _) => Heard.Add("switch?"));
        Events.OnAccountSwitchCompleted.Add(this, (_, _) => Heard.Add("switched"));
        Events.OnUserIDChange.Add(this, (_, _) => Heard.Add("user changed"));
        Events.OnClearCloudCache.Add(this, () => Heard.Add("clear"));
        Events.OnCloudSaveReloadCompleted.Add(this, (_, _) => Heard.Add("reloaded"));
        Events.OnCloudSaveReloadAllData.Add(this, (_, user) => Heard.Add(user == CurrentUserID ? "reload" : "wrong user"));
        DataObjectManager.OnDataObjectsReloaded.Add(this, () => Heard.Add("records"));
        StartService();
    }

    static Currency Cash => CurrencyCollection.GetCurrency("Cash");

    static void Present(string identity)
    {
        Cloud.Logins.Vouch(Local.IdentityProvider.Apple, identity);
        SignalIdentityProviderLogin(IdentityProvider.Apple, identity, userName: identity.ToUpperInvariant());
    }

    /// <summary>Ada takes over the guest's account; Bob gets a new one and is left playing.</summary>
    void MakeAdaAndBob()
    {
        Present("ada");
        AssertHeard("started ada", "finished");
        Present("bob");
        AssertHeard("started bob", "switch?");
        Assert.True(AccountSwitchWillCreateNewUser);
        ConfirmOrCancelSwitchAccount(doSwitch: true);
        AssertHeard(Switch);
    }

    [Fact]
    public void AfterAConfirmedSwitchBalancesAndRecordsAreThatUsers()
    {
        long start = Cash.Balance;
        Cash.AwardCurrency(70, applyMultiplier: false);
        UserStatsAccessor.MatchCompleted(won: false);
        GamerName = "Rocket";
        MakeAdaAndBob();
        Assert.Equal((start, 0, ""), (Cash.Balance, UserStatsAccessor.MatchesCompleted, GamerName));

        Present("ada");
        AssertHeard("started ada", "switch?");
        var ada = AccountSwitchCloudUser;
        Assert.Equal(("ADA", "Rocket", 1, false),
            (ada.UserName, ada.GamerName, ada.TotalRetainedDays, AccountSwitchWillCreateNewUser));
        Assert.Equal(Nimbar.Device.Timing.CurrentTime, ada.LastActivityTime);
        ConfirmOrCancelSwitchAccount(doSwitch: true);
        AssertHeard(Switch);
        Assert.Equal((start + 70, 1, ada.UserID), (Cash.Balance, UserStatsAccessor.MatchesCompleted, CurrentUserID));
        Assert.True(Synchronised);
    }

    [Fact]
    public void ALoginWaitsUntilItIsAllowedAndACancelledSwitchChangesNothing()
    {
        MakeAdaAndBob();
        string? bob = CurrentUserID;
        IdentityLoginProcessingAllowed = false;
        Present("ada");
        AssertHeard();
        IdentityLoginProcessingAllowed = true;
        AssertHeard("started ada", "switch?");
        Assert.Equal((SyncStatus.IdentityLogin, "ada"), (SynchroniseStatus, IdentityLoginIdentityIDBeingProcessed));
        ConfirmOrCancelSwitchAccount(doSwitch: false);
        AssertHeard("finished", "Apple ada out");
        Assert.Equal((bob, false), (CurrentUserID, IdentityLoginInProgress));
    }

    [Fact]
    public void ABareIdentityOpensNoAccount()
    {
        MakeAdaAndBob();
        string? bob = CurrentUserID;
        SignalIdentityProviderLogin(IdentityProvider.Apple, "ada", "Mallory");
        AssertHeard("started ada", "CheckingConsequencesErrored");
        ConfirmOrCancelSwitchAccount(doSwitch: true);
        Assert.Equal((bob, true), (CurrentUserID, IdentityLoginErrorOccurred));
        DismissIdentityLoginError();
        AssertHeard("finished");
        Assert.Equal((false, true), (IdentityLoginErrorOccurred, Synchronised));
    }

    [Fact]
    public void EachStepOfALoginCanBeMadeToFail()
    {
        foreach (var error in new[] { Local.LoginError.Checking, Local.LoginError.Assigning })
        {
            Cloud.Steering.FailNextLogin(error);
            Present("ada");
            AssertHeard("started ada", $"{(IdentityLoginErrorCode)error}");
            DismissIdentityLoginError();
            AssertHeard("finished", "Apple ada out");
        }
        MakeAdaAndBob();
        Cloud.Steering.FailNextLogin(Local.LoginError.Switching);
        Present("ada");
        Frames(3);
        ConfirmOrCancelSwitchAccount(doSwitch: true);
        AssertHeard("started ada", "switch?", "SwitchingUserAccountErrored");
    }

    [Fact]
    public void AGuestLeftBehindCanBeGoneBackToWhichLogsTheOtherUserOut()
    {
        MakeAdaAndBob();
        Assert.False(OrphanedUserAccountExists);
        var guest = Machine.Users.Add("Guest");
        Assert.Equal(guest.Id, OrphanedUserAccountCloudUser.UserID);
        ServiceStart(withOrphanedAccount: true);
        AssertHeard([.. Switch, "Apple bob out"]);
        Assert.Equal((guest.Id, true), (CurrentUserID, Synchronised));
    }

    [Theory]
    [InlineData("users", "{")]
    [InlineData("users", """{"All":[{"Id":"a scratched one"}],"CurrentId":"a scratched one"}""")]
    [InlineData("users", """{"All":[null],"CurrentId":""}""")]
    [InlineData("identities", "{")]
    [InlineData("identities", """{"Owners":{"Apple":null}}""")]
    [InlineData("testAccounts", "{")]
    [InlineData("testAccounts", """{"Known":{"Apple":[null]}}""")]
    [InlineData("testAccounts", """{"Known":{"Apple":[{"ID":"a scratched one","Name":"Ann"}]}}""")]
    public void ADamagedListCostsNobodyHisGame(string list, string damaged)
    {
        RestartOnDisk();
        LogIn("Ann");
        long start = Cash.Balance;
        Cash.AwardCurrency(70, applyMultiplier: false);
        Become(Machine.Users.Add("Ben"));
        PassDays(1);
        Cash.AwardCurrency(5, applyMultiplier: false);
        Machine.Store.Write(owner: "", list, Encoding.UTF8.GetBytes(damaged));

        RestartOnDisk();
        Assert.Equal(start + 5, Cash.Balance);
        LogIn("Ann");
        Assert.Equal((start + 70, "Ann", 2), (Cash.Balance, Machine.Users.Current.Name, Machine.Users.All.Count));
    }

    [Fact]
    public void WhatIsEarnedInTheFrameOfASwitchIsStillTheOldUsers()
    {
        long start = Cash.Balance;
        var guest = Machine.Users.Current;
        Machine.Users.Add("Ada");
        ServiceStart(withOrphanedAccount: true);
        Cash.AwardCurrency(70, applyMultiplier: false);
        UserStatsAccessor.MatchCompleted(won: false);
        AssertHeard(Switch);
        Assert.Equal((start, 0), (Cash.Balance, UserStatsAccessor.MatchesCompleted));

        Become(guest);
        Assert.Equal((start + 70, 1), (Cash.Balance, UserStatsAccessor.MatchesCompleted));
    }
}
