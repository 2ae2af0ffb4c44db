using System.Text.Json;
using System.Text.Json.Serialization;
using Blueline.Platform;
using Blueline.Tools;
using Microsoft.Data.Sqlite;

namespace Blueline.Tests;

public sealed partial class StoreTests : IDisposable
{
    sealed class Purse
    {
        public int Coins { get; set; }
    }

    [JsonSerializable(typeof(Purse))]
    sealed partial class PurseJson : JsonSerializerContext;

    readonly TemporaryFolder folder = new();
    readonly List<string> warnings = [];
    Machine machine;
    PerUser<Purse> purses;

    public StoreTests()
    {
        machine = new(folder.Path, warnings.Add);
        purses = machine.PerUser("purse", PurseJson.Default.Purse);
    }

    string DatabaseFile => Path.Combine(folder.Path, Platform.Store.FileName);
    string CopyFile => DatabaseFile + ".copy";
    byte[]? Record => machine.Store.Read(machine.Users.Current.Id, "record");

    public void Dispose()
    {
        machine.Dispose();
        folder.Dispose();
    }

    bool WriteRecord(byte[] bytes) => machine.Store.WriteOrOwe(machine.Users.Current.Id, "record", bytes);

    void Pump(int times = 2)
    {
        for (int i = 0; i < times; i++) machine.Update();
    }

    void Restart(Action? meanwhile = null)
    {
        machine.Dispose();
        meanwhile?.Invoke();
        machine = new(folder.Path, warnings.Add);
        purses = machine.PerUser("purse", PurseJson.Default.Purse);
    }

    void RunSql(string statement)
    {
        using var connection = new SqliteConnection($"Data Source={DatabaseFile};Pooling=false");
        connection.Open();
        using var command = new SqliteCommand(statement, connection);
        command.ExecuteNonQuery();
    }

    void AwaitCopyWith(int coins)
    {
        byte[] purse = JsonSerializer.SerializeToUtf8Bytes(new() { Coins = coins }, PurseJson.Default.Purse);
        bool IsCopied() => File.Exists(CopyFile) && OpenFile.Read(CopyFile).AsSpan().IndexOf(purse) > 0;
        Assert.True(SpinWait.SpinUntil(IsCopied, TimeSpan.FromMinutes(1)));
    }

    /// <summary>What the next start would find if the program were killed now.</summary>
    (int Coins, int RecordLength) OnDisk()
    {
        using var next = new Machine(folder.Path, warnings.Add);
        return (next.PerUser("purse", PurseJson.Default.Purse).Value.Coins,
            next.Store.Read(next.Users.Current.Id, "record")?.Length ?? 0);
    }

    [Fact]
    public void ARecordAndTheEditsBeforeItReachTheDiskTogetherOrNotAtAll()
    {
        Pump();
        purses.Edit().Coins = 5;
        Assert.Equal((0, 0), OnDisk());
        Assert.True(WriteRecord([1]));
        Assert.Equal((5, 1), OnDisk());

        using (new FullDisk())
        {
            Restart();
            purses.Edit().Coins = 3;
            string owner = machine.Users.Current.Id;
            Assert.False(machine.Store.Write(owner, [("record", [1, 2]), ("picture", new byte[20_000])]));
            Assert.False(WriteRecord(new byte[20_000]));
            Assert.Equal((5, 1), OnDisk());
            Assert.Equal([1], Record);
            Assert.Equal((SaveFailure.DiskFull, 1), (machine.Store.Failure, warnings.Count));
        }
        Pump();
        Assert.Equal((3, 20_000), OnDisk());
        Assert.Equal(20_000, Record?.Length);
    }

    [Fact]
    public void WhatARunningGameSavesInOneFrameOutlivesAKillTogetherOrNotAtAll()
    {
        machine.Store.GathersRecords = true;
        Pump();
        purses.Edit().Coins = 5;
        Assert.True(WriteRecord([1]));
        Assert.Equal([1], Record);
        Assert.Equal((0, 0), OnDisk());
        purses.Edit().Coins = 7;
        Pump();
        Assert.Equal((7, 1), OnDisk());

        using (new FullDisk())
        {
            Restart();
            machine.Store.GathersRecords = true;
            Assert.True(WriteRecord(new byte[20_000]));
            Pump();
            Assert.False(WriteRecord(new byte[30_000]));
            Assert.Equal((7, 1), OnDisk());
        }
        Restart();
        Assert.Equal(30_000, Record?.Length);
    }

