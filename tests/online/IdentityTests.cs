using Blueline.Platform;
using Blueline.Tools;
using Nimbar.Economy;
using static Nimbar.Cloud.CloudServices;
using LoginError = Blueline.Platform.Cloud.LoginError;
using TestAccounts = Nimbar.Identity.TestAccounts;

namespace Blueline.Tests;

public sealed class IdentityTests
{
    const string Ann = "Ann", Ben = "Ben Carter";

    /// <summary>What a player would miss, or wonder at, if it were another's.</summary>
    sealed record Game(
        string? Club, long Cash, int Matches, string Characters, int Tier, int Wins, int Stars, bool Sound, int Chosen,
        bool PackIsDue, bool WasInLeague, bool WasInvited)
    {
        public static Game Now => new(
            Team.GetFranchise().Data.TeamInfo.TeamName, CurrencyCollection.GetCurrency(CurrencyNames.Cash).Balance,
            UserStatsAccessor.MatchesCompleted,
            string.Join(' ', Collection.CollectionPlayers.Select(character => character.ArcadeAttributes.Level)),
            Collection.ActiveGameMode!.Data.Tier, FranchiseLeague.Active?.GetLeague(0)?.LeagueRows.Sum(row => row.Wins) ?? 0,
            SeasonPassController.Instance!.CurrentSeasonProgressData!.RewardStarsEarned, !MixerController.Instance!.Muted,
            Collection.SelectedPlayerID, RewardPackAwardsManager.Instance!.AwardPackDueForWinningMatch,
            MatchLoader.Instance!.WasLeagueMatch, UserStatsAccessor.SeenFacebookPopup);
    }

    static FranchiseTeamManager Team => FranchiseTeamManager.Instance!;
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static FacebookManager Facebook => FacebookManager.Instance!;
    static Steering Machine => Composition.Platform.Machine.Steering;
    static Platform.Cloud.CloudSteering Cloud => Composition.Platform.Cloud.Steering;
    static SceneObject PleaseWait => Front.Find<CloudIdentityLoginPleaseWait>().Owner;

    static void SignIn(string name)
    {
        Facebook.LoginDefaultPermissions();
        Front.Settle();
        TestAccounts.Choose(name);
        Front.Settle();
    }

    /// <summary>Signs in as another player and agrees to leave this one's game.</summary>
    static void ChangeTo(string name)
    {
        Facebook.Logout();
        Assert.DoesNotContain(Localisation.Get("Identity/PlayingAs").Replace("{NAME}", ""), CloudIdentityLoginPopup.WhoPlays);
        SignIn(name);
        Assert.Equal("IdentitySwitchAccount", Front.PopupName);
        Assert.DoesNotContain(name, CloudIdentityLoginPopup.WhoPlays);
        Hands.Click(Localisation.Get("Identity/Switch"));
        Front.Settle();
        Assert.Contains(name, CloudIdentityLoginPopup.WhoPlays);
        Assert.Equal("IdentityAccountSwitched", Front.PopupName);
    }

    static string? OfferedName()
    {
        var club = new FranchiseTeamInfo();
        club.SelectRandomTeamName();
        return club.TeamName;
    }

    static void PlayOn()
    {
        Collection.GetPlayerCurrency(Collection.CollectionPlayers[^1].PlayerId)!.AwardCurrency(5, applyMultiplier: false);
        CurrencyCollection.GetCurrency(CurrencyNames.Cash).AwardCurrency(777, applyMultiplier: false);
        for (int match = 0; match < 3; match++) UserStatsAccessor.MatchCompleted(won: true);
        Collection.ActiveGameMode!.GenerateProgressionTree();
        Collection.ActiveGameMode.Data.Tier = 2;
        Collection.ActiveGameMode.Save();
        SeasonPassController.Instance!.AddRewardStars(9);
        LeagueScripts.BeginSeasonAt(0);
        LeagueScripts.Enter("W");
        UserSettingsAccessor.SoundOn = false;
        MixerController.Instance!.Muted = true;
        RewardPackAwardsManager.Instance!.AwardPackDueForWinningMatch = true;
        Collection.SelectedPlayerID = 3;
    }

