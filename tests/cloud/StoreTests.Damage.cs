using System.Globalization;
using Blueline.Platform;

namespace Blueline.Tests;

// What is lost when files are damaged, gone or half written, and what is kept.
public partial class StoreTests
{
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

    /// <summary>After a kill the latest games stand in a log, and SQLite passes over all that follows damage in it.</summary>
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
        byte[][] killed = [.. files.Select(OpenFile.Read)];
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

        byte[][] left = [.. files.Select(OpenFile.Read)];
        if (hasGap) left[2].AsSpan(soundLength, 200).Clear();
        else left[2] = left[2][..soundLength];
        Restart(() =>
        {
            for (int file = 0; file < files.Length; file++) File.WriteAllBytes(files[file], left[file]);
        });
        Assert.Equal((FileSetback.Damaged, foundTime, found),
            (machine.Store.Setback, machine.Store.SetbackTime, purses.Value.Coins));
    }

    /// <summary>The last two have a minus of their own, which half of all seals need.</summary>
    [Fact]
    public void SavedGamesAreSoundOnAComputerThatSpeaksAnotherLanguage()
    {
        string[] languages = ["en-US", "sv-SE", "he-IL"];
        var own = CultureInfo.CurrentCulture;
        for (int coins = 1; coins <= 12; coins++)
        {
            purses.Edit().Coins = coins;
            Restart(() => CultureInfo.CurrentCulture = new(languages[coins % languages.Length]));
            Assert.Equal((FileSetback.None, coins), (machine.Store.Setback, purses.Value.Coins));
        }
        CultureInfo.CurrentCulture = own;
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
        byte[] damaged = OpenFile.Read(DatabaseFile);
        damaged.AsSpan(4096).Fill(0xAB);
        OpenFile.Write(DatabaseFile, damaged);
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
        byte[] killed = OpenFile.Read(DatabaseFile), killedLog = OpenFile.Read(log);
        FileStream? held = null;
        Restart(() =>
        {
            File.WriteAllBytes(DatabaseFile, killed);
            File.WriteAllBytes(log, killedLog);
            // Windows would follow the link, and others write to a file that somebody holds.
            if (OperatingSystem.IsWindows()) held = File.Open(inTheWay, FileMode.Create, FileAccess.ReadWrite, FileShare.None);
            else File.CreateSymbolicLink(inTheWay, "nowhere");
        });
        Assert.Equal((FileFault.None, 5, 1), (machine.Store.Fault, purses.Value.Coins, Record?.Length));
        Assert.True(machine.Store.IsFailing);

        held?.Dispose();
        File.Delete(inTheWay);
        purses.Edit().Coins = 6;
        Assert.True(WriteRecord([7, 8]));
        Assert.Equal((6, 2), OnDisk());
    }

    [Fact]
    public void AnEmptySuccessorTakesNoPlace()
    {
        purses.Edit().Coins = 5;
        Restart(() => File.WriteAllText(DatabaseFile + ".next", ""));
        Assert.Equal(5, purses.Value.Coins);
    }
}
