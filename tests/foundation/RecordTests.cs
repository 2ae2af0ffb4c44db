using Nimbar.Cloud;

namespace Blueline.Tests;

public sealed class RecordTests : WorldTest, IDisposable
{
    readonly TemporaryFolder folder = new();

    string SettingsFile => Directory.GetFiles(folder.Path, "Settings.record", SearchOption.AllDirectories).Single();

    public RecordTests() => StartProgram();

    public void Dispose() => folder.Dispose();

    void StartProgram()
    {
        Restart(dataFolder: folder.Path);
        CloudServices.Start();
    }

    [Fact]
    public void TheFirstWinIsLoggedAndEverythingIsThereAfterARestart()
    {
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
    public void AFieldThatAnOlderRecordLacksHasItsDefault()
    {
        UserSettingsAccessor.EnableVisualAssist = false;
        UserSettingsAccessor.SoundOn = false;
        byte[] bytes = File.ReadAllBytes(SettingsFile);
        bytes[bytes.AsSpan().IndexOf("EnableVisualAssist"u8)] = (byte)'X';
        File.WriteAllBytes(SettingsFile, bytes);
        StartProgram();
        Assert.Equal((true, false), (UserSettingsAccessor.EnableVisualAssist, UserSettingsAccessor.SoundOn));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADamagedRecordIsKeptAsideAndTheDefaultsHold(bool cutShort)
    {
        UserSettingsAccessor.SoundOn = false;
        string file = SettingsFile;
        if (cutShort) File.WriteAllBytes(file, File.ReadAllBytes(file)[..^20]);
        else UserSettingsAccessor.GameCamera = (MatchPresenter.FollowType)77;
        StartProgram();
        Assert.True(UserSettingsAccessor.SoundOn);
        Assert.True(File.Exists(file + ".damaged"));
        Assert.Contains("damaged", Assert.Single(Logged).Text);
    }

    [Fact]
    public void WithoutAUserTheDefaultsHoldAndNothingIsWritten()
    {
        Restart(dataFolder: folder.Path);
        World.Current.Strict = false;
        UserSettingsAccessor.SoundOn = false;
        Assert.True(UserSettingsAccessor.SoundOn);
        Assert.Empty(Directory.GetFileSystemEntries(folder.Path));
    }
}