    [Fact]
    public void AFirstStartOnAFullDiskSpeaksOfNoLostGamesAndSavesOnceThereIsRoom()
    {
        using (new FullDisk())
        {
            Restart(() => File.Delete(DatabaseFile));
            purses.Edit().Coins = 3;
            Assert.Equal((FileFault.None, false), (machine.Store.Fault, machine.Store.SaveNow()));
            Assert.Equal(SaveFailure.DiskFull, machine.Store.Failure);
        }
        Assert.True(machine.Store.SaveNow());
        Restart();
        Assert.Equal(3, purses.Value.Coins);
    }

    [Fact]
    public void ARefusedRecordGoesWithTheNextOneAndNeverReplacesANewerOne()
    {
        purses.Edit().Coins = 3;
        machine.Steering.FailNext(Steered.Write);
        Assert.False(WriteRecord([1]));
        Assert.True(machine.Store.Write(machine.Users.Current.Id, "other", [9]));
        Assert.Equal((3, 1), OnDisk());

        machine.Steering.FailNext(Steered.Write);
        Assert.Equal((false, true), (WriteRecord([1, 2]), WriteRecord([1, 2, 3])));
        Restart();
        Assert.Equal([1, 2, 3], Record);
    }

    [Fact]
    public void AnEditWaitsUntilTheGameHasHeardOfItButNotForEver()
    {
        Pump();
        machine.Later(() => purses.Edit().Coins = 5);
        Pump(1);
        Assert.Equal(0, OnDisk().Coins);
        Pump(1);
        Assert.Equal(5, OnDisk().Coins);

        for (int frame = 0; frame < 100; frame++)
        {
            purses.Edit().Coins = 7;
            Pump(1);
        }
        Assert.Equal(7, OnDisk().Coins);
    }

    [Fact]
    public void EachUserKeepsTheirOwnStateAndTheLastOneIsBackAfterARestart()
    {
        purses.Edit().Coins = 5;
        machine.Users.SwitchTo(machine.Users.Add("Ada"));
        purses.Edit().Coins += 2;
        Restart();
        Assert.Equal(("Ada", 2, 5), (machine.Users.Current.Name, purses.Value.Coins, purses.Of(machine.Users.All[0]).Coins));
    }

    [Fact]
    public void AClockThatIsSetBackCarriesOnFromWhereItWas()
    {
        machine.Steering.StopClock();
        long start = machine.Clock.Now;
        machine.Steering.MoveClock(TimeSpan.FromDays(-30));
        Assert.Equal(start, machine.Clock.Now);
        machine.Steering.MoveClock(TimeSpan.FromHours(1));
        Assert.Equal(start + 3600, machine.Clock.Now);
        Restart();
        Assert.True(machine.Clock.Now >= start + 3600);
    }

    [Theory]
    [InlineData(-10)]
    [InlineData(100)]
    public void AClockThatWasWrongForAWhileLeavesNoTrace(int years)
    {
        var error = TimeSpan.FromDays(365 * years);
        machine.Steering.StopClock();
        long start = machine.Clock.Now;
        machine.Steering.MoveClock(error);
        machine.Steering.MoveClock(TimeSpan.FromHours(1));
        machine.Steering.MoveClock(-error - TimeSpan.FromSeconds(1));
        Assert.Equal(start + 3600, machine.Clock.Now);
        machine.Steering.MoveClock(TimeSpan.FromHours(1));
        Assert.Equal(start + 7199, machine.Clock.Now);
    }

    [Fact]
    public void OnlyTheNextAnswerFailsOrIsLate()
    {
        List<string> answers = [];
        machine.Steering.FailNext(Steered.Purchase);
        machine.Steering.DelayNext(Steered.Purchase, seconds: 2);
        machine.Answer(Steered.Purchase, done => answers.Add($"first {done}"));
        machine.Answer(Steered.Purchase, done => answers.Add($"second {done}"));
        Assert.Empty(answers);
        machine.Update();
        machine.Pass(2);
        machine.Update();
        Assert.Equal(["second True", "first False"], answers);
    }
}
