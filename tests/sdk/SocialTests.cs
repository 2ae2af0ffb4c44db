using Blueline.Platform;
using Blueline.Tools;
using Nimbar.Cloud;
using Nimbar.Social;
using Nimbar.Social.Services;
using Nimbar.Types;
using static Nimbar.Social.Services.SocialService;
using ServiceType = Nimbar.Social.Services.SocialService.ServiceType;

namespace Blueline.Tests;

public class SocialTests : WorldTest
{
    readonly List<string> heard = [];

    public SocialTests() => Start();

    static ScoresService Scores => SocialServices.PrimaryScoresService!;
    static ScoresService.Leaderboard Rating => Scores.GetLeaderboard(SocialInterface.kLeaderboardsRating);
    static Users Users => Composition.Platform.Machine.Users;

    [Fact]
    public void ASignInTakesAFrameAndEveryKindOfServiceHearsOfIt()
    {
        Events.OnAuthenticationStatusChange.Add(this, (service, status) => heard.Add($"{service.GetType().Name} {status}"));
        Scores.Authenticate(userInitiated: false);
        Assert.Equal(AuthenticationStatus.Authenticating, Scores.AuthenticationState);
        Assert.Null(Scores.DisplayName);

        Frames();
        Assert.Equal(Users.GuestName, Scores.DisplayName);
        Assert.Equal(["ChallengeService", "FriendsService", "PostingService", "ScoresService"],
            heard.Select(line => line.Replace(" Authenticated", "")));
        Assert.Null(SocialServices.PrimaryFriendsService);
        Assert.Null(SocialServices.GetScoresService(ServiceType.Facebook));
    }