    [Fact]
    public void TwoPlayersShareTheComputerAndNothingOfOneReachesTheOther()
    {
        Front.Start();
        var fresh = Game.Now;
        PlayOn();
        Front.Settle(2);
        var played = Game.Now;
        SignIn(Ann);
        Assert.Equal((null, played), (Front.PopupName, Game.Now));

        ChangeTo(Ben);
        Assert.Equal(fresh with { Club = null, WasInvited = false }, Game.Now);
        Assert.DoesNotContain(played.Club, Hands.Shown);
        Assert.DoesNotContain(played.Club, Enumerable.Range(0, 60).Select(_ => OfferedName()));
        FrontEndScripts.FoundClub();
        string? benjaminsClub = Team.GetFranchise().Data.TeamInfo.TeamName;
        Hands.Click(Localisation.Get("Identity/Continue"));
        Front.Settle();
        Assert.Equal((MenuNames.Hub, true), (Front.MenuName, Hands.Shown.Contains(benjaminsClub!)));

        ChangeTo(Ann);
        Assert.Equal(played with { Chosen = fresh.Chosen }, Game.Now);
        Assert.Contains(played.Club, Hands.Shown);
    }

    [Fact]
    public void TheHubsCupShowsTheBestTeamsByTheNamesOfTheirClubs()
    {
        Front.Start();
        Front.Open(MenuNames.TeamSelect);
        Front.Open<EditTeamInfo>().TeamName.Value = "Cold Feet";
        Hands.Tap(Key.Escape);
        Front.Settle();
        MenuNavigation.GoHome();
        Front.Settle();

        Front.Find<CurrencyOverlay>().GooglePlayButton!.Get<Button>()!.Click();
        Front.Settle();
        Assert.Contains("Cold Feet", World.Find<TrophyScreen>()!.Owner.AllBelow<Text>().Select(text => text.Value));
    }

    [Fact]
    public void AnotherPlayersGameBeginsWithTheTutorialMatch()
    {
        Front.Start();
        SignIn(Ann);
        ChangeTo(Ben);
        Hands.Click(Localisation.Get("Identity/Continue"));
        Assert.Equal(MatchLoader.Instance!.TutorialHomeTeam.TeamName, Front.AwaitMatch().HumanTeam!.teamData.TeamName);
    }

    /// <summary>Ben begins and leaves. Ann, who starts the game next, is back in hers from his unnamed club.</summary>
    [Fact]
    public void WhoeverFindsANewcomersGameGoesBackToHisOwnWithOnePress()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        SignIn(Ann);
        string? ann = CurrentUserID, club = Team.GetFranchise().Data.TeamInfo.TeamName;
        ChangeTo(Ben);
        string? ben = CurrentUserID;

        Front.Start(newcomer: true, dataFolder: folder.Path);
        Front.Settle();
        Assert.Equal((MenuNames.ClubEditor, ben), (Front.MenuName, CurrentUserID));
        Assert.DoesNotContain(club, Enumerable.Range(0, 60).Select(_ => OfferedName()));
        Hands.Tap(Key.Up, Key.Up, Key.Up, Key.Up, Key.Up, Key.Up, Key.Enter);
        Front.Settle(1);
        Assert.Equal((MenuNames.Hub, ann, null), (Front.MenuName, CurrentUserID, Front.PopupName));
        Assert.Equal((MenuNavigation.FlowType.None, true), (MenuNavigation.Flow, Hands.Shown.Contains(club!)));

