using System.Net;
using System.Net.Sockets;
using System.Text;
using Blueline.Platform;
using Nimbar.Analytics;
using Nimbar.Cloud.CloudSaveData;
using static ZazovaZido.GDPRConsentController;

namespace Blueline.Tests;

public class AdvertTests
{
    const string Energy = AdvertContent.EnergyPlacement, Interstitial = MatchLoader.kInterstitialPlacementName;

    public AdvertTests() => Play.NewWorld(seed: 1);

    static AdvertisementController Adverts => AdvertisementController.Instance!;
    static GDPRConsentController Consent => GDPRConsentController.Instance!;
    static ClientSideMetricsController Usage => ClientSideMetricsController.Instance!;
    static LocalAdNetwork Network => World.Find<LocalAdNetwork>()!;
    static Users Users => Composition.Platform.Machine.Users;
    static long Balance => EnergyController.Instance!.Currency.Balance;

    static void ChangeTo(User user)
    {
        Composition.Platform.Cloud.Steering.SwitchTo(user);
        Seconds(1);
    }

    static void Seconds(float seconds)
    {
        for (int frame = 0; frame < seconds * 20; frame++) World.Current.Step(0.05f);
    }

    static void Agree()
    {
        Consent.Answer(consentGiven: true);
        Seconds(1);
    }

    static bool Watch(string placement, float progress = 0)
    {
        bool began = Adverts.ShowAdIfDue(placement, progress, "Test", allowConsentPrompt: false);
        Seconds(AdvertSpot.Seconds + 1);
        return began;
    }

    [Theory]
    [InlineData("watched", true)]
    [InlineData("closed", false)]
    [InlineData("broken", false)]
    public void OnlyAnAdvertSeenToItsEndPaysAndTheNextIsReadyEitherWay(string fate, bool pays)
    {
        Agree();
        List<bool> completed = [];
        AdProvider.RewardedAdShowCompleted.Add(this, completed.Add);
        Network.FailsToShow = fate == "broken";
        long before = Balance;
        Assert.True(Adverts.ShowAdIfDue(Energy, 0, "Test", allowConsentPrompt: false));
        Seconds(1);
        if (fate == "closed") Hands.Tap(Key.Escape);
        Seconds(5);

        Assert.Equal([pays], completed);
        Assert.Equal(before + (pays ? 3 : 0), Balance);
        Assert.True(Adverts.ShouldShowAd("FreeRewardShortTerm", 0, allowConsentPrompt: false));
    }