    [Fact]
    public void SignInAndAchievementsOutlastARestartAndSoDoesSigningOut()
    {
        using var folder = new TemporaryFolder();
        Start(folder);
        Scores.Authenticate(userInitiated: false);
        Scores.GetAchievement(SocialInterface.kAchievementWin).CompleteAchievement();
        Frames();

        Start(folder);
        Assert.True(Scores.IsAuthenticated);
        Assert.True(Scores.GetAchievement(SocialInterface.kAchievementWin).IsComplete);
        Scores.Unauthenticate();
        Scores.GetAchievement(SocialInterface.k5Star).CompleteAchievement();
        Rating.SetScore(70, context: 0);
        Assert.Equal((0, 0), (Scores.GetAchievement(SocialInterface.k5Star).PercentProgress, Rating.Score));

        Start(folder);
        foreach (bool asked in (bool[])[false, true])
        {
            Scores.Authenticate(userInitiated: asked);
            Frames();
            Assert.Equal(asked, Scores.IsAuthenticated);
        }
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void AnOldSignOutForAllStaysWithAPlayerWhoIsAloneAndWithNobodyAmongSeveral(bool several)
    {
        using var folder = new TemporaryFolder();
        Start(folder);
        if (several) Users.SwitchTo(Users.Add("Robin"));
        Composition.Platform.Machine.Store.Write(owner: "", "sign-in", """{"IsSignedIn":false}"""u8.ToArray());
        for (int start = 0; start < 2; start++)
        {
            Start(folder);
            Scores.Authenticate(userInitiated: false);
            Frames();
            Assert.Equal(several, Scores.IsAuthenticated);
        }
        Users.SwitchTo(Users.Add("Ada"));
        Assert.True(Scores.IsAuthenticated);
    }

    [Fact]
    public void WhoSignsOutDoesSoForHimselfAlone()
    {
        Scores.Authenticate(userInitiated: false);
        Frames();
        Scores.Unauthenticate();
        var first = Users.Current;
        Users.SwitchTo(Users.Add("Ada"));
        Scores.GetAchievement(SocialInterface.kAchievementWin).CompleteAchievement();
        Assert.Equal((true, true), (Scores.IsAuthenticated, Scores.GetAchievement(SocialInterface.kAchievementWin).IsComplete));

        Users.SwitchTo(first);
        Scores.Authenticate(userInitiated: false);
        Frames();
        Assert.False(Scores.IsAuthenticated);
    }

    [Fact]
    public void AnAchievementOnlyAdvancesAndIsEachUsersOwn()
    {
        var achievement = Scores.GetAchievement(SocialInterface.kAchievementHatTrick);
        ScoresService.Achievement.Events.OnProgressChange.Add(this, (which, percent) => heard.Add($"{percent}"));
        achievement.OnComplete.Add(this, () => heard.Add("complete"));
        foreach (int percent in (int[])[40, 20, 40, 250, 100]) achievement.PercentProgress = percent;
        Scores.GetAchievement("unheard of").CompleteAchievement();
        Frames();
        Assert.Equal(["40", "100", "complete"], heard);

        Users.SwitchTo(Users.Add("Robin"));
        Assert.Equal(0, achievement.PercentProgress);
    }

    [Fact]
    public void TheScoreTableRanksEveryUsersBest()
    {
        PlayAs(("Ada", 70), ("Bo", 90), ("Cy", 70), ("Di", 50));
        Rating.SetScore(10, context: 7);
        Assert.Equal((50, 4, 0L), (Rating.Score, Rating.Rank, Rating.Context));

        Rating.RequestScoreTable(1, 2,
            table => heard.AddRange(table!.Select(row => $"{row!.Rank} {row.PlayerName} {row.Score}")));
        Scores.GetLeaderboard("unheard of").RequestScoreTable(0, 5, table => heard.Add(table is null ? "none" : "some"));
        Frames();
        Assert.Equal(["2 Ada 70", "2 Cy 70", "none"], heard);
    }

    [Fact]
    public void TheServicesScreenShowsMedalsAndKeepsThePlayerOnTheList()
    {
        PlayAs([.. Enumerable.Range(0, 9).Select(turn => ($"Player {turn}", 90 - turn))]);
        Scores.GetAchievement(SocialInterface.k5Star).CompleteAchievement();
        Scores.Authenticate(userInitiated: true);
        Scores.DisplayAchievements();
        Scores.DisplayLeaderboards();
        Frames(3);

        var screen = Assert.Single(World.FindAll<TrophyScreen>());
        Assert.Equal(SocialInterface.k5Star, screen.Medals.Single(medal => medal.Earned.ActiveSelf).Achievement);
        var places = screen.Owner.Below<RatingBoard>()!.Places;
        Assert.Equal("Player 0", places[0].Name.Value);
        var own = places.Single(place => place.OwnMark.ActiveSelf);
        Assert.Equal(("9", "Player 8", "82"), (own.Rank.Value, own.Name.Value, own.Score.Value));

        screen.Close.Click();
        Frames();
        Assert.True(screen.IsDestroyed);
    }

    [Fact]
    public void TheOtherUsersAreFriendsWithPicturesOfTheirOwn()
    {
        var robin = Users.Add("Robin");
        var service = SocialServices.GetFriendsService(ServiceType.Local)!;
        var friend = Assert.Single(service.Friends);
        Assert.Same(Assert.Single(FriendsService.BaseFriends), friend.BaseFriend);
        Assert.Same(friend.BaseFriend[ServiceType.Local], Assert.Single(friend.BaseFriend.Mappings));
        Assert.Equal((robin.Id, "Robin"), (friend.UserID, friend.Name));

        Sprite? delivered = null;
        friend.RequestProfileImage(20, 30, sprite => delivered = sprite);
        Frames();
        Assert.Equal($"{robin.Id}-20x30", delivered!.Name);
        Assert.Same(delivered, friend.GetProfileImage(20, 30));
        Assert.Equal(byte.MaxValue, delivered.Texture.Pixels[^1]);
        Assert.NotEqual(delivered.Texture.Pixels, service.GetMyProfileImage(20, 30)!.Texture.Pixels);
        Assert.Null(service.GetMyProfileImage(0, 0));
    }

    [Fact]
    public void AfterAnAccountSwitchTheLastUserIsAFriendAndOldPicturesAreForgotten()
    {
        var service = SocialServices.GetFriendsService(ServiceType.Local)!;
        var oldPicture = service.GetMyProfileImage(8, 8)!;
        var summary = new NBKeyedDataBlob();
        summary.PutItem("wins", 12);
        CloudServices.SummaryStatus = summary;

        Composition.Platform.Cloud.Steering.SwitchTo(Users.Add("Robin"));
        Frames(2);
        Assert.Equal(12, Assert.Single(service.Friends).SummaryStatus!.GetItem("wins", 0));
        Assert.NotSame(oldPicture, service.GetMyProfileImage(8, 8));
    }

    [Fact]
    public void PostsAndInvitationsGoIntoAJournal()
    {
        SocialServices.GetPostingService(ServiceType.Local)!.Publish("Champions", null, null, null, "We won");
        SocialServices.GetChallengeService(ServiceType.Local)!.SendInviteToFriends("Beat that", "Rematch");
        Assert.Equal(["Guest posts: Champions | We won", "Guest invites: Rematch | Beat that"],
            Composition.Platform.Social.Posts.Journal.Lines.Select(line => line.Text));
    }

    static void PlayAs(params (string Name, int Rating)[] players)
    {
        foreach (var (name, rating) in players)
        {
            Users.SwitchTo(Users.Add(name));
            Rating.SetScore(rating, context: 0);
        }
    }

    void Start(TemporaryFolder? folder = null)
    {
        Restart(dataFolder: folder?.Path);
        Catalog.Register();
    }
}
