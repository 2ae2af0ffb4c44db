using Blueline.Content;
using Blueline.Tools;
using Microsoft.Data.Sqlite;
using Local = Blueline.Platform.Cloud;

namespace Blueline.Tests;

public class StartupTests : WorldTest
{
    [Fact]
    public void ANewcomerFoundsHisClubByKeysAndFindsItAfterARestart()
    {
        using var folder = new TemporaryFolder();
        Front.Start(newcomer: true, dataFolder: folder.Path);
        Front.Settle();
        Assert.Equal(MenuNames.ClubEditor, Front.MenuName);
        var editor = Front.Find<EditTeamInfo>();
        editor.TeamName.Select();
        Hands.Tap(Key.Enter);
        Input.Feed.Type("Ice Wolves");
        Hands.Tap(Key.Enter, Key.Down, Key.Down, Key.Left, Key.Left, Key.Left, Key.Left, Key.Left, Key.Right);
        Hands.Tap(Key.Down, Key.Down, Key.Down, Key.Enter);
        Front.Settle();
        Assert.Equal(MenuNames.Hub, Front.MenuName);

        Front.Start(newcomer: true, dataFolder: folder.Path);
        var club = FranchiseTeamManager.Instance!.GetFranchise().TeamInfo;
        Assert.Equal(MenuNames.Hub, Front.MenuName);
        Assert.Equal(("ICE WOLVES", "ICE", 1), (club.TeamName, club.Abbreviation, club.KitSelection));
    }

    [Fact]
    public void TheFrontEndComesBackBehindItsOneLoadingScreen()
    {
        var first = Front.Start();
        Loading.Instance!.Show(showText: true);
        World.Current.Scenes.Load(SceneNames.FrontEnd);
        Play.Until(() => first.IsDestroyed && FrontEndScripts.IsSettled, within: 0.1f);
        Assert.Single(World.FindAll<Loading>(includeInactive: true));
        Assert.Equal(MenuNames.Hub, Front.MenuName);
    }

    [Fact]
    public void TheCloudsNewsIsShownOnePopupAtATime()
    {
        Front.Start();
        Front.Open(MenuNames.Store);
        Composition.Platform.Cloud.Steering.OfferSave("Laptop", []);
        Front.Settle();
        NimbarCloudController.Instance!.UpdateRequired = true;
        var notices = Front.Find<CloudNotices>();
        Assert.True(notices.ShowNext());
        Assert.Contains("Laptop", Hands.Shown);
        Hands.Click("CONTINUE");
        Front.Settle();
        Assert.False(Nimbar.Cloud.CloudServices.DownloadedCloudSaveDataAvailable);
        Assert.True(notices.ShowNext());
        Assert.Equal("UpdateRequired", Front.PopupName);

        Composition.Platform.Cloud.Steering.Provoke(Local.SyncStatus.InstallClash);
        Front.Settle();
        Assert.True(notices.ShowNext());
        Assert.False(notices.ShowNext());
    }

    [Fact]
    public void BeforeGamesThatCantBeOpenedAreGivenUpThePlayerIsAsked()
    {
        using var folder = new TemporaryFolder();
        File.WriteAllText(Path.Combine(folder.Path, Platform.Store.FileName), "scratched");
        Play.NewWorld(dataFolder: folder.Path);
        World.Current.Scenes.Load(SceneNames.PreFrontEnd);
        Play.Until(() => Hands.Shown.Exists(text => text.Contains("damaged")), within: 1);
        Hands.Click("BEGIN ANEW");
        Assert.Null(MenuStartupManager.Instance);
        Play.Until(() => MenuStartupManager.Instance is not null, within: 10);
        Assert.Equal("scratched", File.ReadAllText(Path.Combine(folder.Path, "saves.db.kept-1")));
        Assert.False(Composition.Platform.Machine.Store.IsFailing);
    }

