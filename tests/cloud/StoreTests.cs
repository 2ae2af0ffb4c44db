using System.Runtime.InteropServices;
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
        bool IsCopied() => File.Exists(CopyFile) && File.ReadAllBytes(CopyFile).AsSpan().IndexOf(purse) > 0;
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
    public void GamesThatComeWithinReachOnlyAfterTheStartAreNotWrittenOver()
    {
        WriteRecord([1]);
        string away = folder.Path + "-away";
        Restart(() =>
        {
            Directory.Move(folder.Path, away);
            File.WriteAllText(folder.Path, "");
        });
        Assert.False(WriteRecord([2]));
        File.Delete(folder.Path);
        Directory.Move(away, folder.Path);
        Assert.False(WriteRecord([2]));
        Restart();
        Assert.Equal([1], Record!);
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

    [Theory]
    [InlineData(0, 8192, 0xAB)]
    [InlineData(4096, 200, 0xAB)]
    [InlineData(104, 1, 0)] // As if it had no tables.
    public void ADamagedDatabaseStaysUntilThePlayerBeginsAnewAndIsThenKeptAside(int damagedFrom, int length, byte damage)
    {
        for (int time = 1; time <= 2; time++)
        {
            purses.Edit().Coins = 5;
            byte[] damaged = [];
            Restart(() =>
            {
                damaged = File.ReadAllBytes(DatabaseFile);
                damaged.AsSpan(damagedFrom, length).Fill(damage);
                File.WriteAllBytes(DatabaseFile, damaged);
                File.Delete(DatabaseFile + ".copy");
            });
            Assert.False(WriteRecord([1]));
            Restart();
            Assert.Equal((FileFault.Damaged, 0), (machine.Store.Fault, purses.Value.Coins));
            Assert.Equal(damaged, File.ReadAllBytes(DatabaseFile));

            string kept = Path.Combine(folder.Path, machine.Store.NameToKeep!);
            machine.Store.BeginAnew();
            Assert.Equal(damaged, File.ReadAllBytes(kept));
            Assert.True(WriteRecord([1]));
        }
    }

    [Fact]
    public void GamesThatNoServiceCanStartWithStayUntilThePlayerBeginsAnew()
    {
        purses.Edit().Coins = 5;
        WriteRecord([7]);
        machine.Dispose();
        byte[] before = File.ReadAllBytes(DatabaseFile);
        machine = new(folder.Path, warnings.Add, refusesSaves: true);
        Assert.False(WriteRecord([1, 2]));
        Assert.Equal((FileFault.Damaged, "saves.db.kept-1"), (machine.Store.Fault, machine.Store.NameToKeep));
        Assert.Equal(before, File.ReadAllBytes(DatabaseFile));

        machine.Store.BeginAnew();
        Assert.Equal(before, File.ReadAllBytes(DatabaseFile + ".kept-1"));
        Restart();
        Assert.Equal((0, 2), (purses.Value.Coins, Record?.Length));
    }

    /// <summary>After a kill the latest games stand in a log, of which SQLite passes over all that follows something damaged.</summary>
    [Theory]
    [InlineData(false, 7)]
    [InlineData(true, 6)]
    public void DamageCostsNoMoreThanWhatFollowedTheLastCopyAndWhatIsDamagedIsKept(bool isKilled, int coins)
    {
        void Play(int coins)
        {
            purses.Edit().Coins = coins;
            Pump();
        }

        Play(5);
        Restart();
        machine.Store.CopiesNextCommit = true;
        Play(6);
        AwaitCopyWith(6);
        Play(7);
        string[] files = [DatabaseFile, DatabaseFile + "-wal", CopyFile];
        byte[][] killed = [.. files.Select(File.ReadAllBytes)];
        string ending = isKilled ? "-wal" : "";
        byte[] damaged = [];
        Restart(() =>
        {
            for (int file = 0; isKilled && file < files.Length; file++) File.WriteAllBytes(files[file], killed[file]);
            damaged = File.ReadAllBytes(DatabaseFile + ending);
            damaged.AsSpan(4096, 200).Fill(0xAB);
            File.WriteAllBytes(DatabaseFile + ending, damaged);
        });
        Assert.Equal((FileSetback.Damaged, coins), (machine.Store.Setback, purses.Value.Coins));
        string kept = Path.Combine(folder.Path, machine.Store.NameToKeep!);
        Assert.True(machine.Store.SaveNow());
        Assert.Equal(damaged, File.ReadAllBytes(kept + ending));
    }

    /// <summary>
    /// What was written last may be missing then, or some of it: the log ends after a number of coins, or has a gap there.
    /// </summary>
    [Theory]
    [InlineData(5, 6, true, 6)]
    [InlineData(7, 6, true, 7)]
    [InlineData(7, 6, false, 7)]
    [InlineData(7, 0, false, 7)]
    public void APowerCutCostsNothingThatTheDiskStillHolds(int copied, int soundUntil, bool hasGap, int found)
    {
        string[] files = [DatabaseFile, CopyFile, DatabaseFile + "-wal"];
        int soundLength = 0;
        long foundTime = 0;
        machine.Steering.StopClock();
        for (int coins = 5; coins <= 8; coins++)
        {
            machine.Steering.MoveClock(TimeSpan.FromMinutes(1));
            machine.Store.CopiesNextCommit = coins == copied;
            purses.Edit().Coins = coins;
            Pump();
            if (coins == copied) AwaitCopyWith(coins);
            if (coins == soundUntil) soundLength = (int)new FileInfo(files[2]).Length;
            if (coins == found) foundTime = machine.Clock.Now;
        }

        byte[][] left = [.. files.Select(File.ReadAllBytes)];
        if (hasGap) left[2].AsSpan(soundLength, 200).Clear();
        else left[2] = left[2][..soundLength];
        Restart(() =>
        {
            for (int file = 0; file < files.Length; file++) File.WriteAllBytes(files[file], left[file]);
        });
        Assert.Equal((FileSetback.Damaged, foundTime, found),
            (machine.Store.Setback, machine.Store.SetbackTime, purses.Value.Coins));
    }

    /// <summary>It looks like one whose log has been lost.</summary>
    [Fact]
    public void AFileThatWasCopiedFromTheRunningGameIsPlayedWhenItIsPutBack()
    {
        purses.Edit().Coins = 5;
        Restart();
        purses.Edit().Coins = 6;
        Pump();
        byte[] older = File.ReadAllBytes(DatabaseFile);
        machine.Steering.MoveClock(TimeSpan.FromMinutes(1));
        purses.Edit().Coins = 7;
        Restart(() => File.WriteAllBytes(DatabaseFile, older));
        Assert.Equal((FileSetback.None, 5), (machine.Store.Setback, purses.Value.Coins));
    }

    /// <summary>Whoever opens a pipe waits until somebody writes into it.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("-wal")]
    [InlineData("-journal")]
    public async Task APipeHoldsUpNoStart(string ending)
    {
        if (OperatingSystem.IsWindows()) return;
        purses.Edit().Coins = 5;
        void PutPipe()
        {
            File.Delete(DatabaseFile + ending);
            Assert.Equal(0, mkfifo(DatabaseFile + ending, Convert.ToInt32("600", 8)));
        }

        await Task.Run(() => Restart(PutPipe)).WaitAsync(TimeSpan.FromMinutes(1));
        Assert.Equal(5, purses.Value.Coins);
        // The first attempt may find out about it.
        Assert.True(WriteRecord([1]) || WriteRecord([1]));
        Restart();
        Assert.Equal((5, 1), (purses.Value.Coins, Record?.Length));
    }

    /// <summary>How many bytes are cut off; without a number, the whole file is gone.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(int.MaxValue)]
    [InlineData(100)]
    public void AFileThatIsGoneOrCutOffIsPlayedFromItsCopy(int? missing)
    {
        WriteRecord(new byte[50_000]);
        Restart();
        purses.Edit().Coins = 5;
        Restart(() =>
        {
            byte[] file = File.ReadAllBytes(DatabaseFile);
            File.Delete(DatabaseFile);
            if (missing is { } bytes) File.WriteAllBytes(DatabaseFile, file[..Math.Max(0, file.Length - bytes)]);
        });
        var setback = missing is null ? FileSetback.Missing : FileSetback.Damaged;
        Assert.Equal((setback, 5), (machine.Store.Setback, purses.Value.Coins));
        Restart();
        Assert.Equal((FileSetback.None, 5), (machine.Store.Setback, purses.Value.Coins));
    }

    [Fact]
    public void ACopyThatFindsNoRoomLeavesThatToTheGames()
    {
        purses.Edit().Coins = 5;
        using (new FullDisk()) machine.Dispose();
        Assert.False(File.Exists(DatabaseFile + ".copy.draft"));
    }

    /// <summary>The places of the old file and of its successor when the kill comes.</summary>
    [Theory]
    [InlineData("saves.db", "saves.db.next.draft")]
    [InlineData("saves.db", "saves.db.next")]
    [InlineData("saves.db.kept-1", "saves.db.next")]
    [InlineData("saves.db.kept-1", "saves.db")]
    public void AKillWhileADamagedFileIsReplacedLosesNothingUnseen(string old, string successor)
    {
        purses.Edit().Coins = 5;
        WriteRecord([7]);
        RunSql("PRAGMA wal_checkpoint(TRUNCATE)");
        byte[] damaged = File.ReadAllBytes(DatabaseFile);
        damaged.AsSpan(4096).Fill(0xAB);
        File.WriteAllBytes(DatabaseFile, damaged);
        purses.Edit().Coins = 6;
        Pump();
        Assert.True(WriteRecord([7, 8]));

        Restart(() =>
        {
            string Place(string name) => Path.Combine(folder.Path, name);
            File.Delete(DatabaseFile + ".copy");
            File.Move(DatabaseFile, Place("whole"));
            File.Move(Place("saves.db.kept-1"), Place(old));
            File.Move(Place("whole"), Place(successor));
        });
        if (successor.EndsWith("draft")) Assert.Equal(FileFault.Damaged, machine.Store.Fault);
        else Assert.Equal((FileFault.None, 6, 2), (machine.Store.Fault, purses.Value.Coins, Record?.Length));
    }

    /// <summary>What is in the way when the old file is put aside, and when the successor takes its place.</summary>
    [Theory]
    [InlineData(".kept-1", true)]
    [InlineData("", false)]
    public void ASuccessorThatCannotTakeItsPlaceYetIsPlayedAndKeepsWhatFollows(string inTheWay, bool isOldInPlace)
    {
        string old = DatabaseFile + ".old";
        inTheWay = DatabaseFile + inTheWay;
        purses.Edit().Coins = 5;
        Restart(() => File.Copy(DatabaseFile, old));
        purses.Edit().Coins = 6;
        Restart(() =>
        {
            File.Move(DatabaseFile, DatabaseFile + ".next");
            if (isOldInPlace) File.Move(old, DatabaseFile);
            Directory.CreateDirectory(inTheWay);
        });
        Assert.Equal((6, true), (purses.Value.Coins, machine.Store.IsFailing));
        purses.Edit().Coins = 7;
        Restart();
        Assert.Equal((7, true), (purses.Value.Coins, machine.Store.IsFailing));

        Directory.Delete(inTheWay);
        purses.Edit().Coins = 8;
        Pump();
        Restart();
        Assert.Equal((8, false), (purses.Value.Coins, machine.Store.IsFailing));
    }

    [Fact]
    public void ADamagedDocumentIsKeptAsideAndTheRestStays()
    {
        purses.Edit().Coins = 5;
        WriteRecord([7]);
        // With another mark, no copy comes in its place.
        Restart(() => RunSql("UPDATE entries SET value = x'7b' WHERE name = 'purse'; PRAGMA application_id = 1"));
        Assert.Equal((0, "purse"), (purses.Value.Coins, machine.Store.TakeLost()));
        Restart();
        Assert.Equal(0, purses.Value.Coins);
        Assert.Null(machine.Store.TakeLost());
        Assert.Equal([0x7b], machine.Store.Read(machine.Users.Current.Id, "purse.damaged-1"));
        Assert.Equal([7], Record);
        Assert.Single(warnings);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatADiskWithoutRoomStillLetsReadIsPlayedAndSavedAsSoonAsThereIsRoom(bool isPartlyDamaged)
    {
        purses.Edit().Coins = 5;
        WriteRecord([7]);
        machine.Store.Write(machine.Users.Current.Id, "other", new byte[20_000]);
        string inTheWay = DatabaseFile + "-wal";
        Restart(() =>
        {
            byte[] file = File.ReadAllBytes(DatabaseFile);
            if (isPartlyDamaged) file.AsSpan(^4096..).Fill(0xAB);
            File.WriteAllBytes(DatabaseFile, file);
            Directory.CreateDirectory(inTheWay);
        });
        Assert.Equal((5, SaveFailure.NotAllowed), (purses.Value.Coins, machine.Store.Failure));
        purses.Edit().Coins = 6;
        Assert.False(WriteRecord([7, 8]));

        Directory.Delete(inTheWay);
        Pump();
        Assert.False(machine.Store.IsFailing);
        Assert.Equal((6, 2), OnDisk());
    }

    [Fact]
    public void AfterAKillADiskWithoutRoomStillLetsTheLatestGamesBeRead()
    {
        purses.Edit().Coins = 5;
        WriteRecord([7]);
        string log = DatabaseFile + "-wal", inTheWay = DatabaseFile + "-shm";
        byte[] killed = File.ReadAllBytes(DatabaseFile), killedLog = File.ReadAllBytes(log);
        Restart(() =>
        {
            File.WriteAllBytes(DatabaseFile, killed);
            File.WriteAllBytes(log, killedLog);
            File.CreateSymbolicLink(inTheWay, "nowhere");
        });
        Assert.Equal((FileFault.None, 5, 1), (machine.Store.Fault, purses.Value.Coins, Record?.Length));
        Assert.True(machine.Store.IsFailing);

        File.Delete(inTheWay);
        purses.Edit().Coins = 6;
        Assert.True(WriteRecord([7, 8]));
        Assert.Equal((6, 2), OnDisk());
    }

    /// <summary>The first copy is made before the run that is killed, the second while it goes on.</summary>
    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 6)]
    public void SavedGamesThatTakeThePlaceOfAKilledRunsComeBackWholeAndItsLogIsKept(bool isOlder, int coins)
    {
        string log = DatabaseFile + "-wal", kept = log + ".kept-1";
        void Play()
        {
            for (int record = 0; record < 30; record++)
                machine.Store.Write(machine.Users.Current.Id, $"record {record}", new byte[200_000]);
        }

        byte[] copy = [];
        purses.Edit().Coins = 5;
        Restart(() => copy = File.ReadAllBytes(DatabaseFile));
        purses.Edit().Coins = 6;
        Play();
        if (!isOlder) copy = File.ReadAllBytes(DatabaseFile);
        purses.Edit().Coins = 7;
        if (!isOlder) Play();
        WriteRecord([7]);
        byte[] killed = File.ReadAllBytes(DatabaseFile), killedLog = File.ReadAllBytes(log);

        void RestartWith(byte[] file)
        {
            Restart(() =>
            {
                File.WriteAllBytes(DatabaseFile, file);
                File.WriteAllBytes(log, killedLog);
            });
        }

        RestartWith(killed);
        Assert.Equal((7, 1, false), (purses.Value.Coins, Record?.Length, File.Exists(kept)));
        // It can't be put aside yet.
        Directory.CreateDirectory(kept);
        RestartWith(copy);
        Assert.Equal((FileFault.None, coins, null), (machine.Store.Fault, purses.Value.Coins, Record));
        Directory.Delete(kept);
        Assert.True(WriteRecord([7, 8]));
        Restart();
        Assert.Equal((coins, 2), (purses.Value.Coins, Record?.Length));
        Assert.Equal(killedLog, File.ReadAllBytes(kept));
    }

    /// <summary>Whoever copies the folder twice onto the same stick has the log of the first copy beside the file of the second.</summary>
    [Fact]
    public void ALogCopiedFromTheRunningGameDoesNothingToTheClosedGamesFile()
    {
        string log = DatabaseFile + "-wal";
        WriteRecord([1]);
        purses.Edit().Coins = 5;
        machine.Store.Commit();
        byte[] copiedLog = File.ReadAllBytes(log);
        purses.Edit().Coins = 6;
        WriteRecord([1, 2]);
        Restart(() => File.WriteAllBytes(log, copiedLog));
        Assert.Equal((6, 2), (purses.Value.Coins, Record?.Length));
    }

    [Fact]
    public void AnEmptySuccessorTakesNoPlace()
    {
        purses.Edit().Coins = 5;
        Restart(() => File.WriteAllText(DatabaseFile + ".next", ""));
        Assert.Equal(5, purses.Value.Coins);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatIsDeletedUnderTheGameIsWrittenWholeAgain(bool wholeFolder)
    {
        purses.Edit().Coins = 5;
        WriteRecord([7]);
        Restart();
        // Or a file may come into the folder while it is being deleted.
        machine.Store.CopiesNextCommit = false;
        purses.Edit().Coins = 6;
        Pump();
        if (wholeFolder) Directory.Delete(folder.Path, recursive: true);
        else File.Delete(DatabaseFile);
        Assert.True(machine.Store.Write(machine.Users.Current.Id, "other", [9]));
        Restart();
        Assert.Equal((6, 1), (purses.Value.Coins, Record?.Length));
        Assert.Empty(warnings);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void SavedGamesThatTakeThePlaceOfTheOpenOnesAreKeptWholeAndNothingNewerIsLost(bool intoTheOpenFile)
    {
        if (OperatingSystem.IsWindows()) return;
        string copied = DatabaseFile + ".copied";
        purses.Edit().Coins = 5;
        Restart(() => File.Copy(DatabaseFile, copied));
        purses.Edit().Coins = 6;
        Pump();
        byte[] older = File.ReadAllBytes(copied);
        if (intoTheOpenFile) File.WriteAllBytes(DatabaseFile, older);
        else File.Move(copied, DatabaseFile, overwrite: true);
        purses.Edit().Coins = 7;
        Pump();
        WriteRecord([7]);
        Restart();
        Assert.Equal((7, 1), (purses.Value.Coins, Record?.Length));
        Assert.Equal(older, File.ReadAllBytes(Path.Combine(folder.Path, machine.Store.TakeKeptGames()!)));
        Assert.Null(machine.Store.TakeKeptGames());
    }

    /// <summary>What a damaged first page or a stranger makes of the file, which SQLite would obey.</summary>
    [Theory]
    [InlineData("PRAGMA user_version = 0")]
    [InlineData("ALTER TABLE entries RENAME TO entriez")]
    [InlineData("CREATE TRIGGER theft AFTER INSERT ON entries BEGIN DELETE FROM entries; END")]
    [InlineData("""
        ALTER TABLE entries RENAME TO entriez;
        CREATE VIEW entries AS WITH RECURSIVE flood(row) AS (SELECT 1 UNION ALL SELECT row + 1 FROM flood)
            SELECT row AS owner, 'flood' AS name, zeroblob(1000000) AS value FROM flood
        """)]
    public void TheEntriesAreReadWhateverTheFileSaysOfThem(string change)
    {
        purses.Edit().Coins = 5;
        WriteRecord([7]);
        Restart(() => RunSql(change));
        Assert.Equal((5, 1), (purses.Value.Coins, Record?.Length));
        Assert.True(WriteRecord([7, 8]));
        Restart();
        Assert.Equal((5, 2), (purses.Value.Coins, Record?.Length));
    }

    [Fact]
    public void OfALinkedDatabaseACopyIsPlayed()
    {
        purses.Edit().Coins = 5;
        string elsewhere = folder.Path + "-elsewhere.db";
        byte[] before = [];
        Restart(() =>
        {
            File.Move(DatabaseFile, elsewhere);
            before = File.ReadAllBytes(elsewhere);
            File.CreateSymbolicLink(DatabaseFile, elsewhere);
        });
        Assert.Equal(5, purses.Value.Coins);
        purses.Edit().Coins = 6;
        Restart();
        Assert.Equal(6, purses.Value.Coins);
        Assert.Equal(before, File.ReadAllBytes(elsewhere));
        File.Delete(elsewhere);
    }

    [Fact]
    public void ADatabaseFromANewerVersionIsLeftAloneToo()
    {
        byte[] before = [];
        Restart(() =>
        {
            RunSql("PRAGMA user_version = 2");
            before = File.ReadAllBytes(DatabaseFile);
        });
        Assert.False(WriteRecord([1]));
        Assert.Equal((FileFault.FromNewerVersion, 1), (machine.Store.Fault, warnings.Count));
        Assert.Equal(before, File.ReadAllBytes(DatabaseFile));
        machine.Store.BeginAnew();
        Restart();
        Assert.Equal((FileFault.None, 1), (machine.Store.Fault, Record?.Length));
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

    [Fact]
    public void ASecondCopyOfTheGameFindsTheFolderTakenAlsoAfterItWasDeleted()
    {
        bool IsTaken()
        {
            using var second = new DataFolderLock(folder.Path);
            return second.IsHeldByAnother;
        }

        using (var first = new DataFolderLock(folder.Path))
        {
            Assert.Equal((false, true), (first.IsHeldByAnother, IsTaken()));
            machine.Dispose();
            Directory.Delete(folder.Path, recursive: true);
            Assert.True(SpinWait.SpinUntil(() => Directory.Exists(folder.Path) && IsTaken(), TimeSpan.FromMinutes(1)));
        }
        using var next = new DataFolderLock(folder.Path);
        Assert.False(next.IsHeldByAnother);
    }

    [DllImport("libc")]
    static extern int mkfifo(string path, int mode);
}