    [Fact]
    public void AnEmptyNetworkIsAskedAgainAfterAPause()
    {
        Network.LoadError = AdProviderAdMob.kErrorReasonNoFill;
        Agree();
        Network.LoadError = null;
        Assert.False(Watch(Energy));
        Assert.False(Watch(Energy));
        Assert.True(Watch(Energy));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(6)]
    public void ADayAllowsExactlyItsLimit(int limit)
    {
        Agree();
        var limiter = Adverts.Placement(Energy)!.RewardedAdWatchLimiter!;
        limiter.DailyWatchLimit = limit;
        limiter.MinSecondsBetweenWatches = 0;
        Assert.Equal(limit, Enumerable.Range(0, 8).Count(_ => Watch(Energy)));
        Assert.True(Adverts.HasReachedAdWatchLimit(Energy));
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromDays(1));
        Assert.True(Watch(Energy));
    }

    [Fact]
    public void APauseEndsOnTimeEvenIfItBeganByAClockThatIsAhead()
    {
        Agree();
        Watch(Energy);
        var record = DataObjectManager.GetOrCreateFullyManagedDataObject<AdvertisementWatchLimiterData>(
            $"{AdWatchLimiterRewarded.kPersistentFileNamePrefix}_{Energy}", this)!;
        record.TimeLastAdWatched += TimeSpan.FromHours(1).TotalSeconds;
        Assert.InRange(Adverts.SecondsUntilAdCanBeShown(Energy), 290, 300);
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromSeconds(301));
        Assert.True(Watch(Energy));
    }

    [Fact]
    public void TheSecondPickComesBackWithEachMatchOfEachPlayerEvenWithoutStatistics()
    {
        const string SecondPick = ArcadeRewardSelect.kAdvertisementPlacementName;
        Agree();
        UserSettingsAccessor.SendStats = false;
        Assert.Equal((true, false), (Watch(SecondPick), Watch(SecondPick)));
        Metrics.EndGame(1, 0, didSucceed: true, didQuit: false, endOptions: null);
        Assert.True(Watch(SecondPick));

        ChangeTo(Users.Add("Second"));
        Metrics.EndGame(1, 0, didSucceed: true, didQuit: false, endOptions: null);
        Assert.True(Watch(SecondPick));
    }

    [Fact]
    public void InterstitialsSpareANewcomerKeepTheirDistanceAndStopForTheDay()
    {
        Agree();
        Usage.DebugSetGameUsageTime(1000);
        Assert.Equal((false, true, false), (Watch(Interstitial, 13), Watch(Interstitial, 14), Watch(Interstitial, 14)));
        Usage.DebugSetGameUsageTime(2000);
        Assert.True(Watch(Interstitial, 14));
        Usage.DebugSetGameUsageTime(9000);
        Assert.False(Watch(Interstitial, 14));
    }

    [Theory]
    [InlineData("Yes", true)]
    [InlineData("No", false)]
    public void TheFirstAdvertAsksForConsentAndStatisticsFollowTheAnswer(string answer, bool given)
    {
        Assert.False(Watch(Energy));
        Assert.True(Adverts.ShowAdIfDue(Energy, 0, "Test", allowConsentPrompt: true));
        Seconds(1);
        Hands.Click(answer);
        Seconds(2.5f);
        Assert.Equal((true, given, given), (Adverts.IsAdShowing, Beaconry.Enabled, Network.LastRequested!.IsPersonalised));
        Assert.False(Consent.NeedToPromptForConsent());
    }

    [Theory]
    [InlineData("Yes", true)]
    [InlineData("No", false)]
    public void ALookAtOnesConsentTellsTheAnswerAndChangesNothing(string answer, bool given)
    {
        Consent.Answer(given);
        foreach (var key in (Key[])[Key.Escape, Key.Enter])
        {
            Consent.ShowPromptForConsent();
            Seconds(0.5f);
            Hands.Tap(key);
            Seconds(0.5f);
            Assert.Contains($"Your answer so far: {answer}", Hands.Shown);
            Hands.Tap(key);
            Seconds(0.5f);
            Assert.Equal((false, given), (Consent.IsPromptActive(), Consent.CurrentConsentStatus == ConsentStatus.kGiven));
        }
    }

    [Fact]
    public void ConsentIsEachPlayersOwn()
    {
        var first = Users.Current;
        Agree();
        Assert.Equal((true, true), (Beaconry.Enabled, Network.LastRequested!.IsPersonalised));

        ChangeTo(Users.Add("Second"));
        Assert.Equal((false, false), (Beaconry.Enabled, Network.LastRequested.IsPersonalised));
        Assert.True(Consent.NeedToPromptForConsent());

        ChangeTo(first);
        Assert.Equal((true, true), (Beaconry.Enabled, Network.LastRequested.IsPersonalised));
    }

    [Theory]
    [InlineData("""{"Success": true, "is_eu": true}""", InEUStatus.kInEU, null)]
    [InlineData("""{"Success": true, "is_eu": false}""", InEUStatus.kNotInEU, ConsentStatus.kNotRequired)]
    [InlineData("""{"Success": false}""", InEUStatus.kUnknown, null)]
    [InlineData("<html>", InEUStatus.kUnknown, null)]
    public void TheLookupFindsWhereThePlayerIsWithoutLoggingItsKey(string reply, InEUStatus where, ConsentStatus? status)
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        List<string> log = [];
        World.Current.Strict = false;
        World.Current.OnLogged.Add(this, line => log.Add(line.Text));
        Consent.LocationService = $"http://{server.LocalEndpoint}";
        Consent.AccessKey = "secret";
        World.Current.Step();

        using (var client = server.AcceptTcpClient())
        {
            Assert.StartsWith("GET /csuserlocation?access_key=secret&data=is_eu ",
                new StreamReader(client.GetStream()).ReadLine());
            string response = $"HTTP/1.1 200 OK\r\nContent-Length: {reply.Length}\r\n\r\n{reply}";
            client.GetStream().Write(Encoding.ASCII.GetBytes(response));
            Assert.True(SpinWait.SpinUntil(Stepped, TimeSpan.FromSeconds(30)));
        }
        Seconds(0.2f);
        Assert.Equal((where, status), (Consent.InEU, Consent.CurrentConsentStatus));
        Assert.DoesNotContain(log, line => line.Contains("secret"));

        static bool Stepped()
        {
            World.Current.Step();
            return !Consent.IsLookingUp;
        }
    }
}