    [Fact]
    public void WhoPutsSavedGamesIntoTheFolderWhileTheGameRunsHearsAfterTheRestartWhereTheyAre()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        OpenFile.Write(Path.Combine(folder.Path, Platform.Store.FileName), "older games"u8);
        Front.Start(dataFolder: folder.Path);
        Front.Settle();
        Assert.Contains(Hands.Shown, text => text.Contains(folder.Path) && text.Contains("saves.db.kept-1"));
    }

    [Fact]
    public void ThePlayerHearsOnceThatNothingCanBeSavedAndOnceThatItWorksAgain()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        string file = Path.Combine(folder.Path, Platform.Store.FileName);
        OpenFile.Write(file, "other games"u8);
        string inTheWay = Directory.CreateDirectory(file + ".next.draft").FullName;
        UserStatsAccessor.MatchCompleted(won: true);
        Front.Settle();
        Assert.Contains(Hands.Shown, text => text.Contains("may not write to the folder"));
        Hands.Tap(Key.Escape);
        Front.Settle();
        Assert.Null(Front.PopupName);
        Front.Open("Exit");
        Assert.Contains(Hands.Shown, text => text.Contains("you lose what you have done"));
        Hands.Tap(Key.Escape);
        Front.Settle();

        Assert.False(World.Current.MayClose!());
        Frames();
        Assert.Contains(Hands.Shown, text => text.Contains("you lose what you have done"));
        Assert.True(World.Current.MayClose());

        Directory.Delete(inTheWay);
        Play.Until(() => Hands.Shown.Contains(Localisation.Get("Exit/Message")), within: 10);
        Hands.Tap(Key.Escape);
        Front.Settle();
        Assert.Contains(Localisation.Get("Saving/WorksMessage"), Hands.Shown);
        Assert.True(World.Current.MayClose());
    }

    [Fact]
    public void AMatchWaitsWhileTheWindowAsksBeforeItCloses()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        var match = Front.PlayLadder();
        match.UntilState(StatePaths.InPlay);
        OpenFile.Write(Path.Combine(folder.Path, Platform.Store.FileName), "other games"u8);
        Directory.CreateDirectory(Path.Combine(folder.Path, Platform.Store.FileName + ".next.draft"));
        Assert.False(World.Current.MayClose!());
        Hands.Tap(Key.Escape);
        Assert.DoesNotContain(Localisation.Get("Exit/Stay"), Hands.Shown);
        Assert.True(World.Find<MatchHUDGame>()!.Pause.IsPaused);
    }

    [Fact]
    public void WhoseClubIsDamagedReadsThatBeforeHePlaysTheTutorialAgain()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        using (var connection = new SqliteConnection($"Data Source={folder.Path}/{Platform.Store.FileName};Pooling=false"))
        {
            connection.Open();
            new SqliteCommand("UPDATE entries SET value = x'7b' WHERE name IN ('record/franchise', 'belongings', 'profile')",
                connection).ExecuteNonQuery();
        }
        Restart(dataFolder: folder.Path);
        World.Current.Strict = false;
        Catalog.Register();
        World.Current.Scenes.Load(SceneNames.PreFrontEnd);
        Play.Until(() => Hands.Shown.Exists(text => text.Contains("tokens and characters, your club.")), within: 10);
        Seconds(2);
        Assert.False(MatchLoader.Instance!.IsBusy);
        Hands.Click("OK");
        Play.Until(() => MatchLoader.Instance.IsBusy, within: 1);
    }

    [Fact]
    public void TheAgeOfASaveIsToldInItsLargestUnit()
    {
        Play.NewWorld();
        Assert.Equal(["just now", "just now", "59 minutes ago", "an hour ago", "a day ago", "3 days ago"],
            ((double[])[-3000, 1.5, 59, 61, 25 * 60, 73 * 60])
            .Select(minutes => CloudNewDataAvailable.GetTimeAgoString(Nimbar.Device.Timing.CurrentTime.AddMinutes(-minutes))));
    }

    [Fact]
    public void RandomInputInTheMenusDoesNoHarm()
    {
        Front.Start();
        var meddler = new MenuMeddler(seed: 1);
        meddler.Meddle(seconds: 60);
        Assert.True(meddler.Seen.Count > 3);
    }

    [Fact]
    public void OneBackKeyClosesTheTrophiesThatWereOpenedFromTheCurrencies()
    {
        Front.Start();
        Hands.Tap(Key.Tab, Key.Left, Key.Enter);
        Front.Settle();
        Assert.NotNull(World.Find<TrophyScreen>());
        Hands.Tap(Key.Escape);
        Assert.Null(World.Find<TrophyScreen>());
    }

    [Fact]
    public void TheSettingsAreReachedAndChangedByKeysAlone()
    {
        Front.Start();
        Front.Open(MenuNames.Store);
        Hands.Tap(Key.Tab, Key.Enter);
        Front.Settle();
        Hands.Tap(Key.Down, Key.Enter, Key.Escape);
        Front.Settle();
        Assert.False(UserSettingsAccessor.SoundOn);
        Assert.True(MixerController.Instance!.Muted);

        Hands.Tap(Key.Tab, Key.Escape);
        Front.Settle();
        Assert.Equal((MenuNames.Store, null), (Front.MenuName, Front.PopupName));
    }

    [Fact]
    public void TabInTheFrameInWhichTheSettingsOpenLeavesThemTheKeys()
    {
        Front.Start();
        Front.Find<CurrencyOverlay>().OnButtonPressedSettings();
        Hands.Tap(Key.Tab);
        Front.Settle();
        Hands.Tap(Key.Escape);
        Front.Settle();
        Assert.Null(Front.PopupName);
    }
}