        // His lessons wait for Ben.
        ChangeTo(Ben);
        Hands.Click(Localisation.Get("Identity/Continue"));
        Assert.Equal(MatchLoader.Instance!.TutorialHomeTeam.TeamName, Front.AwaitMatch().HumanTeam!.teamData.TeamName);
        Assert.Equal(ben, CurrentUserID);
    }

    /// <summary>As the game starts, the cloud looks into who is signed in, and the hub offers nothing meanwhile.</summary>
    [Fact]
    public void TheCardsOfWhoIsSignedInComeUpAsSoonAsTheGameHasStarted()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        SignIn(Ann);
        CollectionScripts.WinFirstMatch();

        Front.Start(dataFolder: folder.Path);
        Front.Settle(0.1f);
        Assert.Equal(MenuNames.RewardSelect, Front.MenuName);
    }

    [Theory]
    [InlineData(MenuNames.Hub, "IdentitySignIn")]
    [InlineData(MenuNames.FranchiseHub, "ClubSignIn")]
    public void EachHubInvitesAGuestOnceHeHasPlayedThreeMatches(string hub, string invitation)
    {
        Front.Start();
        for (int match = 0; match < 3; match++) UserStatsAccessor.MatchCompleted(won: false);
        Front.Open(hub);
        Front.Settle(2);
        Assert.Null(Front.PopupName);

        UserStatsAccessor.SeenFacebookPopup = false;
        Front.Settle(2);
        Assert.Equal(invitation, Front.PopupName);
        Hands.Tap(Key.Enter);
        Front.Settle(2);
        Assert.Null(Front.PopupName);
    }

    [Fact]
    public void WhoeverAsksToSignInStandsOnItAndGetsOutOfAnEmptyNameByTheSameKey()
    {
        Front.Start();
        Front.Open("Settings");
        Hands.Click(Localisation.Get("Settings/Account"));
        Hands.Click(Localisation.Get("Settings/Players"));
        Front.Settle();
        Hands.Tap(Key.Enter);
        Front.Settle();
        var cancel = World.Find<TestAccountDialog>()!.Cancel;
        Assert.True(cancel.IsUsable);
        Hands.Tap(Key.Enter, Key.Enter, Key.Enter);
        Assert.False(cancel.IsUsable);
    }

    /// <summary>Ben, who has an account but no game, signs in while Ann's is played, and something comes in between.</summary>
    [Theory]
    [InlineData("dialog cancelled", null)]
    [InlineData("provider unreachable", null)]
    [InlineData("account changed during the dialog", null)]
    [InlineData("check fails", "IdentityLoginFailed")]
    [InlineData("account changed during the check", "IdentityAccountSwitched")]
    [InlineData("change declined", null)]
    [InlineData("change declined with the back key", null)]
    [InlineData("change fails", "IdentityLoginFailed")]
    public void ALoginThatDoesNotEndWellChangesNothing(string mishap, string? message)
    {
        Front.Start();
        SignIn(Ann);
        string? ann = CurrentUserID;
        var users = Composition.Platform.Machine.Users;
        Facebook.Logout();
        Facebook.LoginDefaultPermissions();
        Front.Settle();

        if (mishap == "provider unreachable") Machine.FailNext(Steered.Call);
        if (mishap == "check fails") Cloud.FailNextLogin(LoginError.Checking);
        if (mishap == "change fails") Cloud.FailNextLogin(LoginError.Switching);
        if (mishap == "account changed during the dialog") SwitchThereAndBack();
        if (mishap == "dialog cancelled") Hands.Tap(Key.Escape);
        else TestAccounts.Choose(Ben);
        if (mishap == "account changed during the check")
        {
            Play.Until(() => PleaseWait.ActiveSelf, within: 1);
            SwitchThereAndBack();
        }
        Front.Settle();
        if (mishap == "change declined") Hands.Click(Localisation.Get("Identity/Stay"));
        if (mishap == "change declined with the back key") Hands.Tap(Key.Escape);
        if (mishap == "change fails") Hands.Click(Localisation.Get("Identity/Switch"));
        Front.Settle();

        Assert.Equal(message, Front.PopupName);
        if (message is not null) Hands.Click(Localisation.Get("Identity/Continue"));
        Front.Settle();
        Assert.Equal((ann, null, false, false), (CurrentUserID, Front.PopupName, PleaseWait.ActiveSelf, IdentityLoginInProgress));
        Assert.Equal((SyncStatus.Synchronised, false), (SynchroniseStatus, Facebook.IsLoggedIn));

        // What went wrong once stands in nobody's way, and in no list.
        Assert.Equal([Ann], TestAccounts.NamesKnownTo(IdentityProvider.Facebook));
        ChangeTo(Ben);
        Assert.Equal((2, true), (users.All.Count(user => user.Name != "Robin"), ann != CurrentUserID));

        void SwitchThereAndBack()
        {
            var player = users.Current;
            Cloud.SwitchTo(users.Add("Robin"));
            Cloud.SwitchTo(player);
            World.Current.Step();
        }
    }
}
