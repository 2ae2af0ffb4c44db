using Blueline.Tools;
using Nimbar.Cloud.CloudSaveData;

namespace Blueline.Tests;

public sealed class RecordTests : WorldTest, IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose()
    {
        Nimbar.PluginInterface.EnsureDestroy();
        folder.Dispose();
    }

    void StartProgram()
    {
        Restart(dataFolder: folder.Path);
        DataObjectManager.DebugLevel = DataObjectManager.DebugOutputLevel.Normal;
    }

    [Fact]
    public void AStoreThatKeepsRefusingIsAskedOnceForEachSave()
    {
        const string Unstorable = "";
        StartProgram();
        World.Current.Strict = false;
        var record = new HeldRecord<DailyRewardsController.SaveData>();
        record.Load(Unstorable);
        int reloads = 0;
        Assert.False(record.Save(Reload));
        Assert.False(record.Save(Reload));
        Assert.Equal(2, reloads);

        void Reload()
        {
            Assert.InRange(reloads, 0, 1);
            reloads++;
            record.Load(Unstorable);
            record.Save(Reload);
        }
    }

    [Fact]
    public void TheFirstWinIsLoggedAndEverythingIsThereAfterARestart()
    {
        StartProgram();
        UserStatsAccessor.MatchCompleted(won: false);
        Assert.Empty(Logged);
        UserStatsAccessor.MatchCompleted(won: true);
        Assert.Equal("Logged Usage Goal: FTF_CompleteMatch", Assert.Single(Logged).Text);
        UserStatsAccessor.CurrentSeasonID = "wïnter";
        UserStatsAccessor.LogTrophyWon(position: 0, season: 1, leagueLevel: 2, tier: 3);
        UserStatsAccessor.LogTrophyWon(position: 2, season: 4, leagueLevel: 5, tier: 3);
        UserSettingsAccessor.GameCamera = MatchPresenter.FollowType.High;

        StartProgram();
        Assert.Equal((2, 1, "wïnter"),
            (UserStatsAccessor.MatchesCompleted, UserStatsAccessor.MatchesWon, UserStatsAccessor.CurrentSeasonID));
        Assert.Equal([0, 0, 0, 1, 0, 0], UserStatsAccessor.Trophies!);
        Assert.True(UserStatsAccessor.GetUnseenTrophy()!.IsSame(new() { Type = UserStats.TrophyType.Promotion, Season = 4,
            Level = 5, Tier = 3 }));
        Assert.Equal(MatchPresenter.FollowType.High, UserSettingsAccessor.GameCamera);
    }

    [Fact]
    public void TheFilesOfTheFirstVersionAreTakenOverOnce()
    {
        FirstVersionRecords.WriteTo(folder.Path);
        StartProgram();
        Assert.Equal((false, MatchPresenter.FollowType.High), (UserSettingsAccessor.SoundOn, UserSettingsAccessor.GameCamera));
        Assert.Equal((3, "winter", 2),
            (UserStatsAccessor.MatchesWon, UserStatsAccessor.CurrentSeasonID, Assert.Single(UserStatsAccessor.Titles!).Season));
        Assert.Empty(Directory.GetFiles(folder.Path, "*.record", SearchOption.AllDirectories));
        UserStatsAccessor.MatchCompleted(won: true);

        FirstVersionRecords.WriteTo(folder.Path);
        StartProgram();
        Assert.Equal(4, UserStatsAccessor.MatchesWon);
    }

    [Fact]
    public void ReadingASettingAndPumpingAllocateNothing()
    {
        StartProgram();
        Nimbar.Cloud.CloudServices.ServiceStart(withOrphanedAccount: false);
        void Play()
        {
            for (int frame = 0; frame < 60; frame++)
            {
                _ = UserSettingsAccessor.GameCamera;
                Frames();
            }
        }
        Play();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
